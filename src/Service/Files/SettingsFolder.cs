/*
 * Merges the JSON files of a folder into one list of settings, and does so again only when a file
 * came, went or changed. Asking for Documents lists the folder under the lock, keeps one
 * ContentFile for each path and compares the sum of their versions with that of the last merge.
 */
using Base;
using MorlenConnector;

namespace Service.Files;

/// <summary>
/// The documents that configure the game: in each file an object whose names are the documents' keys. One file an area, so
/// that people who work on different ones never meet.
/// </summary>
public sealed class SettingsFolder(string folder, string lastGoodFolder)
{
    private readonly Lock looking = new();
    private readonly SortedDictionary<string, ContentFile<Dictionary<string, string>>> files = new(StringComparer.Ordinal);

    /// <summary>
    /// A sum of versions is at least 0, so -1 forces a merge. A new file starts at version 0 and
    /// wouldn't change the sum by itself.
    /// </summary>
    private int version = -1;
    private List<Settings.SettingProperty> documents = [];

    public List<Settings.SettingProperty> Documents
    {
        get
        {
            lock (looking)
            {
                LookAgain();
                return documents;
            }
        }
    }

    private void LookAgain()
    {
        var present = Directory.GetFiles(folder, "*.json").ToHashSet();
        foreach (var gone in files.Keys.Except(present).ToList())
        {
            files.Remove(gone);
            version = -1;
        }

        foreach (var added in present.Except(files.Keys))
        {
            files[added] = new ContentFile<Dictionary<string, string>>(added, lastGoodFolder, ContentJson.ReadDocuments, () => []);
            version = -1;
        }

        // Current has to be read before Version, as reading it is what notices an edit and raises
        // the version.
        var read = files.Values.Select(file => file.Current).ToList();
        var newVersion = files.Values.Sum(file => file.Version);
        if (newVersion != version)
        {
            version = newVersion;
            documents = Merge(read);
        }
    }

    private List<Settings.SettingProperty> Merge(List<Dictionary<string, string>> read)
    {
        var merged = new Dictionary<string, string>();
        foreach (var (key, value) in read.SelectMany(file => file))
        {
            // The files come in ordinal order of their paths, so which one is first doesn't depend
            // on how the folder was listed.
            if (!merged.TryAdd(key, value))
            {
                Log.Error($"[Service] {folder}: {key} stands in two files; the first one counts.");
            }
        }

        return [.. merged.Select(entry => new Settings.SettingProperty { key = entry.Key, value = entry.Value })];
    }
}
