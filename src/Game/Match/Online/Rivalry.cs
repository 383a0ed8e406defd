using BrastelApi;
using MorlenMultiplayer;

namespace MatchMain;

/// <summary>Books a match between two people into their history with each other, on the service and on this machine.</summary>
internal sealed class Rivalry(MatchReport report, RoomParticipant opponent)
{
    private readonly bool hasWon = report.WinnerId == MatchController.getInstance().MyUserId;
    private readonly bool isFriend = FriendsListController.Instance.FriendUserIds.Contains(opponent.UserId);

    private static Dictionary<long, UserVersusInfo> Records => SaveDataManager.Instance.UserVersusInfos;

    /// <summary>Calls back with the record once the match is in it, and the badges that it has raised. The results may have been left by then.</summary>
    public void UpdateRivalries(Action<UserVersusInfo, List<RivalryBadgeInfo>> booked) =>
        StatsManager.Instance.GetRivalStatsBundle(
        MatchController.getInstance().MyUserId,
        opponent.UserId,
        StatisticAggregationPeriod.Weekly,
        bundle =>
        {
            if (bundle is { YourRivalStats: [var yours, ..], TheirRivalStats: [var theirs, ..] })
            {
                var record = RivalStatsReceived(yours, theirs);
                booked(record, RaisedBadges(yours, record.YourWins));
            }
        });

    private List<RivalryBadgeInfo> RaisedBadges(RivalStats before, int wins)
    {
        var (badges, quintles, score) = (GameData.Instance.RivalryBadges, before.QuintleAchieved.Value, before.TotalScore.Value);
        var after = report.EndedEarly
            ? badges.All(wins, quintles, score)
            : badges.All(wins, quintles + (report.HasRoldo1 ? 1 : 0), score + report.TotalScore1);
        return [.. after.Zip(badges.All(before.Wins.Value, quintles, score))
            .Where(pair => pair.First.CurrentLevel > pair.Second.CurrentLevel).Select(pair => pair.First)];
    }

    private UserVersusInfo RivalStatsReceived(RivalStats yours, RivalStats theirs)
    {
        var known = Records.GetValueOrDefault(opponent.UserId);

        // Wins from before the service counted them are handed over once.
        var migratedWins = yours.MigratedStats.Value < 1 ? known?.YourWins ?? 0 : 0;
        StatsManager.Instance.Send<MatchEndRivalStatTransaction>(stats => Count(stats, yours, migratedWins), opponent.UserId);
        CountForFriend();

        var record = Records[opponent.UserId] = known ?? new UserVersusInfo();
        record.TheirWins = TheirWinsBefore(known, theirs) + (hasWon ? 0 : 1);
        record.YourWins = yours.Wins.Value + migratedWins + (hasWon ? 1 : 0);
        (record.UserID, record.Username, record.AvatarURL) = (opponent.UserId, opponent.Username, opponent.AvatarUrl);
        (record.IsFriend, record.PublicWriteState) = (isFriend, opponent.PublicWriteState);
        record.LastPlayedDate = new() { Date = Clock.Current.LocalNow };
        record.ShowRematchTile = record.HasPlayedClassic = true;
        SaveDataManager.Instance.SaveUserVersusInfos(Records);
        return record;
    }

    /// <summary>The opponent's game may have booked this very match already, or not yet: one more or less says nothing.</summary>
    private int TheirWinsBefore(UserVersusInfo? known, RivalStats theirs)
    {
        var counted = known?.TheirWins ?? 0;
        var isWrong = theirs.MigratedStats.Value > 0 && Math.Abs(theirs.Wins.Value - counted) > (known == null && hasWon ? 0 : 1);
        return isWrong ? theirs.Wins.Value : counted;
    }

    private void Count(MatchEndRivalStatTransaction stats, RivalStats yours, int migratedWins)
    {
        if (yours.MigratedStats.Value < 1)
        {
            stats.MigratedStats = StatisticEntry.CreateOne();
        }

        if (!report.EndedEarly)
        {
            stats.AverageScore += StatisticEntry.Create(report.TotalScore1);
            stats.TotalScore += StatisticEntry.Create(report.TotalScore1);
            stats.HighestScore += StatisticEntry.Create(report.TotalScore1);
            if (report.HasRoldo1)
            {
                stats.QuintleAchieved += StatisticEntry.CreateOne();
            }
        }

        stats.Wins += StatisticEntry.Create(migratedWins + (hasWon ? 1 : 0));
        stats.CurrentWinstreak += StatisticEntry.Create(hasWon ? 1 : 0);
        if (hasWon)
        {
            stats.HighestWinstreak += StatisticEntry.Create(yours.CurrentWinstreak.Value + 1);
        }
    }

    private void CountForFriend()
    {
        if (isFriend)
        {
            var data = UserStateUtil.Data;
            StatsManager.Instance.UpdateTrackedStat("social_playfriends", 1, data);
            StatsManager.Instance.UpdateTrackedStat("achievement_playfriendmatches", 1, data);
            if (hasWon)
            {
                StatsManager.Instance.UpdateTrackedStat("social_winfriends", 1, data);
            }

            UserStateUtil.WriteDataToDiskAndServer(data);
        }
    }
}
