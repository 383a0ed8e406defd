using LuneroCommon;

/// <summary>
/// One challenge a day, and the streak of days on which it was done. Days end at midnight by the clock on the wall; the
/// service's clock only says when that can be trusted.
/// </summary>
public sealed partial class DailyChallengeController
{
    private const string ID_PREFIX = "DailyChallenge";

    public DailyChallengeController()
    {
        ServerTimeUtil.OnServerOffsetUpdated += CheckResetDate;
        DictionaryManager.getInstance().DailyChallengeResetDate =
            () => Data.DailyChallengeResetDate?.Date ?? Clock.Current.LocalNow.Date.AddDays(1);
    }

    /// <summary>A new day began, or the streak was bought back or given up.</summary>
    public event Action? DailyChallengeDateUpdated;

    public event Action? DailyChallengeStreakRecoveryDecisionMade;

    /// <summary>The day from which the words of the day are counted.</summary>
    public DateTime CompetitionStartDate { get; } = new(2021, 2, 7);

    private static QvPrivateUserStateData Data => UserStateUtil.Data;

    private static DailyChallengeSettings Settings => ClientProperties.Get("DailyChallengeSettings", new DailyChallengeSettings());

    public static DailyChallengeController GetInstance() => World.Current.Get<DailyChallengeController>();

    public static string GetUnlockKey() => Settings.DailyChallengeUnlockKey;

    public static int GetUnlockLevel() => GameData.Instance.UnlockLevelOf(GetUnlockKey(), Settings.UnlockLevel);

    public static bool IsUnlocked() => Data.CurrentLevel >= GetUnlockLevel();

    public static FeaturePanelPair GetFeatureUnlockInfo() => new()
    {
        UnlockPopupTitleKey = "feature_level_unlocked_title_daily_challenge",
        UnlockPopupDescKey = "feature_level_unlocked_desc_daily_challenge",
        UnlockPopupImageName = "popupUnlock_dailychallenge",
        RewardRoadTitleKey = "feature_level_unlocked_title_daily_challenge",
        RewardRoadIconName = "icon_unlock_daily_challenge",
    };

    /// <summary>Gives a challenge its day, also while the service is away and nobody knows for sure which one it is.</summary>
    public void BeginFirstDay()
    {
        var data = Data;
        if (data.DailyChallengeResetDate?.Date == null)
        {
            data.DailyChallengeResetDate = new SerializableDateTime { Date = Clock.Current.LocalNow.Date.AddDays(1) };
            data.DailyChallengeEditCounter++;
            UserStateUtil.WriteDataToDisk(data);
        }
    }

    /// <summary>Begins a new day when it is due. Only the home screen does that, so that no match loses its day.</summary>
    public void CheckResetDate()
    {
        if (!ServerTimeUtil.ServerTimeReady || Stage.Current.Scenes.Active != SceneNames.Home)
        {
            return;
        }

        if (!Clock.Current.LocalNow.IsBefore(Data.DailyChallengeResetDate?.Date, TimeSpan.FromDays(1)))
        {
            ResetDate();
        }
    }

    /// <summary>Begins a new day. One day without a challenge is forgiven, the second ends the streak.</summary>
    public void ResetDate()
    {
        var data = Data;
        var end = Clock.Current.LocalNow.Date.AddDays(1);
        if (!(data.DailyChallengeLastCompletedDate?.Date >= end.AddDays(-3)))
        {
            LoseStreak(data);
        }

        data.DailyChallengeResetDate = new SerializableDateTime { Date = end };
        data.DailyChallengeEditCounter++;
        DictionaryManager.getInstance().ResetDailyChallengeWord();
        UserStateUtil.WriteDataToDiskAndServer(data);
        DailyChallengeDateUpdated.Raise("[DailyChallengeController] new day");
    }

    /// <summary>The player has done the day's challenge; a second time changes nothing.</summary>
    public void ChallengeAchieved()
    {
        if (HasCompletedToday())
        {
            return;
        }

        // Done after midnight, it still counts for the day on which it began, and the new day has its own.
        BeginFirstDay();
        var data = Data;
        var now = Clock.Current.LocalNow;
        var lastMoment = data.DailyChallengeResetDate!.Date!.Value.AddSeconds(-1);
        data.DailyChallengeLastCompletedDate = new SerializableDateTime { Date = now < lastMoment ? now : lastMoment };
        data.DailyChallengeStreak++;
        data.DailyChallengeEditCounter++;
        UpdateReminders();
        UserStateUtil.WriteDataToDiskAndServer(data);
    }

    public bool HasCompletedToday() =>
        Data.DailyChallengeLastCompletedDate?.Date?.IsBefore(Data.DailyChallengeResetDate?.Date, TimeSpan.FromDays(1)) == true;

    /// <summary>The id of today's match. It names the day that begins when this one ends.</summary>
    public string GetDailyMatchId() =>
        Data.DailyChallengeResetDate?.Date is { } end ? $"{ID_PREFIX};{end.Day},{end.Month},{end.Year}" : ID_PREFIX;

    /// <summary>Whether the id is that of an earlier day's match.</summary>
    public bool IsExpiredDailyChallengeId(string id) =>
        id.Contains(ID_PREFIX, StringComparison.Ordinal) && id != GetDailyMatchId();

    /// <summary>The term for "day" or "days", to stand beside a number.</summary>
    public static string DayWord(int days) => days == 1 ? "daily_challenge_day_suffix" : "daily_challenge_days_suffix";

    /// <summary>The streak in words, with colours.</summary>
    /// <param name="offset">Added to the streak.</param>
    /// <param name="frontLoad">The word comes before the number.</param>
    public string GetStreakCountDisplay(int offset, bool frontLoad)
    {
        var days = Data.DailyChallengeStreak + offset;
        return frontLoad
            ? $"<color=#7A3B8F>{Texts.Get("daily_challenge_day_prefix")} </color>{days}"
            : $"{days}<color=#7A3B8F> {Texts.Get(DayWord(days))}</color>";
    }

    private static void LoseStreak(QvPrivateUserStateData data)
    {
        if (data.DailyChallengeStreak > 0)
        {
            data.DailyChallengeOldStreak = data.DailyChallengeStreak;
            PopupManager.Instance?.ShowGenericPopup(Texts.Get("daily_challenge_lost_streak_reminder", data.DailyChallengeOldStreak));
        }

        data.DailyChallengeStreak = 0;
    }
}
