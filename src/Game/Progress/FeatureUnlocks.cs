namespace Global;

/// <summary>The features that open at a level, in the order in which they are announced.</summary>
internal static class FeatureUnlocks
{
    private static IEnumerable<Unlock> All =>
    [
        new(
            DailyChallengeController.GetUnlockKey(),
            DailyChallengeController.GetUnlockLevel(),
            DailyChallengeController.GetFeatureUnlockInfo),
        .. EventKinds.Listed.Select(kind => OfEvent(kind.Type)),
        new(ChatController.GetUnlockKey(), ChatController.GetUnlockLevel(), ChatController.GetFeatureUnlockInfo) { Open = AllowChat },
        new(LocalProfileManager.GetUnlockKey(), LocalProfileManager.GetUnlockLevel(), LocalProfileManager.GetFeatureUnlockInfo)
        {
            Announce = SuggestName,
        },
        new(StatsManager.GetUnlockKey(), StatsManager.GetUnlockLevel(), StatsManager.GetFeatureUnlockInfo)
        {
            NeedsRoad = true,
            Open = StatsManager.Instance.CatchUp,
        },
        new(DailyRewardController.GetUnlockKey(), DailyRewardController.GetUnlockLevel(), DailyRewardController.GetFeatureUnlockInfo)
        {
            NeedsRoad = true,
            Announce = DailyRewardController.Instance.SetDailyRewardAsShowable,
        },
        new(MatchController.GetUnlockKey(), MatchController.GetUnlockLevel(), MatchController.GetFeatureUnlockInfo)
        {
            NeedsRoad = true,
            Open = (Action)GameShell.getInstance().TestPlayableState + JustForYouController.GetInstance().ClassicPvPUnlocked,
        },
    ];

    public static FeaturePanelPair? InfoOf(string key) => All.LastOrDefault(unlock => unlock.Key == key)?.Info() ?? key switch
    {
        // These greet the player by themselves, so the road only says where they open.
        "UnlockLeague" => new() { RewardRoadTitleKey = "global_leaderboards_intro_popup_title", RewardRoadIconName = "icon_unlock_league" },
        "UnlockGarden" => new() { RewardRoadTitleKey = "trio_title", RewardRoadIconName = "icon_unlock_garden" },
        _ => null,
    };

    /// <summary>Announces what this very level brings.</summary>
    public static void Trigger(int level)
    {
        foreach (var unlock in ReachedAt(level).Where(unlock => unlock.Level == level))
        {
            (unlock.Announce ?? (() => PopupManager.Instance?.ShowFeatureUnlockedPopup(unlock.Info())))();
        }

        OpenUpTo(level);
        if (GameData.Instance.UseProgressionRoad() && ProgressionUtils.FrameUnlockedAtLevel(UserStateUtil.Data.CurrentLevel))
        {
            PopupManager.Instance?.ShowFrameUnlockedPopup(ProgressionUtils.GetProgressionFrameForLevel(level));
        }

        ForgetOnceRead();
    }

    /// <summary>Announces what a game that ended on the road, or over these popups, left untold.</summary>
    public static void TellWhatWasLeft()
    {
        if (UserStateUtil.Data.HasUntoldUnlocks)
        {
            Trigger(UserStateUtil.Data.CurrentLevel);
        }
    }

    /// <summary>Opens all that is reached, also what a leap over levels has passed or an ended game left unannounced.</summary>
    public static void OpenUpTo(int level) => ReachedAt(level).ForEach(unlock => unlock.Open?.Invoke());

    /// <summary>What was announced comes no more when its popups have been closed.</summary>
    public static void ForgetOnceRead()
    {
        if (PopupManager.Instance is { HasPopup: true } popups)
        {
            popups.AfterLastPopup(Forget);
        }
        else
        {
            Forget();
        }

        static void Forget()
        {
            UserStateUtil.Data.HasUntoldUnlocks = false;
            UserStateUtil.WriteDataToDisk(UserStateUtil.Data);
        }
    }

    private static List<Unlock> ReachedAt(int level) =>
        [.. All.Where(unlock => unlock.Level <= level && (!unlock.NeedsRoad || GameData.Instance.UseProgressionRoad()))];

    public static void SuggestName()
    {
        if (!UserStateUtil.Data.ChangedNameFromGuest)
        {
            PopupManager.Instance?.ShowSuggestNameChangePopup();
        }
    }

    private static void AllowChat()
    {
        if (UserStateUtil.PublicData is { ChatPermissionLevel: -1 } shown)
        {
            shown.ChatPermissionLevel = 1;
            UserStateUtil.WriteDataToDiskAndServer(shown);
        }
    }

    private static Unlock OfEvent(QVEventType type) =>
        new(EventController.GetUnlockKey(type), EventController.GetUnlockLevel(type), () => EventController.GetFeatureUnlockInfo(type));

    private sealed record Unlock(string Key, int Level, Func<FeaturePanelPair> Info)
    {
        public bool NeedsRoad { get; init; }

        /// <summary>In place of the usual popup.</summary>
        public Action? Announce { get; init; }

        /// <summary>Must do no harm when it runs again.</summary>
        public Action? Open { get; init; }
    }
}
