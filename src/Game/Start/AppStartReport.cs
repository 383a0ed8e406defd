/*
 * Gathers purse, tiles, matches and friends into one analytics call once the friends list has been
 * refreshed. SendWhenFriendsAreKnown only subscribes; the event then runs Send, which reads the
 * state as it is at that moment and takes the match figures from CountMatches. CountMatches can
 * also be called alone, as it logs its figures but sends no report.
 */
using Backend;
using MorlenMultiplayer.RoundBased;

namespace Game.Start;

/// <summary>What a player owns and plays when the game opens, for analytics.</summary>
internal static class AppStartReport
{
    public static void SendWhenFriendsAreKnown()
    {
        FriendsListController.Instance.friendsRefreshed += FriendsListArrived;

        static void FriendsListArrived(bool success)
        {
            // Unsubscribing first makes it one report for each call, however often the list is
            // refreshed later. A failed refresh sends it too, as success is not looked at.
            FriendsListController.Instance.friendsRefreshed -= FriendsListArrived;
            Send();
        }
    }

    public static Dictionary<string, int> CountMatches()
    {
        var duels = QvBackend.getInstance()!;
        var (received, sent, rooms) = (duels.GetAllReceivedInvites(), duels.GetAllSentInvites(), duels.GetAllCurrentRooms());
        // Rooms that are also invites are taken out by ID, so that open does not count an invite
        // again as an active match.
        var active = rooms.ExceptBy(received.Concat(sent).Select(room => room.Id), room => room.Id)
            .Count(room => room.GetStatus() is RoundStatus.NextRoundPlayable or RoundStatus.WaitingForOpponent);
        var unclaimed = rooms.Count(room => room.GetStatus() == RoundStatus.Finished && !room.HasClaimedRewards());
        var rematches = RematchUtil.GetRematchList(SaveDataManager.Instance.UserVersusInfos, rooms, received).Count;
        var open = received.Count + sent.Count + active;
        // With 2 received, 1 sent, 3 active, 1 unclaimed and 2 rematches, open is 6 and the total
        // 9.
        var counts = new Dictionary<string, int>
        {
            ["ActivePvPMatches"] = active,
            ["ReceivedPvPInvites"] = received.Count,
            ["SentPvPInvites"] = sent.Count,
            ["OpenPvPMatchCount"] = open,
            ["UnclaimedFinishedPvPMatches"] = unclaimed,
            ["PvPRematches"] = rematches,
            ["TotalPvPMatchCount"] = open + unclaimed + rematches,
        };
        Log.Info(
            $"[{nameof(GameShell)}]: MatchCountBreakdown. {string.Join(". ", counts.Select(count => $"{count.Key}: {count.Value}"))}");
        return counts;
    }

    private static void Send()
    {
        var data = UserStateUtil.Data;
        var owned = GameData.Instance.RewardTable.Unlockables.FindAll(tile => data.Unlockables.GetValueOrDefault(tile.UnlockableID));
        // A lookup, unlike a dictionary, takes null as a key: tiles of no themed set gather there,
        // and bySet[null] is merely empty when there are none.
        var bySet = owned.ToLookup(tile => TileRewardUtil.GetThemedSetFromUnlockable(tile.UnlockableID)?.Name);
        AnalyticsInterface.Instance.OnAppStart(
            Purse.Gems.Amount,
            Purse.Tickets.Amount,
            Purse.Coins.Amount,
            data.Unlockables.Count,
            Ids(TileRewardUtil.GetAllTilesInProgress(data)),
            Ids(owned),
            bySet.Where(set => set.Key != null).ToDictionary(set => set.Key!, Ids),
            Ids(bySet[null].Where(tile => tile.ShardsToUnlock.Count > 0)),
            Ids(bySet[null].Where(tile => tile.ShardsToUnlock.Count == 0)),
            CountMatches(),
            FriendsListController.Instance.FriendList.Friends.Count);
    }

    private static List<string> Ids(IEnumerable<ProgressionRewardUnlockable> tiles) => [.. tiles.Select(tile => tile.UnlockableID)];
}
