using BrastelApi;

namespace Global;

/// <summary>Experience and levels, and what a finished match gives.</summary>
public sealed class ProgressionManager
{
    /// <summary>Level or experience may have changed.</summary>
    public event Action? ExpUpdated;

    /// <summary>So much experience was added.</summary>
    public event Action<float>? ExpAdded;

    public static ProgressionManager Instance => World.Current.Get<ProgressionManager>();

    /// <summary>The rewards of a finished match. A tutorial match gives experience only, a match given up nothing.</summary>
    [Awaits(Feature.TileMatch, "tickets are removed also while there is a mini-game")]
    public static List<EventReward> GetMatchConfigRewards(
        MatchReport matchReport, bool playerWon, bool playerResignedOrTimedOut, bool opponentResignedOrTimedOut)
    {
        var data = UserStateUtil.Data;
        var onboarding = Model.getInstance().OnboardingSettings;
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

        var configuration = Model.getInstance().CurrentEventConfig;
        var rewards = playerWon || opponentResignedOrTimedOut
            ? matchReport.EventGameType switch
            {
                EventGameType.Standard or EventGameType.Leaderboard => (configuration as StandardEventConfiguration)?.EventRewards,
                EventGameType.DailyChallenge => (configuration as DailyChallengeEventConfiguration)?.EventRewards,
                _ => null,
            }
            : matchReport.EventGameType is EventGameType.Standard or EventGameType.Leaderboard
                ? (configuration as StandardEventConfiguration)?.EventDefeatRewards
                : null;

        // Tickets for mini-games are worth something only while there is one.
        return [.. (rewards ?? []).Where(reward => reward.Currency != EventCurrencies.MiniGameTicket)];
    }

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
        data.UnclaimedMatchRewards.AddRange(matchRewards.Select(reward => reward.Clone()));
        UserStateUtil.WriteDataToDisk(data);
    }

    /// <summary>Adds experience, which may lift the player by several levels.</summary>
    [Awaits(Feature.Progress, "nothing tells of a new level")]
    public void AddExp(int expAmount, QvPrivateUserStateData data, QvPublicUserStateData publicData)
    {
        var tables = GameData.Instance;
        data.TotalExp += expAmount;
        data.CurrentExp += Math.Max(0, expAmount);
        while (data.CurrentLevel < tables.GetMaxLevel()
            && data.CurrentExp >= tables.GetRelativeLevelUnlockRequirement(data.CurrentLevel))
        {
            data.CurrentExp -= tables.GetRelativeLevelUnlockRequirement(data.CurrentLevel);
            data.CurrentLevel++;
            publicData.PublicLevel = data.CurrentLevel;
        }

        if (data.CurrentLevel >= tables.GetMaxLevel())
        {
            // A full bar, and no further.
            data.CurrentExp = Math.Min(data.CurrentExp, tables.GetRelativeLevelUnlockRequirement(data.CurrentLevel));
        }

        UpdateStatistics(data);
        UserStateUtil.WriteDataToDisk(data);
        UserStateUtil.WriteDataToDiskAndServer(publicData);
        Log.Info("<color=green>ProgressionManager: Exp Awarded</color>");
        ExpUpdated.Raise("[ProgressionManager] experience");
        ExpAdded.Raise("[ProgressionManager] experience", expAmount);
    }

    private static void UpdateStatistics(QvPrivateUserStateData data)
    {
        if (StatsManager.Instance.TransactionToUpdateStats<ExpUpdateStatTransaction>() is { } transaction)
        {
            var stats = transaction.GetStatTransaction();
            stats.Level += StatisticEntry.Create(data.CurrentLevel);
            stats.Xp += StatisticEntry.Create(data.CurrentExp);
            transaction.Commit();
        }
    }
}
