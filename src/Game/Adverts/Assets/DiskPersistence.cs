/*
 * Keeps downloaded bytes in one folder, under names made from their addresses plus "@" and the
 * second of saving. Init must come first, since it sets the folder, the name pattern, the limit
 * and the moment from which seconds are counted. Reading and deleting look for the name up to the
 * "@", whatever the stamp; saving writes a new stamp and then removes the oldest files. Only Init
 * reports a disk error to its caller, the rest log it and go on.
 */
using System.Text.RegularExpressions;
using Kov.Core.Utils;

namespace Kov.Core.AssetManager;

/// <summary>Keeps files by their addresses. A disk that fails is a disk that has nothing.</summary>
public interface IDiskPersistence
{
    void Init(string folderPath, byte maxFiles, string fileNameSearchRegex);

    bool FileExists(string name);

    byte[]? GetBytesFromFile(string name);

    void SaveBytesToFile(string name, byte[] bytes);

    void DeleteFile(string name);
}

/// <summary>Each file's name ends in when it was saved; of too many the oldest go.</summary>
public sealed partial class DiskPersistence(IFileSystem files, IDateTime time) : IDiskPersistence
{
    public string FolderPath { get; private set; } = "";

    public string FileNameSearchRegex { get; private set; } = "";

    public byte MaxFiles { get; private set; }

    public DateTime OriginDateTimePoint { get; private set; }

    public static string ShortenAndSanitizeFileName(string name, string pattern)
    {
        // Otherwise "x%2Fpic.png" would match as "2Fpic.png".
        name = name.Replace("%2F", "/");

        // A host such as "www.pngs.example" would give all its pictures one name.
        var path = Host().Replace(name, "");
        // An empty pattern would match with an empty value and leave no name at all.
        if (pattern != "" && Regex.Match(path, pattern) is { Success: true } file)
        {
            name = Uuid().Match(path) is { Success: true } folder ? $"{folder.Value.Trim('/')}-{file.Value}" : file.Value;
        }

        return string.Join('_', name.Replace(':', '-').Replace('?', '+').Replace('/', '_').Split(Path.GetInvalidFileNameChars()));
    }

    public void Init(string folderPath, byte maxFiles, string fileNameSearchRegex)
    {
        FolderPath = folderPath;
        try
        {
            files.CreateDirectory(GetAbsoluteFolderPath());
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Thrown as the kind that AssetManagerApi.Init catches and keeps as its
            // InitializeError.
            throw new AssetManagerException($"The folder '{folderPath}' can't be made: {error.Message}");
        }

        (FileNameSearchRegex, MaxFiles) = (fileNameSearchRegex, maxFiles);
        OriginDateTimePoint = TimeZoneInfo.ConvertTimeToUtc(new DateTime(2020, 1, 1), Clock.Current.Zone);
        // Needs MaxFiles to be set: at its initial 0 the cleaning would delete each stamped file.
        UpdateStorage();
    }

    public string GetAbsoluteFolderPath() => Path.Combine(App.Current.DataFolder, FolderPath);

    public string GetAbsoluteFilePath(string name) =>
        Path.Combine(GetAbsoluteFolderPath(), ShortenAndSanitizeFileName(name, FileNameSearchRegex).Escape());

    public string? GetFileNameFromSystem(string name)
    {
        // The "@" closes the name, so that "data" doesn't find the file of "data2".
        var beginning = GetAbsoluteFilePath(name) + "@";
        return Array.Find(List(), file => file.StartsWith(beginning, StringComparison.Ordinal));
    }

    public bool FileExists(string name) => GetFileNameFromSystem(name) != null;

    /// <summary>
    /// Null means no such file or a failed read, and makes the caller download instead.
    /// </summary>
    public byte[]? GetBytesFromFile(string name)
    {
        byte[]? bytes = null;
        Try(() => bytes = GetFileNameFromSystem(name) is { } file ? files.ReadAllBytesFromFile(file) : null);
        return bytes;
    }

    public void SaveBytesToFile(string name, byte[] bytes)
    {
        var stamp = (uint)(time.UtcNow - OriginDateTimePoint).TotalSeconds;
        Try(() => files.WriteAllBytesToFile($"{GetAbsoluteFilePath(name)}@{stamp}", bytes));
        UpdateStorage();
    }

    public void DeleteFile(string name)
    {
        if (GetFileNameFromSystem(name) is { } file)
        {
            Try(() => files.FileDelete(file));
        }
    }

    public void UpdateStorage()
    {
        // Sorted oldest first, all but the last MaxFiles go: of 32 files with a limit of 30, the
        // first two. Files without a readable stamp are neither counted nor deleted.
        foreach (var file in List().Where(file => StampOf(file) != null).OrderBy(StampOf).SkipLast(MaxFiles))
        {
            Try(() => files.FileDelete(file));
        }
    }

    /// <summary>
    /// Takes the last "@", as the name before it may hold one too.
    /// </summary>
    private static uint? StampOf(string file) =>
        file.LastIndexOf('@') is >= 0 and var at && uint.TryParse(file[(at + 1)..], out var stamp) ? stamp : null;

    /// <summary>
    /// Callers set their result inside the step, so after a disk error it keeps its starting value,
    /// null or an empty array. Other exceptions pass through.
    /// </summary>
    private static void Try(Action step)
    {
        try
        {
            step();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Info($"[DiskPersistence] {error.Message}");
        }
    }

    [GeneratedRegex("^[a-zA-Z]+://[^/?]*")]
    private static partial Regex Host();

    [GeneratedRegex("/[0-9a-f]{8}-[0-9a-f]{4}-[1-5][0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}/")]
    private static partial Regex Uuid();

    private string[] List()
    {
        string[] found = [];
        Try(() => found = files.GetFiles(GetAbsoluteFolderPath(), "*", SearchOption.TopDirectoryOnly));
        return found;
    }
}
