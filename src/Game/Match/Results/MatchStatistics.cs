/*
 * Turns one finished report into two kinds of counts: entries in a transaction for the service,
 * and tracked goals in the player's own data. UpdateStats opens the transaction, lets CountPlayer
 * count what belongs to the player, and then takes at most one branch, for a match given up or one
 * played out. The methods in between reach the shared transaction through Count and the goals
 * through Achieve. The data goes to disk before the transaction is committed.
 */
using BrastelApi;

namespace MatchMain;

/// <summary>Counts the match: for the statistics of the service and towards the player's goals.</summary>
/// <param name="isRecording">Against somebody who isn't there any more: the opponent answers at once.</param>
internal sealed class MatchStatistics(MatchReport report, bool isRecording)
{
    /// <summary>
    /// Set by UpdateStats before the counting starts. A call of Count that came earlier would find
    /// null and drop its change silently.
    /// </summary>
    private UpdateStatisticsTransaction<MatchEndStatTransaction>? transaction;

    private bool PlayerWon => report.IsWon();

    /// <summary>
    /// EndedEarly doesn't say who left, but together with the winner it does: an early end without
    /// a win is put down to the player, an early win to the opponent. Both properties are false for
    /// a match played to its end.
    /// </summary>
    private bool PlayerResignedOrTimedOut => !PlayerWon && report.EndedEarly;

    private bool OpponentResignedOrTimedOut => PlayerWon && report.EndedEarly;

    private static QvPrivateUserStateData Data => UserStateUtil.Data;

    private static StatisticEntry One => StatisticEntry.CreateOne();

    /// <summary>
    /// Null when the match in play has no journey round. It is read from GameModel, so the counted
    /// match must still be the one in play.
    /// </summary>
    private static GamePlayType? JourneyType => GameModel.getInstance().InPlay.JourneyRound?.GamePlayType;

    /// <summary>Does nothing for matches that don't count, as those against the bot.</summary>
    public void UpdateStats()
    {
        if (!report.StatUpdateConditions)
        {
            return;
        }

        transaction = StatsManager.Instance.TransactionToUpdateStats<MatchEndStatTransaction>();
        CountPlayer();
        // An early win passes both tests by. Its points and words are counted in CountPlayer, but
        // no match, no win and no step of the streak.
        if (PlayerResignedOrTimedOut)
        {
            CountGivenUp();
        }
        else if (!OpponentResignedOrTimedOut)
        {
            CountPlayedOut();
        }

        UserStateUtil.WriteDataToDisk(Data);
        transaction?.Commit();
    }

    private static void Achieve(string statName, int by = 1) => StatsManager.Instance.UpdateTrackedStat(statName, by, Data);

    /// <summary>Without a service only the player's goals are counted.</summary>
    private void Count(Action<MatchEndStatTransaction> change)
    {
        if (transaction != null)
        {
            change(transaction.GetStatTransaction());
        }
    }

    /// <summary>
    /// The two returns decide what an ending is worth: points and words count for all three, a
    /// match given up also goes to CountStreak as lost, and only one played out reaches the goals
    /// and hints.
    /// </summary>
    private void CountPlayer()
    {
        Count(stats => stats.PointsScored += StatisticEntry.Create(report.TotalScore1));
        CountWords();
        if (PlayerResignedOrTimedOut)
        {
            CountStreak(won: false);
            return;
        }

        if (OpponentResignedOrTimedOut)
        {
            return;
        }

        Achieve("achievement_matchesplayed");
        if (report.HasRoldo1)
        {
            CountFullCard();
            TutorialManager.Instance.OutgrowHint(TutorialTerms.HINT_QUINTLE_METER, Data);
        }

        TutorialManager.Instance.UpdateHandyHint(
            TutorialTerms.HINT_QUINTLE, report.HasRoldo1 ? 0 : 1, modifierSetsValueDirectly: report.HasRoldo1, checkShow: false, Data);
        CountStreak(PlayerWon);
    }

    private void CountWords()
    {
        // A match can end before its first word. Average would throw on the empty list, and there
        // would be no best word to send.
        if (report.RoundData1.Count == 0)
        {
            return;
        }

        var best = report.HighestScoringRound1;
        // The cast cuts off the fraction: words of 10, 15 and 16 points average 13.67 and are sent
        // as 13.
        Count(stats => stats.AverageWordScore += StatisticEntry.Create((int)report.RoundData1.Average(round => round.Score)));
        Count(stats => stats.BestWord += BestWord());
        if (report.Opponent == OpponentType.Human)
        {
            Count(stats => stats.PvpBestWord += BestWord());
        }

        StatisticEntry BestWord() => StatisticEntry.Create(best.Score, new Dictionary<string, string?>
        {
            ["word_submitted"] = best.Word,
            ["equipped_tileback"] = UserStateUtil.PublicData.CurrentTileback,
        });
    }

    private void CountFullCard()
    {
        // A match without a journey round counts here, and so does an Instant round. Rounds of
        // other types skip this block and add only to the goals below.
        if (JourneyType is null or GamePlayType.Instant)
        {
            Count(stats => stats.QuintlesAchieved += One);
            // This count is kept in the save data, so it grows without a transaction too. The
            // event is posted only on the step from 2 to 3.
            var count = SaveDataManager.Instance.QuintleCount + 1;
            SaveDataManager.Instance.SaveQuintleCount(count);
            if (count == 3)
            {
                AttributionManager.Instance.PostUniqueEvent("3 Quintle achieved");
            }
        }

        Achieve("achievement_pointsscored", report.RoldoBonus);
        Achieve("gameplay_pointsscored", report.RoldoBonus);
        Achieve("achievement_roldosachieved");
        Achieve("gameplay_roldosachieved");
        if (report.LeaderBoardType == LeaderBoardTypes.AdditiveScore)
        {
            Achieve("gameplay_scoretotaliser", report.RoldoBonus);
        }
    }

    /// <summary>A journey's bot neither adds to a streak nor ends it.</summary>
    private void CountStreak(bool won)
    {
        if (!report.IsMultiPlayerMatch || report is { EventGameType: EventGameType.Journey, Opponent: OpponentType.Bot })
        {
            return;
        }

        // The goal keeps the longest streak, or a defeat would take the reward that waits for it.
        const string goal = "achievement_winstreak";
        Data.CurrentWinStreak = won ? Data.CurrentWinStreak + 1 : 0;
        // With a longest streak of 5 and a current one of 2, a win makes the current one 3 and a
        // defeat makes it 0; the goal stays at 5 either way. It rises only once the current streak
        // passes it.
        var longest = StatsManager.Instance.GetTrackedStatUserstate(goal, Data)?.CurrentValue ?? 0;
        StatsManager.Instance.SetTrackedStat(goal, Math.Max(longest, Data.CurrentWinStreak), Data);
        Count(stats => stats.Winstreak += StatisticEntry.Create(Data.CurrentWinStreak));
        Count(stats => stats.HighestWinstreak += StatisticEntry.Create(Data.CurrentWinStreak));
    }

    private void CountGivenUp()
    {
        // A Standard match that isn't multiplayer and a Leaderboard match that is fit no case, so
        // giving them up adds nothing here.
        switch (report.EventGameType)
        {
            case EventGameType.Journey:
                Count(stats => stats.JourneyMatchesPlayed += One);
                // Only an Instant round is a loss when given up, just as CountJourney counts wins
                // and losses for Instant rounds alone.
                if (JourneyType == GamePlayType.Instant)
                {
                    Count(stats => stats.TotalLosses += One);
                }

                break;
            case EventGameType.Standard when report.IsMultiPlayerMatch:
                Count(stats => stats.RegularMatchesPlayed += One);
                Count(stats => stats.TotalLosses += One);
                break;
            case EventGameType.Leaderboard when !report.IsMultiPlayerMatch:
                Count(stats => stats.LeaderboardMatchesPlayed += One);
                break;
        }
    }

    private void CountPlayedOut()
    {
        switch (report.EventGameType)
        {
            case EventGameType.Journey:
                CountJourney();
                break;
            case EventGameType.Leaderboard:
                Count(stats => stats.LeaderboardMatchesPlayed += One);
                Achieve("gameplay_completeleaderboard");
                break;
            case EventGameType.Standard:
                CountStandard();
                break;
        }
    }

    private void CountJourney()
    {
        Count(stats => stats.JourneyMatchesPlayed += One);
        // CountGivenUp adds to the played matches but not to the completed ones, which keeps the
        // two numbers apart.
        Count(stats => stats.JourneyMatchesCompleted += One);
        Achieve("gameplay_play_journeys");
        if (JourneyType == GamePlayType.Instant)
        {
            CountResult("social_wininstant");
            Achieve("social_playinstant");
        }
    }

    private void CountStandard()
    {
        Count(stats => stats.RegularMatchesPlayed += One);
        Count(stats => stats.AverageGameScore += StatisticEntry.Create(report.TotalScore1));
        Count(stats => stats.HighestGameScore += StatisticEntry.Create(report.TotalScore1));
        Count(stats => stats.TotalScore += StatisticEntry.Create(report.TotalScore1));
        Achieve(isRecording ? "social_playinstant" : "social_playclassic");
        if (!isRecording && !string.IsNullOrEmpty(report.AnalyticsJFYName))
        {
            Achieve("social_play_jfy");
        }

        CountResult(isRecording ? "social_wininstant" : "social_winclassic");
        if (PlayerWon)
        {
            Achieve("achievement_wonpvpmatches");
        }
    }

    /// <summary>
    /// Each call counts either a win or a loss. Whatever IsWon doesn't call a win is a loss here,
    /// and the goal named by winStat then stays as it was.
    /// </summary>
    private void CountResult(string winStat)
    {
        if (PlayerWon)
        {
            Achieve(winStat);
            Count(stats => stats.TotalWins += One);
        }
        else
        {
            Count(stats => stats.TotalLosses += One);
        }
    }
}
