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

            record.YourWins = IsCounted(yours) ? yours.Wins.Value : record.YourWins;
            record.TheirWins = TheirWins(opponent.ID, theirs, yours.Losses, record.TheirWins);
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
                TheirWins = TheirWins(opponent.ID, theirs, yours.Losses, 0),
            };
        }
        else
        {
            return null;
        }

        SaveDataManager.Instance.SaveUserVersusInfos(records);
        return record;
    }

    /// <summary>
    /// At least what this player has lost. The opponent's own count may have more: matches at whose result the player never
    /// looked. Those that still wait for that are yet to come.
    /// </summary>
    /// <param name="known">Counts only while the opponent's game has never counted.</param>
    public static int TheirWins(long opponentId, RivalStats theirs, int lost, int known) =>
        Math.Max(lost, IsCounted(theirs) ? theirs.Wins.Value - BookedMatches.Awaited(opponentId) : known);

    private static bool IsCounted(RivalStats side) => side.MigratedStats.Value > 0;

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
