using BrastelApi;
using Kov.Core.Tracking;

namespace Global;

/// <summary>Experience and levels, and what a finished match gives.</summary>
public sealed class ProgressionManager
{
    /// <summary>Level or experience may have changed.</summary>
    public event Action? ExpUpdated;

    /// <summary>So much experience was added.</summary>
    public event Action<float>? ExpAdded;

    public static ProgressionManager Instance => World.Current.Get<ProgressionManager>();

    /// <summary>Where the player stood before the last gain.</summary>
    public LastExpUpdateData LastExpUpdate { get; private set; } = new(0, 0);

    private static GameData Tables => GameData.Instance;

    private static EventConfigurationBase? CurrentEvent => GameModel.getInstance().CurrentEventConfig;

    internal static void Join(GameEvents game)
    {
        game.SettingsChanged += Instance.Initialize;
        game.DocumentsMerged += Instance.Initialize;
        game.DocumentsMerged += () => FeatureUnlocks.OpenUpTo(UserStateUtil.Data.CurrentLevel);
    }

    /// <summary>The rewards of a finished match. A tutorial match gives experience only, a match given up nothing.</summary>
    public static List<EventReward> GetMatchConfigRewards(
        MatchReport matchReport, bool playerWon, bool playerResignedOrTimedOut, bool opponentResignedOrTimedOut)
    {
        var data = UserStateUtil.Data;
        var onboarding = GameModel.getInstance().OnboardingSettings;
        if (!data.CompletedGameTutorial)
        {
            return [new EventReward(EventCurrencies.XP, onboarding.FirstGameXP)];
        }

        if (!data.CompletedTobiroChallengeTutorial)
        {
            return [new EventReward(EventCurrencies.XP, playerWon ? onboarding.SecondGameWonXP : onboarding.SecondGameLostXP)];
        }

        if (playerResignedOrTimedOut)
        {
            return [];
        }

        // Tickets for mini-games are worth something only while there is one with rounds left.
        return [.. EventRewards(matchReport.EventGameType, playerWon || opponentResignedOrTimedOut)
            .Where(reward => reward.Currency != EventCurrencies.MiniGameTicket || MiniGameEventMethods.Get().TakesTickets)];
    }

    /// <summary>About how many matches lead to a level, won and lost by turns.</summary>
    public static int MatchesUntil(int level)
    {
        var (data, match) = (UserStateUtil.Data, EventController.getInstance().StandardBotEventConfiguration);
        var missing = Enumerable.Range(data.CurrentLevel, Math.Max(0, level - data.CurrentLevel)).Sum(Tables.GetRelativeLevelUnlockRequirement) - data.CurrentExp;
        var each = (match.EventRewards.AmountOf(EventCurrencies.XP) + match.EventDefeatRewards.AmountOf(EventCurrencies.XP)) / 2f;
        return each > 0 ? Math.Max(1, (int)MathF.Ceiling(missing / each)) : 1;
    }

    public void Initialize() => ExpUpdated.Raise("[ProgressionManager] experience");

    /// <summary>Keeps a match's rewards until the player is home.</summary>
    public void StoreMatchConfigRewardsInUserState(
        bool playerWon,
        bool playerResignedOrTimedOut,
        bool opponentResignedOrTimedOut,
        MatchReport matchReport,
        QvPrivateUserStateData data,
        out List<EventReward> matchRewards)
    {
        matchRewards = GetMatchConfigRewards(matchReport, playerWon, playerResignedOrTimedOut, opponentResignedOrTimedOut);
        data.UnclaimedMatchRewards.AddRange(MoneyGift.Name(matchRewards, "match " + BookedMatches.OwnIdOf(matchReport)));
        UserStateUtil.WriteDataToDisk(data);
    }

    /// <summary>Adds experience, which may lift the player by several levels.</summary>
    public void AddExp(int expAmount, QvPrivateUserStateData data, QvPublicUserStateData publicData)
    {
        LastExpUpdate = new(data.CurrentExp, data.CurrentLevel);
        data.TotalExp += expAmount;
        if (expAmount > 0 && data.CurrentLevel <= Tables.GetMaxLevel())
        {
            Climb(expAmount, data, () => LevelUp(data, publicData));
        }

        UpdateStatistics(data);
        UserStateUtil.WriteDataToDisk(data);
        UserStateUtil.OnceWritten(() =>
        {
            UserStateUtil.WriteDataToDiskAndServer(publicData);
            Log.Info("<color=green>ProgressionManager: Exp Awarded</color>");
            if (data.LastLevelCashedOut < data.CurrentLevel)
            {
                FeatureUnlocks.OpenUpTo(data.CurrentLevel);
                AnnounceLevel();
            }

            Initialize();
            ExpAdded.Raise("[ProgressionManager] experience", expAmount);
        });
    }

    /// <summary>Tells of a level that the player hasn't heard of, once they are home. True while its popup is up or waits.</summary>
    public bool AnnounceLevel()
    {
        var (data, popups) = (UserStateUtil.Data, PopupManager.Instance);
        if (!Tables.UseProgressionRoad())
        {
            CashOutLevelRewards();
            return false;
        }
        if (data.LastLevelCashedOut >= data.CurrentLevel || Stage.Current.Scenes.Active != SceneNames.Home || popups == null)
        {
            return false;
        }
        if (SlidesScript.getInstance().CurrentSlideType == SlideType.MiniGames)
        {
            SlidesScript.getInstance().CloseAllSlides();
        }
        if (!popups.HasPopupTypeActive(PopupTypes.LevelUp))
        {
            popups.ShowLevelUpPopup(data.CurrentLevel);
        }
        return true;
    }

    /// <summary>Off the road: tells of the levels gained, with all their rewards. It waits until the player is home.</summary>
    public void CashOutLevelRewards()
    {
        var data = UserStateUtil.Data;
        if (data.LastLevelCashedOut >= data.CurrentLevel
            || data.CurrentLevel > Tables.GetMaxLevel()
            || Stage.Current.Scenes.Active != SceneNames.Home
            || !data.CompletedMenuMatchTutorial)
        {
            return;
        }

        if (PopupManager.Instance?.HasPopupTypeActive(PopupTypes.LevelUp) == true)
        {
            Log.Warning("<color=yellow>[ProgressionManager]: Can't display level up popup - one is already active.</color>");
            return;
        }

        var levelsLeft = Enumerable.Range(data.LastLevelCashedOut, data.CurrentLevel - data.LastLevelCashedOut);
        RewardManager.Instance.AwardVariousLevelUp(data.CurrentLevel, [.. levelsLeft.SelectMany(RewardsForLeaving)]);
    }

    /// <summary>The player has seen the new level and gets what its popup showed, once. On the road that is nothing.</summary>
    public void CompleteLevelUp(int level, List<EventReward> rewards, string linkID) => UserStateUtil.InOneWrite(() =>
    {
        var data = UserStateUtil.Data;
        if (data.LastLevelCashedOut < level)
        {
            data.LastLevelCashedOut = level;
            data.HasUntoldUnlocks = !Tables.UseProgressionRoad() || data.CompletedProgressionRoadTutorial;
            UserStateUtil.WriteDataToDisk(data);
            RewardManager.Instance.AwardVarious(MoneyGift.Name(rewards, data.OnceInALife($"level {level}")), "LevelUp", linkID, data);
        }
    });

    /// <summary>Whether they would take the player to the road's next level.</summary>
    public bool WillLevelUpFromRewards(List<EventReward>? rewards)
    {
        var (data, road) = (UserStateUtil.Data, Tables.ProgressionRoadTable);
        road.GetExpBoundsForLevel(data.CurrentLevel, out _, out var next);
        return rewards is [_, ..]
            && data.CurrentLevel < road.MaxLevel
            && data.TotalExp + rewards.AmountOf(EventCurrencies.XP) >= next;
    }

    /// <summary>The popups of all that the level opens. Called when the player has seen the level.</summary>
    public void TriggerFeatureUnlocksForLevel(int level) => FeatureUnlocks.Trigger(level);

    /// <summary>How a feature is shown; null for a key that none has.</summary>
    public FeaturePanelPair? GetFeatureUnlockInfo(string featureUnlockKey) => FeatureUnlocks.InfoOf(featureUnlockKey);

    private static IEnumerable<EventReward> EventRewards(EventGameType type, bool isWon) => (type, CurrentEvent) switch
    {
        (EventGameType.Standard or EventGameType.Leaderboard, StandardEventConfiguration standard) =>
            isWon ? standard.EventRewards : standard.EventDefeatRewards,
        (EventGameType.DailyChallenge, DailyChallengeEventConfiguration daily) when isWon => daily.EventRewards,
        (EventGameType.Journey, _) when isWon => JourneyRewards,
        _ => [],
    };

    /// <summary>The round's chests, packs and tiles are given on the map.</summary>
    private static IEnumerable<EventReward> JourneyRewards =>
        GameModel.getInstance().InPlay.JourneyRound?.Rewards
            .Where(reward => !RewardUtil.IsRewardLootboxType(reward) && reward.Currency != EventCurrencies.TileBack) ?? [];

    private static List<EventReward> RewardsForLeaving(int level) =>
        Tables.GetLevelRewards(Tables.UseProgressionRoad() ? level + 1 : level);

    /// <summary>Moves level and experience on, and tells nobody of it.</summary>
    internal static void Climb(int amount, QvPrivateUserStateData data, Action? reached = null)
    {
        var exp = data.CurrentExp + amount;
        while (data.CurrentLevel < Tables.GetMaxLevel() && exp >= Step())
        {
            exp -= Step();
            data.CurrentLevel++;
            reached?.Invoke();
        }

        // At the top the bar stays full.
        data.CurrentExp = Math.Min(exp, Step());

        int Step() => Tables.GetRelativeLevelUnlockRequirement(data.CurrentLevel);
    }

    private static void LevelUp(QvPrivateUserStateData data, QvPublicUserStateData publicData)
    {
        publicData.PublicLevel = data.CurrentLevel;
        AnalyticsInterface.Instance.OnLevelUp(RewardsForLeaving(data.CurrentLevel - 1));
        QuintleHappeningsMethods.Get()?.RefreshAllHappeningsCaches();
        TrackingApi.Trackmagic("LevelUp", $"{data.CurrentLevel}");
    }

    private static void UpdateStatistics(QvPrivateUserStateData data) => StatsManager.Instance.Send<ExpUpdateStatTransaction>(stats =>
    {
        stats.Level += StatisticEntry.Create(data.CurrentLevel);
        stats.Xp += StatisticEntry.Create(data.CurrentExp);
    });
}

/// <param name="PreviousExp">Within the level.</param>
public sealed record LastExpUpdateData(int PreviousExp, int PreviousLevel);
