/*
 * Holds the player's friends and the online status of people by id, and renews both from the
 * service. Join ties the renewals to pushes, merged documents, frames and changes of the
 * connection. A fetched list passes through GetFriendsListReceived, which stores it, corrects the
 * saved records, counts new friends, turns old invitations into follows and then tells listeners.
 * Online checks start in UpdateAllOnlineStatuses and end in OnlineStatusResponse. Readers get what
 * is cached, and learn of changes from friendsRefreshed and onlineStatusesRefreshed.
 */
using System.Globalization;
using Backend;
using BrastelApi;
using MorlenConnector;

namespace Global;

/// <summary>The player's friends, and who of the people on the screen is online.</summary>
public sealed partial class FriendsListController
{
    private const double SecondsBetweenOnlineChecks = 60;
    /// <summary>
    /// More people go out in several requests: 1200 ids make three, of 500, 500 and 200.
    /// </summary>
    private const int MostCheckedAtOnce = 500;

    private readonly Dictionary<long, OnlineStatus> onlineStatuses = [];
    private readonly HashSet<long> invitationsEnded = [];
    /// <summary>
    /// Lets the first check through whatever the clock says, as any time is later than negative
    /// infinity plus 60.
    /// </summary>
    private double lastOnlineCheck = double.NegativeInfinity;

    /// <summary>After every attempt, with its success.</summary>
    public event Action<bool>? friendsRefreshed;

    public event Action? onlineStatusesRefreshed;

    public static FriendsListController Instance => World.Current.Get<FriendsListController>();

    public FriendshipListData FriendList { get; private set; } = new(new CacheableFriendshipList());

    /// <summary>The friends who play this game.</summary>
    public IReadOnlyList<long> FriendUserIds { get; private set; } = [];

    /// <summary>
    /// Becomes true with the first list, and a later failure doesn't take it back. It tells "no
    /// friends" from "not fetched yet", which an empty FriendList can't; incoming invitations wait
    /// for it.
    /// </summary>
    public bool ReceivedFriendsList { get; private set; }

    public IReadOnlyDictionary<long, OnlineStatus> OnlineStatuses => onlineStatuses;

    private static FriendMethods Friends => Brastel.Instance!.Get<FriendMethods>()!;

    public static string CreateUserNameFromBits(string name, string? tag) => string.IsNullOrEmpty(tag) ? name : $"{name}#{tag}";

    public bool IsFriend(string username) => FriendList.Friends.Exists(friend => friend.Username == username);

    /// <summary>
    /// A failure keeps the former list and raises friendsRefreshed with false.
    /// </summary>
    public Promise GetFriendsList() => Friends.GetFriendshipList().Then(GetFriendsListReceived, _ => RaiseFriendsRefreshed(false));

    public void RefreshFriendsList() => GetFriendsList();

    public void NewOnlineStatusCheckList(IEnumerable<long> userIds)
    {
        // Counting does the adding: TryAdd puts in the unknown ids and leaves known ones with
        // their status. A single new id is enough to force a check, and that check asks about
        // everybody held here.
        var added = userIds.Count(id => onlineStatuses.TryAdd(id, new OnlineStatus { userId = id }));
        UpdateAllOnlineStatuses(force: added > 0);
    }

    public void UpdateAllOnlineStatuses(bool force)
    {
        var now = Clock.Current.RealTime;
        // Join calls this every frame, so the 60 seconds are what holds the requests down. Force
        // skips the wait, but with nobody to ask about nothing is sent.
        if (onlineStatuses.Count > 0 && (force || now > lastOnlineCheck + SecondsBetweenOnlineChecks))
        {
            // Noted when asking and not when answered, or the next frames would ask again. A check
            // that fails therefore waits its 60 seconds too, unless one is forced.
            lastOnlineCheck = now;
            foreach (var some in onlineStatuses.Keys.Chunk(MostCheckedAtOnce))
            {
                Friends.CheckOnlineStatusForUsers([.. some]).Then(
                    answer => OnlineStatusResponse(some, answer.onlineStatuses!),
                    error => Log.Info($"[FriendsListController] Nobody knows who is online: {error.Message}"));
            }
        }
    }

    /// <summary>Somebody who isn't known yet counts as away.</summary>
    public bool GetOnlineStatus(long userId, bool requestIfMissing)
    {
        if (requestIfMissing && !onlineStatuses.ContainsKey(userId))
        {
            // The answer is announced by onlineStatusesRefreshed; the value returned below is what
            // is known at this moment.
            NewOnlineStatusCheckList([userId]);
        }

        return onlineStatuses.GetValueOrDefault(userId)?.online == true;
    }

    /// <summary>
    /// To be called once: a second call would hook every handler up again, and each event would
    /// then refresh twice. Without a Brastel instance nothing is hooked up at all.
    /// </summary>
    internal static void Join(GameEvents game)
    {
        if (Brastel.Instance is not { } root)
        {
            return;
        }

        var list = Instance;
        var changes = new ObservableHandler(root.ClientPushHandler, new FriendListObservablePath(), null);
        changes.NotfiyListeners += _ => list.RefreshFriendsList();
        game.DocumentsMerged += list.RefreshFriendsList;
        game.Frame += () => list.UpdateAllOnlineStatuses(force: false);
        ConnectionManager.getInstance().AppLostConnection += list.SeeNobodyOnline;
        ConnectionManager.getInstance().AppReConnected += () => list.UpdateAllOnlineStatuses(force: true);
        QvBackend.getInstance()?.OnRefresh += () =>
        {
            if (MatchController.getInstance().Initialized && MatchScreen.getInstance() == null)
            {
                list.RefreshFriendsList();
            }
        };
    }

    private void RaiseFriendsRefreshed(bool success) => friendsRefreshed.Raise("[FriendsListController] friends", success);

    private void OnlineStatusResponse(IEnumerable<long> asked, List<OnlineStatus> answers)
    {
        answers.ForEach(status => onlineStatuses[status.userId] = status);
        onlineStatusesRefreshed.Raise("[FriendsListController] who is online");
        // Whoever was asked about but not answered for: asked 1, 2 and 3, with answers for 1 and
        // 3, leaves 2.
        Forget(asked.Except(answers.Select(status => status.userId)).ToHashSet());
    }

    /// <summary>Of those who have removed their account the service says nothing. No card shall lead to them.</summary>
    private void Forget(HashSet<long> gone)
    {
        var records = SaveDataManager.Instance.UserVersusInfos;
        // Both removals happen inside this condition, and Count removes as it counts. The sum
        // makes sure that both run; with || a removed record would leave the suggestions
        // untouched.
        if (gone.Count(records.Remove) + GameModel.getInstance().FriendSuggestions.RemoveAll(user => gone.Contains(user.ID)) > 0)
        {
            SaveDataManager.Instance.SaveUserVersusInfos(records);
            RaiseFriendsRefreshed(true);
        }
    }

    /// <summary>Without a connection nobody can be reached, whatever was known last.</summary>
    private void SeeNobodyOnline()
    {
        // The entries are changed and not cleared, because their keys are the people to ask about
        // when the connection returns.
        foreach (var status in onlineStatuses.Values)
        {
            status.online = false;
        }

        onlineStatusesRefreshed.Raise("[FriendsListController] nobody in reach");
    }

    private void GetFriendsListReceived(FriendshipListData list)
    {
        var thisGame = Brastel.Instance!.Utils.GetApplicationId();
        // FriendList keeps everybody, while FriendUserIds and the count of new friends take only
        // those who have this game's application id.
        var players = list.Friends.FindAll(friend => friend.ApplicationIds.Contains(thisGame));
        (FriendList, FriendUserIds, ReceivedFriendsList) = (list, players.ConvertAll(friend => friend.UserId), true);
        // Needs the FriendUserIds assigned just above. The event comes last, so that listeners
        // find the records and counts already in line with the new list.
        MarkRecords();
        CountNewFriends(players);
        list.PendingFriendRequestsSent.ForEach(FollowInstead);
        RaiseFriendsRefreshed(true);
    }

    /// <summary>An invitation of the old kind becomes a follow. One try each: every failure refreshes the list again.</summary>
    private void FollowInstead(CorePlayerData invited)
    {
        if (invitationsEnded.Add(invited.UserId))
        {
            var name = invited.Username ?? "";
            // The follow goes out once the ending has been answered, even if that failed, as the
            // callback ignores its argument.
            TerminateFriend(invited.UserId, name, _ => SendFavouriteRequest(name, "SentFriendRequest", silent: true));
        }
    }

    private void MarkRecords()
    {
        var records = SaveDataManager.Instance.UserVersusInfos;
        // Wrong means that flag and list disagree, whichever way round, so flipping the flag is
        // right for both cases.
        var wrong = records.Where(entry => entry.Value.IsFriend != FriendUserIds.Contains(entry.Key)).ToList();
        if (wrong.Count > 0)
        {
            wrong.ForEach(entry => entry.Value.IsFriend = !entry.Value.IsFriend);
            SaveDataManager.Instance.SaveUserVersusInfos(records);
        }
    }

    /// <summary>Each counts once, under whatever names. Older documents hold the names, which give way to the ids.</summary>
    private static void CountNewFriends(List<CorePlayerData> friends)
    {
        var data = UserStateUtil.Data;
        var (made, before) = (data.UniqueFriendsMade, data.UniqueFriendsMade.Count);
        // Say the data holds "Anna" and "17", and the friends are Anna with id 5, somebody with id
        // 17 and Ben with id 8. "Anna" goes, "5" and "8" come, and two entries become three: one
        // new friend, since Anna only changed from name to id.
        var named = made.RemoveAll(name => friends.Exists(friend => friend.Username == name));
        made.AddRange(friends.Select(friend => friend.UserId.ToString(CultureInfo.InvariantCulture)).Except(made).ToList());
        if (made.Count > before)
        {
            StatsManager.Instance.UpdateTrackedStat("achievement_makefriends", made.Count - before, data);
        }

        // Names that gave way to ids need saving even when the total hasn't grown.
        if (made.Count > before || named > 0)
        {
            UserStateUtil.WriteDataToDisk(data);
        }
    }
}
