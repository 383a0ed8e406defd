/*
 * Passes each file operation straight to System.IO, so callers of the interface get the disk's own
 * results and exceptions.
 */
namespace Kov.Core.Utils;

/// <summary>The few file operations that caches need, so that a test can stand in for the disk.</summary>
public interface IFileSystem
{
    DirectoryInfo CreateDirectory(string path);

    string[] GetFiles(string path, string searchPattern, SearchOption searchOption);

    void FileDelete(string path);

    byte[] ReadAllBytesFromFile(string path);

    void WriteAllBytesToFile(string path, byte[] bytes);
}

public sealed class FileSystem : IFileSystem
{
    public DirectoryInfo CreateDirectory(string path) => Directory.CreateDirectory(path);

    public string[] GetFiles(string path, string searchPattern, SearchOption searchOption) =>
        Directory.GetFiles(path, searchPattern, searchOption);

    /// <summary>
    /// A file that is already gone is no error, but a missing directory throws.
    /// </summary>
    public void FileDelete(string path) => File.Delete(path);

    public byte[] ReadAllBytesFromFile(string path) => File.ReadAllBytes(path);

    /// <summary>
    /// Creates the file or replaces its whole content; the directory must exist already.
    /// </summary>
    public void WriteAllBytesToFile(string path, byte[] bytes) => File.WriteAllBytes(path, bytes);
}
