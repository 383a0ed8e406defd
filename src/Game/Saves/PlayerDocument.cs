using BrastelApi.UserState;
using MorlenConnector;

/// <summary>One document of the player, on this machine and at the service.</summary>
public abstract class PlayerDocument<T> : UserStatePersistedData<T> where T : UserStateData, new()
{
    private readonly string fileName;
    private T? unsaved;

    protected PlayerDocument(IPersistence files, string fileName, UserStateType type) : base(files, fileName, type) =>
        this.fileName = fileName;

    /// <summary>From then on the service takes what is written.</summary>
    public bool IsMergedAndValidated { get; private set; }

    /// <summary>The document; a new player's is kept in memory until it is written.</summary>
    public T Data
    {
        get
        {
            if (Get() is { } held)
            {
                unsaved = null;
                return held;
            }

            if (unsaved == null)
            {
                LocalStore.SetAsideUnreadable(fileName);
                unsaved = new T();
            }

            return unsaved;
        }
    }

    /// <summary>Nothing goes to the service until its copy is merged again, which may be the next account's.</summary>
    internal void LogOut(bool isCleared)
    {
        IsMergedAndValidated = false;
        unsaved = isCleared ? null : unsaved;
    }

    /// <summary>Counts the writes.</summary>
    protected abstract int VersionOf(T document);

    /// <summary>Repairs the document and says whether there was anything to repair.</summary>
    protected abstract bool Validate(T document);

    /// <summary>The copy with more writes wins, the service's when both have as many.</summary>
    protected override ServerAction UpdateFromServerData(T? serverData)
    {
        var local = Data;
        var takesServer = serverData != null && VersionOf(serverData) >= VersionOf(local);
        var merged = takesServer ? serverData! : local;
        var isRepaired = Validate(merged);
        if (takesServer || isRepaired || !IsSet())
        {
            Set(merged);
        }

        var server = serverData == null ? "none" : $"version {VersionOf(serverData)}";
        var taken = takesServer ? "service's" : "local";
        Log.Info($"[{GetType().Name}]: took the {taken} copy. Local: version {VersionOf(local)}, service: {server}");
        IsMergedAndValidated = true;
        return takesServer && !isRepaired ? ServerAction.None : ServerAction.WriteLocalState;
    }
}

public sealed class QvPrivateUserStatePersistedData(IPersistence files)
    : PlayerDocument<QvPrivateUserStateData>(files, "userstate_private", UserStateType.PrivateClientReadWrite)
{
    protected override int VersionOf(QvPrivateUserStateData document) => document.UserstateVersion;

    protected override bool Validate(QvPrivateUserStateData document) => QvUserStateValidation.ValidatePrivateData(document);

    protected override ServerAction UpdateFromServerData(QvPrivateUserStateData? serverData)
    {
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
    protected override int VersionOf(QvPublicUserStateData document) => document.UserstateVersion;

    protected override bool Validate(QvPublicUserStateData document) => QvUserStateValidation.ValidatePublicData(document);
}
