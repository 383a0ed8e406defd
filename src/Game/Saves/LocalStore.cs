using BrastelApi;
using MorlenConnector;

/// <summary>Where single values lie that must outlive the game: the same files with and without the service's client.</summary>
public sealed class LocalStore
{
    private readonly IPersistence files = PersistenceFactory.Create(Folder, Key);

    public static IPersistence Current => Brastel.Instance?.Persistence ?? World.Current.Get<LocalStore>().files;

    internal static string Folder =>
        Path.Combine(App.Current.DataFolder, BrastelConfig.Instance.GetEnvironmentDirectoryName(), "brastel");

    internal static byte[] Key => DiskKey.Of(App.Current.DataFolder);

    /// <summary>Moves a value that can't be read to a folder beside the others, where a person may still rescue it.</summary>
    internal static void SetAside(string key, string reason)
    {
        Log.Error($"[LocalStore]: The saved '{key}' is damaged and was set aside. {reason}");
        var damaged = Directory.CreateDirectory(Path.Combine(Folder, "damaged")).FullName;
        File.Copy(Path.Combine(Folder, key), Path.Combine(damaged, key), overwrite: true);
        Current.Remove(key);
    }

    /// <summary>Does so when there is a value although reading it gave nothing.</summary>
    internal static void SetAsideUnreadable(string key)
    {
        if (Current.Contains(key))
        {
            SetAside(key, "It is none of this game's files any more.");
        }
    }
}
