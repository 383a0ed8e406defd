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
