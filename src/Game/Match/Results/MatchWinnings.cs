/*
 * Works out what a finished match gives, puts it into the player's data and returns a MatchResult
 * that describes it. Give first has the configured rewards stored and then adds extras by the kind
 * of match: the streak's tile back for a daily challenge, collectables and league points for a
 * Standard match with an opponent. Keep puts those two currencies among the unclaimed rewards,
 * while the tile back is awarded at once.
 */
namespace MatchMain;

/// <summary>What a finished match gives. Most of it waits among the unclaimed rewards until the player is home.</summary>
internal sealed class MatchWinnings(MatchModel board, MatchReport report)
{
    private static QvPrivateUserStateData Data => UserStateUtil.Data;

    private bool PlayerWon => report.IsWon();

    private bool PlayerGaveUp => report.EndedEarly && !PlayerWon;

    public MatchResult Give()
    {
        // What earlier matches gave counts as well, though the player gets it at home.
        var experience = Data.CurrentExp + Data.UnclaimedMatchRewards.AmountOf(EventCurrencies.XP);
        // All three flags are false whatever the real ending was, so this is what a defeat in a
        // match played to its end gives.
        var consolation = ProgressionManager.GetMatchConfigRewards(
            report, playerWon: false, playerResignedOrTimedOut: false, opponentResignedOrTimedOut: false);
        // The experience is read before this call, because rewards stored here could add XP to the
        // same unclaimed ones and the match would count in its own starting value.
        ProgressionManager.Instance.StoreMatchConfigRewardsInUserState(
            PlayerWon, PlayerGaveUp, PlayerWon && report.EndedEarly, report, Data, out var rewards);
        var result = new MatchResult
        {
            Level = Data.CurrentLevel,
            Experience = experience,
            Rewards = rewards,
            Consolation = consolation,
        };
        return report switch
        {
            { IsDailyChallenge: true } => WithStreakTileBack(result),
            { Opponent: not OpponentType.None, EventGameType: EventGameType.Standard } when !PlayerGaveUp =>
                WithCollected(result) with { LeaguePoints = LeaguePoints() },
            _ => result,
        };
    }

    private MatchResult WithCollected(MatchResult result)
    {
        if (CollectionEventMethods.Get().GetActiveEventContent<CollectionEventContent>() is not { } content)
        {
            return result;
        }

        // Each line counts as many collectibles as its word has letters, from the first on: 1, 0,
        // 2, 1, 0 under a word of three letters gives 3. A null word gives 0.
        var collected = board.scoreLines1
            .Where(line => line.IsUsed)
            .Sum(line => line.collectibles.Take(line.word?.Length ?? 0).Sum());
        var forWinning = PlayerWon ? content.WinBonus : 0;
        Keep(EventCurrencies.Collectable, collected + forWinning);
        return result with { Collected = collected, CollectedForWinning = forWinning };
    }

    /// <summary>Only matches against people and their recordings count there.</summary>
    private int LeaguePoints()
    {
        var league = GlobalLeaderboardEventMethods.Get();
        // An opponent's early exit earns no league points either, though WithCollected still pays
        // for that win.
        if (report.EndedEarly || !report.StatUpdateConditions || !league.HasActiveHappening())
        {
            return 0;
        }

        league.CommitValueToLeaderboards(report.TotalScore1);
        Keep(EventCurrencies.GlobalLeaderboardPoint, report.TotalScore1);
        return report.TotalScore1;
    }

    private static MatchResult WithStreakTileBack(MatchResult result)
    {
        var day = DailyChallengeController.GetInstance();
        // Asked on uncompleted days too, since the result names the tile back and the days left in
        // any case. Only the award below needs a completed day.
        day.RewardCheck(Data.DailyChallengeStreak, Data, out var daysUntilReward, out var reward, out _);
        if (day.HasCompletedToday())
        {
            MagicMoments.LogMagic("DailyChallengeCompleted");
            if (daysUntilReward == 0 && reward != null)
            {
                var (source, link) = ("DailyChallengeOutro", AnalyticsInterface.GetNewLinkID());
                RewardManager.Instance.AwardSingleTileback(reward, source, link, showPopup: false);
                Data.WaitingPrizes.Add(new WaitingPrize(PrizeKind.TileBack, source, link) { Rewards = [reward.Clone()] });
                MagicMoments.LogMagic("DailyChallengeRewarded");
            }
        }

        return result with { StreakTileBack = reward?.ItemId, DaysUntilTileBack = daysUntilReward };
    }

    private static void Keep(EventCurrencies currency, int amount)
    {
        // Zero leaves no empty entry among the unclaimed rewards.
        if (amount >= 1)
        {
            Data.UnclaimedMatchRewards.Add(new EventReward(currency, amount));
        }
    }
}
