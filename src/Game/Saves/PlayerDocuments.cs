/*
 * Holds the private and the public document over one store and gives each its own rules. Reading,
 * writing and merging come from PlayerDocument, which calls back into the classes here: Reunite
 * when both copies hold something of their own and share a known past, Validate on the outcome of
 * an update from the service. QvUserStateModule puts its pair into the World, where Current finds
 * it.
 */
using BrastelApi.UserState;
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

public sealed class QvPrivateUserStatePersistedData(IPersistence files)
    : PlayerDocument<QvPrivateUserStateData>(files, "userstate_private", UserStateType.PrivateClientReadWrite)
{
    protected override bool Validate(QvPrivateUserStateData document) => QvUserStateValidation.ValidatePrivateData(document);

    protected override QvPrivateUserStateData Reunite(QvPrivateUserStateData before, QvPrivateUserStateData ours, QvPrivateUserStateData theirs)
    {
        var whole = base.Reunite(before, ours, theirs);
        new PlayedApart(before, ours, theirs).AddUpIn(whole);
        return whole;
    }

    protected override ServerAction UpdateFromServerData(QvPrivateUserStateData? serverData)
    {
        // Asks the service's copy before the merge, which may settle for the local one. The update
        // goes on whether or not the popup is shown.
        if (serverData != null && QvUserStateValidation.IsFromNewerGame(serverData))
        {
            PopupManager.Instance?.ShowForceUpdate("recommended_update_desc", dismissable: true);
        }

        return base.UpdateFromServerData(serverData);
    }
}

public sealed class QvPublicUserStatePersistedData(IPersistence files)
    : PlayerDocument<QvPublicUserStateData>(files, "userstate_public", UserStateType.PublicClientReadWrite)
{
    protected override bool Validate(QvPublicUserStateData document) => QvUserStateValidation.ValidatePublicData(document);
}
