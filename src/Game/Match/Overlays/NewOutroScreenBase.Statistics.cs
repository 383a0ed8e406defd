/*
 * Books a finished match in two places: Count changes the service's transaction, and Achieve moves
 * the tracked stats kept in Data. UpdateStats is the way in and needs Report and PlayerWon, which
 * Initialize sets. It opens the transaction, lets CountPlayer book what the player scored, and
 * then picks CountGivenUp or CountPlayedOut by who broke off. Data is written to disk and the
 * transaction committed only after that, so new counting belongs before those two steps.
 */
using BrastelApi;

/// <summary>Counts the match: for the statistics of the service and towards the player's goals.</summary>
public abstract partial class NewOutroScreenBase
{
    /// <summary>
    /// Replaced by each counted UpdateStats. While it is null, Count drops its change without
    /// running it, so a change must not do anything else that is needed.
    /// </summary>
    private UpdateStatisticsTransaction<MatchEndStatTransaction>? transaction;

    /// <summary>Against somebody who isn't there any more: the opponent answers at once.</summary>
    protected virtual bool IsRecording => false;

    private static StatisticEntry One => StatisticEntry.CreateOne();

    /// <summary>
    /// Null outside journeys as well as without a map configuration, so a null here means "no
    /// journey" to CountFullCard.
    /// </summary>
    private static GamePlayType? JourneyType =>
        Configuration is MapEventConfiguration { EventGameType: EventGameType.Journey } journey ? journey.GamePlayType : null;

    /// <summary>Does nothing for matches that don't count, as those against the bot.</summary>
    public void UpdateStats()
    {
        if (!Report.StatUpdateConditions)
        {
            return;
        }

        transaction = StatsManager.Instance.TransactionToUpdateStats<MatchEndStatTransaction>();
        CountPlayer();
        // When the opponent broke off, neither branch runs: such a match books only the points and
        // words from CountPlayer, with no match played, no win and no streak.
        if (PlayerResignedOrTimedOut)
        {
            CountGivenUp();
        }
        else if (!OpponentResignedOrTimedOut)
        {
            CountPlayedOut();
        }

        // Comes after all counting, since the streak and the tracked stats have changed Data by
        // now.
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
    /// Points and words count however the match ended. Giving up then ends the streak and returns;
    /// an opponent who gave up leaves the streak as it was. Only a match played to its end reaches
    /// the achievements.
    /// </summary>
    private void CountPlayer()
    {
        Count(stats => stats.PointsScored += StatisticEntry.Create(Report.TotalScore1));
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
        if (Report.HasRoldo1)
        {
            CountFullCard();
        }

        // A full card passes 0 to be set directly; any other match played to its end passes 1
        // without that flag.
        TutorialManager.Instance.UpdateHandyHint(
            TutorialTerms.HINT_QUINTLE, Report.HasRoldo1 ? 0 : 1, modifierSetsValueDirectly: Report.HasRoldo1, checkShow: false, Data);
        CountStreak(PlayerWon);
    }

    private void CountWords()
    {
        // Average throws on an empty list, and without a round there is no best word either.
        if (Report.RoundData1.Count == 0)
        {
            return;
        }

        var best = Report.HighestScoringRound1;
        // The cast cuts off the fraction: rounds of 10, 15 and 18 average 14.33 and are booked as
        // 14.
        Count(stats => stats.AverageWordScore += StatisticEntry.Create((int)Report.RoundData1.Average(round => round.Score)));
        Count(stats => stats.BestWord += BestWord());
        if (Report.Opponent == OpponentType.Human)
        {
            Count(stats => stats.PvpBestWord += BestWord());
        }

        // Builds a new entry at each call, so the two statistics don't share one.
        StatisticEntry BestWord() => StatisticEntry.Create(best.Score, new Dictionary<string, string?>
        {
            ["word_submitted"] = best.Word,
            ["equipped_tileback"] = UserStateUtil.PublicData.CurrentTileback,
        });
    }

    private void CountFullCard()
    {
        // Matches outside journeys and instant journeys pass; other journeys skip this count but
        // still get the bonus goals below.
        if (JourneyType is null or GamePlayType.Instant)
        {
            Count(stats => stats.QuintlesAchieved += One);
            var count = SaveDataManager.Instance.QuintleCount + 1;
            SaveDataManager.Instance.SaveQuintleCount(count);
            // The saved count grows by one per full card, so equality meets the third card only: 2
            // becomes 3 and posts, 3 becomes 4 and doesn't.
            if (count == 3)
            {
                AttributionManager.Instance.PostUniqueEvent("3 Quintle achieved");
            }
        }

        Achieve("achievement_pointsscored", Report.RoldoBonus);
        Achieve("gameplay_pointsscored", Report.RoldoBonus);
        Achieve("achievement_roldosachieved");
        Achieve("gameplay_roldosachieved");
        if (Report.LeaderBoardType == LeaderBoardTypes.AdditiveScore)
        {
            Achieve("gameplay_scoretotaliser", Report.RoldoBonus);
        }
    }

    /// <summary>
    /// Data must change before the two entries at the end are made, as both carry the new streak: a
    /// win after 4 books 5, a loss books 0. Matches that aren't multiplayer neither lengthen nor
    /// end a streak.
    /// </summary>
    private void CountStreak(bool won)
    {
        if (!Report.IsMultiPlayerMatch)
        {
            return;
        }

        if (won)
        {
            Achieve("achievement_winstreak");
            Data.CurrentWinStreak++;
        }
        else
        {
            StatsManager.Instance.SetTrackedStat("achievement_winstreak", 0, Data);
            Data.CurrentWinStreak = 0;
        }

        Count(stats => stats.Winstreak += StatisticEntry.Create(Data.CurrentWinStreak));
        Count(stats => stats.HighestWinstreak += StatisticEntry.Create(Data.CurrentWinStreak));
    }

    private void CountGivenUp()
    {
        switch (Report.EventGameType)
        {
            case EventGameType.Journey:
                Count(stats => stats.JourneyMatchesPlayed += One);
                // Only instant journeys have wins and losses; CountJourney draws the same line.
                if (JourneyType == GamePlayType.Instant)
                {
                    Count(stats => stats.TotalLosses += One);
                }

                break;
            // The guards matter: a standard match that isn't multiplayer, or a leaderboard match
            // that is, fits no case and books nothing here.
            case EventGameType.Standard when Report.IsMultiPlayerMatch:
                Count(stats => stats.RegularMatchesPlayed += One);
                Count(stats => stats.TotalLosses += One);
                break;
            case EventGameType.Leaderboard when !Report.IsMultiPlayerMatch:
                Count(stats => stats.LeaderboardMatchesPlayed += One);
                break;
        }
    }

    private void CountPlayedOut()
    {
        switch (Report.EventGameType)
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

    /// <summary>
    /// A journey played to its end counts as played and as completed, where CountGivenUp books only
    /// the first.
    /// </summary>
    private void CountJourney()
    {
        Count(stats => stats.JourneyMatchesPlayed += One);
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
        Count(stats => stats.AverageGameScore += StatisticEntry.Create(Report.TotalScore1));
        Count(stats => stats.HighestGameScore += StatisticEntry.Create(Report.TotalScore1));
        Count(stats => stats.TotalScore += StatisticEntry.Create(Report.TotalScore1));
        var everybody = GlobalLeaderboardEventMethods.Get();
        // The score goes to the global leaderboard only while a happening is active and none is
        // there with a reward.
        if (everybody.HasActiveHappening() && !everybody.HasRewardHappening(out _))
        {
            everybody.CommitValueToLeaderboards(Report.TotalScore1);
        }

        Achieve(IsRecording ? "social_playinstant" : "social_playclassic");
        if (!IsRecording && !string.IsNullOrEmpty(Report.AnalyticsJFYName))
        {
            Achieve("social_play_jfy");
        }

        CountResult(IsRecording ? "social_wininstant" : "social_winclassic");
        if (PlayerWon)
        {
            Achieve("achievement_wonpvpmatches");
        }
    }

    /// <summary>
    /// Whatever isn't PlayerWon counts as a loss. The tracked stat moves on a win only, while the
    /// transaction gets an entry either way.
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
