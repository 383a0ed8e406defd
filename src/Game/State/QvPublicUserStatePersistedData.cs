using Base;
using BrastelApi.UserState;
using MorlenConnector;

/// <summary>Holds the public document, on this machine and at the service.</summary>
public sealed class QvPublicUserStatePersistedData(IPersistence files)
    : UserStatePersistedData<QvPublicUserStateData>(files, "userstate_public", UserStateType.PublicClientReadWrite)
{
    private QvPublicUserStateData? unsaved;

    public bool IsMergedAndValidated { get; private set; }

    /// <summary>The document; a new player's is kept in memory until it is written.</summary>
    public QvPublicUserStateData Data
    {
        get
        {
            if (Get() is { } held)
            {
                unsaved = null;
                return held;
            }

            return unsaved ??= new QvPublicUserStateData();
        }
    }

    /// <summary>The copy with more writes wins, the service's when both have as many.</summary>
    protected override ServerAction UpdateFromServerData(QvPublicUserStateData? serverData)
    {
        var local = Data;
        var takesServer = serverData?.UserstateVersion >= local.UserstateVersion;
        Log.Info($"<color=magenta>PUBLIC USER STATE VERSIONS - LOCAL: {local.UserstateVersion} | SERVER: {serverData?.UserstateVersion} </color>");
        Log.Info($"<color=magenta>PUBLIC USER STATE SET - {(takesServer ? "SERVER" : "LOCAL")}</color>");
        var merged = takesServer ? serverData! : local;
        var isRepaired = QvUserStateValidation.ValidatePublicData(merged);
        if (takesServer || isRepaired || !IsSet())
        {
            Set(merged);
        }

        Log.Info("<color=magenta>PUBLIC USER STATE MERGE SUCCESSFUL</color>");
        IsMergedAndValidated = true;
        return takesServer && !isRepaired ? ServerAction.None : ServerAction.WriteLocalState;
    }
}
