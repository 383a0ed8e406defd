/*
 * Reads the files of a folder into memory once, under their relative paths, so that WriteTo can
 * lay the same bytes into other folders even after the source has changed or gone.
 */
namespace Journeys;

/// <summary>Files as they once were, to be laid out again any number of times.</summary>
internal sealed class Snapshot
{
    private readonly Dictionary<string, byte[]> files;

    public Snapshot(string folder, Func<string, bool>? takes = null) => files = Directory
        .EnumerateFiles(folder, "*", SearchOption.AllDirectories)
        .Select(file => Path.GetRelativePath(folder, file))
        .Where(takes ?? (_ => true))
        .ToDictionary(file => file, file => File.ReadAllBytes(Path.Combine(folder, file)));

    public string WriteTo(string folder)
    {
        foreach (var (file, content) in files)
        {
            var path = Path.Combine(folder, file);
            // Relative paths may lead through subfolders, and WriteAllBytes doesn't create those.
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllBytes(path, content);
        }

        return folder;
    }
}
