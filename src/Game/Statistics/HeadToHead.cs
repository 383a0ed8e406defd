using BrastelApi;
using MorlenConnector;

/// <summary>Brings this machine's record of an opponent into line with what the service has counted.</summary>
public static class HeadToHead
{
    /// <returns>Null where the two have no history.</returns>
    public static UserVersusInfo? Reconcile(DisplayUser opponent, bool isFriend, RivalStats yours, RivalStats theirs)
    {
        var records = SaveDataManager.Instance.UserVersusInfos;
        if (records.TryGetValue(opponent.ID, out var record))
        {
            if (!IsCounted(yours))
            {
                HandOver(opponent, record.YourWins);
            }

            (record.YourWins, record.TheirWins) = (Settled(record.YourWins, yours), Settled(record.TheirWins, theirs));
        }
        else if (IsCounted(yours) || IsCounted(theirs))
        {
            record = records[opponent.ID] = new UserVersusInfo
            {
                ShowRematchTile = true,
                UserID = opponent.ID,
                Username = opponent.Username,
                AvatarURL = opponent.ImageURL,
                IsFriend = isFriend,
                PublicWriteState = WireJson.Write(opponent.PublicWriteData),
                YourWins = IsCounted(yours) ? yours.Wins.Value : 0,
                TheirWins = IsCounted(theirs) ? theirs.Wins.Value : 0,
            };
        }
        else
        {
            return null;
        }

        SaveDataManager.Instance.SaveUserVersusInfos(records);
        return record;
    }

    private static bool IsCounted(RivalStats side) => side.MigratedStats.Value > 0;

    /// <summary>One win more or less may be a match that only one of the two has booked yet.</summary>
    private static int Settled(int wins, RivalStats side) =>
        IsCounted(side) && Math.Abs(wins - side.Wins.Value) > 1 ? side.Wins.Value : wins;

    private static void HandOver(DisplayUser opponent, int wins)
    {
        Log.Warning($"<color=cyan>Migrating wins VS {opponent.Username} - {wins}</color>");
        StatsManager.Instance.Send<WinMigrationRivalStatTransaction>(
            stats =>
            {
                stats.MigratedStats = StatisticEntry.CreateOne();
                stats.Wins += StatisticEntry.Create(wins);
            },
            opponent.ID);
    }
}
