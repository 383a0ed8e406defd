/*
 * Offers the player's actions and questions as plain methods that a test can reach from another
 * process, where Program finds them by name and passes arguments and results as JSON. Parameters
 * and results are therefore simple values, such as numbers, strings and arrays. Some methods only
 * read what the client already holds or send off a request, and a test has to poll for the effect.
 * Others go through Await, which runs frames until the service has answered and throws when it
 * fails.
 */
using Base;
using BrastelApi;
using BrastelApi.Happenings;
using BrastelApi.UserState;
using MorlenConnector;

namespace Processes.Tests;

/// <summary>What a test can ask a player to do and to tell.</summary>
public sealed partial class Player
{
    /// <summary>
    /// The promise of the latest Spend, replaced by the next one. LastPurchase looks at it without
    /// waiting.
    /// </summary>
    private Promise<ProductData>? purchase;

    public long Id() => Get<UserMethods>().GetUserId();

    public string? Name() => client.PlayerName;

    public bool IsCalled(string name) => Get<UserMethods>().CorePlayerData.GetUsernameForTag() == name;

    public string Money() => $"{client.Tickets} tickets, {client.Gems} gems, {client.Coins} coins";

    public int TimesLoggedIn() => Logins;

    /// <summary>Whether all has arrived that a game waits for before it shows its first screen.</summary>
    public bool IsReady() =>
        client.Root.IsLoggedIn && client.Gems > 0 && Get<CommonMethods>().SettingsData.HasProperties
        && Get<CommerceMethods>().CommerceData.HasProducts && Get<UserStateMethods>().GetPersistedData<Progress>()!.Merged;

    /// <summary>Whether the service has answered everything.</summary>
    public bool HasSaidAll() => client.Root.QueueExecutor is { IsWaitingForAnswer: false } queues && queues.GetRequestsOut() == 0;

    public string[] Errors() => [.. world.Get<Log>().Errors];

    public bool SeesTheService() => App.Current.NetworkReachable;

    /// <summary>Lets time pass, in which the player does something else, and comes back.</summary>
    public void ComeBackAfter(int minutes)
    {
        // The focus goes before the clock moves and comes back after it, so the client sees the
        // time as an absence. The clock counts in seconds: 5 minutes advance it by 300.
        client.Focus(false);
        clock.Advance(60 * minutes);
        client.Focus(true);
    }

    /// <summary>Only asks: the answer may be long in coming.</summary>
    public void Rename(string name) => Get<UserMethods>().RequestUpdateUsername(name);

    /// <summary>
    /// Buys the one-gem product as many times as gems are to go, so Spend(4) turns 10 gems into 6.
    /// It doesn't wait, so it also works while the service is down.
    /// </summary>
    public void Spend(int gems) => purchase = Get<CommerceMethods>().RequestPurchaseProduct2(
        new RequestPurchaseProduct2Params
        {
            Product = Get<CommerceMethods>().CommerceData.GetProduct("spend_one_gem")!,
            AmountToPurchase = gems,
            CurrencyId = BrastelConfig.CurrencyId.Gem,
        },
        updateAllLocalWallets: true);

    /// <summary>
    /// Pending is tested first, as there is no outcome to look at yet. Whatever is neither pending
    /// nor refused by the service counts as "done", even when nothing was bought, so ask after a
    /// Spend.
    /// </summary>
    public string LastPurchase() => purchase switch
    {
        { IsPending: true } => "under way",
        { Error: BrastelRequestException { Error: ServerError error } } => error.ServerMessage!,
        _ => "done",
    };

    /// <summary>After somebody has gone on with the account elsewhere.</summary>
    public bool WasLeft() => client.Root.QueueExecutor.Login.State == LoginState.PlayedElsewhere;

    /// <summary>
    /// Returns at once. A test sees the effect in TimesLoggedIn or in a purchase that gets through.
    /// </summary>
    public void GoOnHere() => Get<UserMethods>().LoginOrRegister();

    public void LookAtBalances() => Await(Get<CommerceMethods>().RequestGetAllBalancesBatch());

    public long Find(string name) => Await(Get<FriendMethods>().FindFriend(name)).UserId;

    public void Follow(long player) => Await(Get<FriendMethods>().Follow(player));

    public string Friends()
    {
        var friends = Await(Get<FriendMethods>().GetFriendshipList()).Friends;
        // The ids go out in the order of the friends, and Zip below pairs by position, so the
        // signs must come back in that order. The result reads like "bob online, cid away".
        var signs = Await(Get<FriendMethods>().CheckOnlineStatusForUsers([.. friends.Select(friend => friend.UserId)])).onlineStatuses!;
        return string.Join(", ", friends.Zip(signs, (friend, sign) => $"{friend.UsernameForTag} {(sign.online ? "online" : "away")}"));
    }

    public string Invitation() => Await(Get<LinkMethods>().Shorten(new Uri($"{ShortLinks.BaseLink}Invite={Id()}"))).AbsoluteUri;

    public long[] Block(long player) => [.. Await(Get<UserMethods>().BlockUserRequest(player)).blockedUsers!];

    public void Say(long to, string text)
    {
        // Only the first message to somebody opens a chat. Later ones go into the thread that
        // exists, which keeps it at one per pair, as ChatWith expects.
        if (ChatWith(to) is { } thread)
        {
            thread.SendMessage(text);
        }
        else
        {
            Get<ChatMethods>().StartNewChatThread(new StartNewChatParameter([to], text));
        }
    }

    /// <summary>
    /// Empty when there is no chat yet.
    /// </summary>
    public string Talk(long with) => string.Join(" / ", ChatWith(with)?.Messages.Select(message => message.Message) ?? []);

    /// <summary>What makes a chat's badge appear without anybody touching the screen.</summary>
    public string Badge(long with) => $"{ChatWith(with)?.GetUnreadMessages() ?? 0} unread, {(News > 0 ? "told" : "not told")}";

    /// <summary>
    /// Needs a chat that exists, unlike Talk and Badge.
    /// </summary>
    public void Read(long with) => ChatWith(with)!.MarkAsRead();

    public string NewCode() => Await(Get<UserMethods>().GenerateAccountToken()).token!;

    /// <summary>Gives up the account of this machine for the one behind the code.</summary>
    public void Open(string code)
    {
        var account = Await(Get<UserMethods>().ReadUserWithAccountToken(code));
        // The code is read under the old login, and the login to the new account comes only after
        // the old one is given up.
        client.Root.Logout(true, true, true, true);
        Await(Get<UserMethods>().RequestLogin(account));
    }

    /// <summary>Tells what a match brought, and the places before and after it.</summary>
    public string Win(int points)
    {
        // Changes are gathered in a transaction and sent by Commit. ResultsOf has to use the same
        // suffix to find them.
        var match = Get<StatisticMethods>().CreateNewStatisticTransaction<MatchEnd>(
            new UpdateStatisticsParameters { Suffix = StatisticSuffix.Create("global") });
        match.GetStatTransaction().Score += StatisticEntry.Create(points);
        // Every call counts as one match won, whatever the points.
        match.GetStatTransaction().Wins += StatisticEntry.CreateOne();
        // Asked for before the commit, so that the answer to this very commit is caught.
        var week = match.OnWeeklyUpdated<Results>();
        match.Commit();
        // The second Await returns at once, as the promise is already settled. A player who passes
        // another gets "2 to 1", and a place of 0 means none.
        return $"{PlaceIn(Await(week).Before.Ranking)} to {PlaceIn(Await(week).After.Ranking)}";
    }

    public string ResultsOf(long player)
    {
        // One owner is asked about, so Single expects exactly one entry back.
        var results = Await(Get<StatisticMethods>().GetUserStatistics<Results>(new GetUserStatsParameters
        {
            StatisticOwner = StatisticOwner.FromUserId(player),
            Rival = StatisticOwner.FromUserId(Id()),
            Suffix = StatisticSuffix.Create("global"),
            IncludeLeaderboard = true,
        })).Single();
        // Only when all three values are missing is there nothing yet. A single one that exists
        // gives the full line.
        return results.Wins.Null && results.Score.Null && results.RivalWins.Null
            ? "nothing yet"
            : $"{results.Wins.Value} won, {results.Score.Value} points, place {PlaceIn(results.Ranking)}";
    }

    public string? Setting(string key) => Get<CommonMethods>().SettingsData.TryGetClientPropertyRaw(key);

    public string Happenings() => string.Join(", ", (Get<HappeningsMethods>().PersistedData.Get() ?? []).Select(happening => happening.Name));

    /// <summary>Takes the picture, or none.</summary>
    public void Show(byte[]? jpeg)
    {
        // No picture is stored as an empty address, which PictureOf turns back into null.
        var address = jpeg == null ? "" : Await(Get<PictureMethods>().Upload(jpeg));
        Await(Get<UserMethods>().RequestUpdateUser(new() { ["applicationAvatarUrl"] = address }));
    }

    public byte[]? PictureOf(long player)
    {
        var address = Await(Get<UserMethods>().RequestReadUsers([$"{player}"])).user!.Single().applicationAvatarUrl;
        return string.IsNullOrEmpty(address) ? null : Await(Get<PictureMethods>().Download(address)).ProfileImage;
    }

    /// <summary>
    /// Null without a chat. More than one thread with the same player throws.
    /// </summary>
    private ChatThread? ChatWith(long player) => Get<ChatMethods>().GetChatThreadsWithUser(player).SingleOrDefault();

    /// <summary>
    /// Gives 0 when the view is offline, the board doesn't exist or the player has no entry on it.
    /// Real places start at 1.
    /// </summary>
    private static long PlaceIn(LeaderboardView view) => view.IsOnline() && view.DoesExist() ? view.GetEntry()?.Rank ?? 0 : 0;

    /// <summary>
    /// What Win writes. The prefixes tie these values to those in Results, so change them in both.
    /// </summary>
    private sealed class MatchEnd : StatTransaction
    {
        [Stat(Prefix = "totalscore")]
        [StatFetchOptions(true, true, StatisticTimeType.Utc, StatisticAggregationPeriod.Weekly)]
        public StatisticEntry Score { get; set; } = null!;

        [Stat(Prefix = "totalwins")]
        [StatFetchOptions(true, false, StatisticTimeType.Utc, StatisticAggregationPeriod.Weekly)]
        public StatisticEntry Wins { get; set; } = null!;
    }

    private sealed class Results : Stats
    {
        [Stat(Prefix = "totalwins")]
        public StatisticEntry Wins { get; set; } = null!;

        [Stat(Prefix = "totalscore")]
        public StatisticEntry Score { get; set; } = null!;

        [Stat(Prefix = "rival_wins", Rivalry = true)]
        public StatisticEntry RivalWins { get; set; } = null!;

        /// <summary>
        /// Built on the prefix of the score, so places follow points and not wins.
        /// </summary>
        [LeaderboardPos(Prefix = "totalscore")]
        public LeaderboardView Ranking { get; set; } = null!;
    }
}
