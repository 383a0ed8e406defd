using BrastelApi;
using BrastelApi.UserState;

/// <summary>The way to the player's documents. Whoever changes one writes it.</summary>
public static class UserStateUtil
{
    private const int SwapsOfAKeenPlayer = 250;

    public static QvPrivateUserStateData Data => PlayerDocuments.Current.Private.Data;

    public static QvPublicUserStateData PublicData => PlayerDocuments.Current.Public.Data;

    /// <summary>The language of the player's words.</summary>
    public static DictionaryCode WordLanguage => LocaleUtil.GetDictionaryCodeForLocale(Data.Preferences.PlayerLocale);

    public static QvPrivateUserStatePersistedData PersistedData => PlayerDocuments.Current.Private;

    public static QvPublicUserStatePersistedData PublicPersistedData => PlayerDocuments.Current.Public;

    /// <summary>Both documents were written or merged at least once.</summary>
    public static bool UserStatesSet => PersistedData.IsSet() && PublicPersistedData.IsSet();

    /// <summary>From then on the service takes what is written.</summary>
    public static bool AreUserStatesMergedAndValidated =>
        PersistedData.IsMergedAndValidated && PublicPersistedData.IsMergedAndValidated;

    private static QvUserStateModule? Module => Brastel.Instance?.Get<QvUserStateModule>();

    /// <summary>
    /// All that the changes write of the private document is written once, at their end: a game that is killed has
    /// done all of them or none. Such calls may lie inside each other.
    /// </summary>
    public static void InOneWrite(Action changes) => PendingWrite.Current.Gather(changes);

    /// <summary>Runs at the end of <see cref="InOneWrite"/>, when all is on the disk; outside of one, at once.</summary>
    public static void OnceWritten(Action action) => PendingWrite.Current.Then(action);

    public static void WriteDataToDisk(QvPublicUserStateData data)
    {
        PublicPersistedData.Write(data);
        Log.Info($"<color=magenta>[UserStateUtil]: PUBLIC UserState written to disk. Version {data.UserstateVersion}</color>");
    }

    /// <param name="force">Writes even before the first tutorial is over.</param>
    public static void WriteDataToDisk(QvPrivateUserStateData data, bool force = false)
    {
        if (!data.CompletedGameTutorial && !force)
        {
            Log.Info("[UserStateUtil]: PRIVATE UserState NOT written to disk.");
            return;
        }

        if (PendingWrite.Current is { IsOpen: true } pending)
        {
            pending.ToDisk = data;
            return;
        }

        if (SaveDataManager.Instance.UsedSwaps > SwapsOfAKeenPlayer && data.CurrentLevel <= 1)
        {
            AnalyticsInterface.Instance.OnPlayerResetCatchDisk(Environment.StackTrace);
        }

        PersistedData.Write(data);
        Log.Info($"<color=magenta>[UserStateUtil]: PRIVATE UserState written to disk. Version {data.UserstateVersion}</color>");
    }

    /// <summary>Sends the document that is held, if the service's copy was merged already.</summary>
    public static void WriteDataToServer(QvPublicUserStateData data)
    {
        if (AreUserStatesMergedAndValidated)
        {
            Module?.RequestWriteUserState(UserStateType.PublicClientReadWrite);
            Log.Info("<color=magenta>[UserStateUtil]: PUBLIC UserState write request sent to server.</color>");
        }
    }

    public static void WriteDataToServer(QvPrivateUserStateData data, bool force = false)
    {
        if (!data.CompletedGameTutorial && !force)
        {
            Log.Info("[UserStateUtil]: PRIVATE UserState NOT written to server.");
            return;
        }

        if (!AreUserStatesMergedAndValidated)
        {
            return;
        }

        if (PendingWrite.Current is { IsOpen: true } pending)
        {
            pending.ToServer = data;
            return;
        }

        if (SaveDataManager.Instance.UsedSwaps > SwapsOfAKeenPlayer && data.CurrentLevel == 1)
        {
            AnalyticsInterface.Instance.OnPlayerResetCatchServer(Environment.StackTrace);
        }

        Module?.RequestWriteUserState(UserStateType.PrivateClientReadWrite);
        Log.Info("<color=magenta>[UserStateUtil]: PRIVATE UserState write request sent to server.</color>");
    }

    public static void WriteDataToDiskAndServer(QvPublicUserStateData data)
    {
        var isMerged = AreUserStatesMergedAndValidated;
        WriteDataToDisk(data);
        if (isMerged)
        {
            WriteDataToServer(data);
        }
    }

    public static void WriteDataToDiskAndServer(QvPrivateUserStateData data, bool force = false)
    {
        // A merge that ends meanwhile sends this copy itself.
        var isMerged = AreUserStatesMergedAndValidated;
        WriteDataToDisk(data, force);
        if (isMerged)
        {
            WriteDataToServer(data, force);
        }
    }
}
