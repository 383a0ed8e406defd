using Base;
using BrastelApi;
using MorlenConnector;

/// <summary>The player's two documents. They work without the service too, whose client joins them when there is one.</summary>
public sealed class PlayerDocuments(IPersistence files)
{
    public PlayerDocuments() : this(new FileOnlyPersistence(LocalStore.Folder, LocalStore.Key))
    {
    }

    public static PlayerDocuments Current => World.Current.Get<PlayerDocuments>();

    public QvPrivateUserStatePersistedData Private { get; } = new(files);

    public QvPublicUserStatePersistedData Public { get; } = new(files);
}

/// <summary>Where single values lie that must outlive the game: the same files with and without the service's client.</summary>
public sealed class LocalStore
{
    private readonly IPersistence files = PersistenceFactory.Create(Folder, Key);

    public static IPersistence Current => Brastel.Instance?.Persistence ?? World.Current.Get<LocalStore>().files;

    internal static string Folder =>
        Path.Combine(App.Current.DataFolder, BrastelConfig.Instance.GetEnvironmentDirectoryName(), "brastel");

    internal static byte[] Key => DiskKey.Of(App.Current.DataFolder);
}
