/*
 * Tops up a shared list of suggested people to five and draws a card for each. Once the friends
 * list has arrived, each drawing first drops those who have become friends or were blocked, then
 * fills only the gaps, so the remaining suggestions keep their places. Adding someone takes the
 * card away at once and then sends the request.
 */
using Backend;
using static SortableItem;

namespace Global;

/// <summary>People who could become friends: recent opponents first, then those met in events.</summary>
public sealed class FriendsSuggestionTileHolder : BaseTileHolder
{
    private const int Most = 5;

    /// <summary>
    /// Keeps people who were added here from being chosen again when gaps are filled.
    /// </summary>
    private readonly HashSet<long> addedHere = [];

    /// <summary>They stay the same while the game runs.</summary>
    private static List<DisplayUser> Suggestions => GameModel.getInstance().FriendSuggestions;

    private static Dictionary<long, UserVersusInfo> Records => SaveDataManager.Instance.UserVersusInfos;

    public void AddFriendSuggestionClick(DisplayUser user)
    {
        if (ConnectionManager.HasConnectionElsePopup())
        {
            addedHere.Add(user.ID);
            Remove($"{user.ID}");
            AudioManager.instance?.PlaySound("AddFriend");
            Friends.SendFavouriteRequestUsingDisplayUser(user, "SuggestedFriend");
        }
    }

    protected override void Listen(Action redraw) => ListenToFriends(redraw);

    protected override void Draw()
    {
        // Until the list is here, friends would pass for strangers.
        if (Friends.ReceivedFriendsList)
        {
            CompileSuggestions();
        }

        foreach (var user in Suggestions)
        {
            // Someone with a versus record is sorted as an opponent, anyone else as met in an
            // event.
            KeepFriendTile(user, allowActions: false)
                .SetAsFriendSuggestion(Records.ContainsKey(user.ID) ? SortType.friendSuggestionPvP : SortType.friendSuggestionLeaderboard);
        }

        Finish(Suggestions.Select(user => $"{user.ID}"));
    }

    /// <summary>By chance, and only those who can be challenged.</summary>
    private static IEnumerable<DisplayUser> MetInEvents() => (World.Current.Find<QvHappeningsBackend>()?.GetAllRooms() ?? [])
        .SelectMany(room => room.GetAllParticipants())
        .Select(People.GetDisplayUserFromEventRoomParticipant)
        .Where(user => user.PublicWriteData!.IsPlayable)
        .DistinctBy(user => user.ID)
        .Shuffle();

    private void CompileSuggestions()
    {
        var list = Friends.FriendList;
        var known = list.Friends.Concat(list.HasFriends ? list.PendingFriendRequestsSent : []).Select(player => player.UserId).ToHashSet();
        Suggestions.RemoveAll(user => known.Contains(user.ID) || Complaints.HasBlocked(user.ID));
        // Must come after RemoveAll: with the suggestions' own ids in the set, that step would
        // empty the list. The player and the id 0 are ruled out here as well.
        known.UnionWith([0, MatchController.getInstance().MyUserId, .. addedHere, .. Suggestions.Select(user => user.ID)]);
        var opponents = Records.Values.OrderByDescending(record => record.LastPlayedDate.Date).ToList()
            .Select(People.GetDisplayUserFromUserVersusInfo);
        // Adding to the set also drops duplicates: an opponent who was met in an event too passes
        // once, as an opponent.
        var strangers = opponents.Concat(MetInEvents()).Where(user => !Complaints.HasBlocked(user.ID) && known.Add(user.ID));
        // With 3 suggestions left, 2 are taken. The query is lazy, so event people are reached
        // only when the opponents don't suffice.
        Suggestions.AddRange([.. strangers.Take(Most - Suggestions.Count)]);
    }
}
