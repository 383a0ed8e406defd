/*
 * Works out what one finished duel adds to the history of both players, starting from statistics
 * fetched before it. RivalStatsReceived sends the increments to the service, then updates and
 * saves the local record. RaisedBadges compares the badge levels before and after the duel;
 * Rivalries passes it the YourWins of the record that RivalStatsReceived has just returned. Each
 * call of RivalStatsReceived counts the duel again, so it must run once per duel.
 */
using BrastelApi;

namespace MatchMain;

/// <summary>Books a match between two people into their history with each other, on the service and on this machine.</summary>
/// <param name="yours">Of all time, before this match.</param>
internal sealed class Rivalry(FinishedDuel duel, RivalStats yours, RivalStats theirs)
{
    private static Dictionary<long, UserVersusInfo> Records => SaveDataManager.Instance.UserVersusInfos;

    public List<RivalryBadgeInfo> RaisedBadges(int wins)
    {
        var (badges, quintles, score) = (GameData.Instance.RivalryBadges, yours.QuintleAchieved.Value, yours.TotalScore.Value);
        // After an early end quintles and score stay as they were, so only the wins can lift a
        // badge.
        var after = duel.EndedEarly
            ? badges.All(wins, quintles, score)
            : badges.All(wins, quintles + (duel.HasQuintle ? 1 : 0), score + duel.Score);
        // The two lists are paired by position, so both must hold the badges in the same order. An
        // equal level is left out.
        return [.. after.Zip(badges.All(yours.Wins.Value, quintles, score))
            .Where(pair => pair.First.CurrentLevel > pair.Second.CurrentLevel).Select(pair => pair.First)];
    }

    public UserVersusInfo RivalStatsReceived()
    {
        var known = Records.GetValueOrDefault(duel.OpponentId);

        // Wins from before the service counted them are handed over once.
        var migratedWins = yours.MigratedStats.Value < 1 ? known?.YourWins ?? 0 : 0;
        StatsManager.Instance.Send<MatchEndRivalStatTransaction>(stats => Count(stats, migratedWins), duel.OpponentId);
        CountForFriend();

        var record = Records[duel.OpponentId] = known ?? new UserVersusInfo();
        var loss = duel.HasWon ? 0 : 1;
        // On the right side, record.TheirWins is still the count before this duel, so a loss is
        // added to it just as to yours.Losses.
        record.TheirWins = HeadToHead.TheirWins(duel.OpponentId, theirs, yours.Losses + loss, record.TheirWins + loss);
        // With 0 wins at the service, 7 known here and nothing migrated yet, a won duel gives 0 +
        // 7 + 1 = 8. Once migrated, 8 there give 8 + 0 + 1 = 9.
        record.YourWins = yours.Wins.Value + migratedWins + (duel.HasWon ? 1 : 0);
        (record.UserID, record.Username, record.AvatarURL) = (duel.OpponentId, duel.Username, duel.AvatarUrl);
        (record.IsFriend, record.PublicWriteState) = (duel.IsFriend, duel.PublicWriteState);
        record.LastPlayedDate = new() { Date = Clock.Current.LocalNow };
        record.ShowRematchTile = record.HasPlayedClassic = true;
        SaveDataManager.Instance.SaveUserVersusInfos(Records);
        return record;
    }

    private void Count(MatchEndRivalStatTransaction stats, int migratedWins)
    {
        if (yours.MigratedStats.Value < 1)
        {
            // Goes out together with the old wins, so that migratedWins is 0 once the service
            // reports the mark.
            stats.MigratedStats = StatisticEntry.CreateOne();
        }

        if (!duel.EndedEarly)
        {
            stats.AverageScore += StatisticEntry.Create(duel.Score);
            stats.TotalScore += StatisticEntry.Create(duel.Score);
            stats.HighestScore += StatisticEntry.Create(duel.Score);
            if (duel.HasQuintle)
            {
                stats.QuintleAchieved += StatisticEntry.CreateOne();
            }
        }

        stats.Wins += StatisticEntry.Create(migratedWins + (duel.HasWon ? 1 : 0));
        stats.CurrentWinstreak += StatisticEntry.Create(duel.HasWon ? 1 : 0);
        if (duel.HasWon)
        {
            // The fetched streak doesn't hold this win yet: 3 before makes 4 now.
            stats.HighestWinstreak += StatisticEntry.Create(yours.CurrentWinstreak.Value + 1);
        }
    }

    private void CountForFriend()
    {
        if (duel.IsFriend)
        {
            // The three counters change the same data, which is then written once.
            var data = UserStateUtil.Data;
            StatsManager.Instance.UpdateTrackedStat("social_playfriends", 1, data);
            StatsManager.Instance.UpdateTrackedStat("achievement_playfriendmatches", 1, data);
            if (duel.HasWon)
            {
                StatsManager.Instance.UpdateTrackedStat("social_winfriends", 1, data);
            }

            UserStateUtil.WriteDataToDiskAndServer(data);
        }
    }
}
