/*
 * Lists friends in a routine that pauses between batches, keeps at most one card for each and ends
 * with Finish. Only one listing runs at a time: drawStatus notes a redraw that is wanted
 * meanwhile, and however many are wanted, one further listing follows. Old cards stay until
 * Finish, so the list doesn't empty between frames.
 */
namespace Global;

/// <summary>
/// A card for each friend, which shows what is going on with them. A friend who is blocked has none meanwhile.
/// A long list is drawn over several frames.
/// </summary>
public sealed class FriendTileHolder : BaseTileHolder
{
    private DrawStatus drawStatus;

    private enum DrawStatus
    {
        Idle,
        Drawing,
        DrawAgain,
    }

    public bool ShowFriendIfInMatchWithThem { get; init; }

    /// <summary>Friends a frame; 0 takes all at once.</summary>
    public int TakeAmount { get; init; } = 3;

    protected override void Draw() => DrawFromFriendsList();

    /// <summary>The routine has ended with it.</summary>
    protected override void Disable() => drawStatus = DrawStatus.Idle;

    private void DrawFromFriendsList()
    {
        if (drawStatus == DrawStatus.Idle)
        {
            Log.Info("Start friends listing");
            Run(ListFriends());
        }
        else
        {
            Log.Info("Queue another friends listing");
            drawStatus = DrawStatus.DrawAgain;
        }
    }

    private IEnumerable<Wait?> ListFriends()
    {
        drawStatus = DrawStatus.Drawing;
        var (matches, challenges) = (Duels.Rooms.Where(Duels.IsRunning).ByOpponent(), Duels.Invites.ByOpponent());
        var players = Friends.FriendUserIds.ToHashSet();
        HashSet<string> keys = [];
        // The copy lets the friend list change during the pauses without breaking the loop. Such a
        // change shows in the next listing.
        foreach (var (index, friend) in Friends.FriendList.Friends.ToList().Index())
        {
            // Counts skipped friends too. With 3 a frame, it pauses before the friends at index 3,
            // 6, 9 and so on.
            if (index > 0 && TakeAmount > 0 && index % TakeAmount == 0)
            {
                yield return null;
            }

            var key = $"{friend.UserId}";
            var match = matches.GetValueOrDefault(friend.UserId);
            var challenge = challenges.GetValueOrDefault(friend.UserId);
            // Without a match or challenge the block list decides; with one,
            // ShowFriendIfInMatchWithThem does.
            var isHidden = (match ?? challenge) == null ? Complaints.HasBlocked(friend.UserId) : !ShowFriendIfInMatchWithThem;
            if (isHidden || !players.Contains(friend.UserId) || !keys.Add(key))
            {
                continue;
            }

            var user = People.GetDisplayUserFromCorePlayerData(friend);
            // A challenge goes before a running match when there are both. Each kind uses the same
            // key, so a friend's card is replaced and not doubled.
            if (challenge != null)
            {
                KeepChallengeTile(key, user, challenge);
            }
            else if (match != null)
            {
                KeepActiveGameTile(key, user, match);
            }
            else
            {
                KeepFriendTile(user);
            }
        }

        Finish(keys);
        if (drawStatus == DrawStatus.DrawAgain)
        {
            Log.Info("Start queued friends listing");
            Run(ListFriends());
        }
        else
        {
            drawStatus = DrawStatus.Idle;
        }
    }
}
