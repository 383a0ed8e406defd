using Base;
using BrastelApi.UserState;
using MorlenConnector;

/// <summary>Holds the private document, on this machine and at the service.</summary>
public sealed class QvPrivateUserStatePersistedData(IPersistence files)
    : UserStatePersistedData<QvPrivateUserStateData>(files, "userstate_private", UserStateType.PrivateClientReadWrite)
{
    private QvPrivateUserStateData? unsaved;

    public bool IsMergedAndValidated { get; private set; }

    /// <summary>The document; a new player's is kept in memory until it is written.</summary>
    public QvPrivateUserStateData Data
    {
        get
        {
            if (Get() is { } held)
            {
                unsaved = null;
                return held;
            }

            return unsaved ??= NewPlayer.MakeDocument();
        }
    }

    /// <summary>The copy with more writes wins, the service's when both have as many.</summary>
    protected override ServerAction UpdateFromServerData(QvPrivateUserStateData? serverData)
    {
        var local = Data;
        var takesServer = serverData?.UserstateVersion >= local.UserstateVersion;
        Log.Info($"[{GetType().Name}]: <color=magenta>PRIVATE USER STATE VERSIONS - LOCAL: {local.UserstateVersion} | SERVER: {serverData?.UserstateVersion} </color>");
        Log.Info($"[{GetType().Name}]: <color=magenta>PRIVATE USER STATE SET - {(takesServer ? "SERVER" : "LOCAL")} OVERRIDE</color>");
        var merged = takesServer ? serverData! : local;
        var isRepaired = QvUserStateValidation.ValidatePrivateData(merged);
        if (takesServer || isRepaired || !IsSet())
        {
            Set(merged);
        }

        Log.Info($"[{GetType().Name}]: <color=magenta>PRIVATE USER STATE MERGE SUCCESSFUL</color>");
        IsMergedAndValidated = true;
        return takesServer && !isRepaired ? ServerAction.None : ServerAction.WriteLocalState;
    }
}
