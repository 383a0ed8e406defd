/*
 * Plays chats, push notices, friendships, blocks and presence through against a running service,
 * as its players see them, and looks into the database where no answer could show the point. A
 * test asks through TestClient, expects a refusal through RefusalOf, or waits for notices on a
 * channel from Listen. The base class provides Anna, Bert and Server, through which more players
 * join and time moves on. Steps build on each other: who follows or blocks whom must be settled
 * before the message that the rule is tried on.
 */
using System.Net.WebSockets;
using Dapper;
using Microsoft.Data.Sqlite;
using MorlenConnector;

namespace Service.Tests;

public sealed class SocialTests : TwoPlayers
{
    [Fact]
    public async Task TheFirstMessageReachesTheOtherAtOnce()
    {
        using var pushes = await Bert.Listen();
        var thread = await Anna.Ask(Write("hello"));
        Assert.Equal($"chats/chatThread/{thread.ChatThreadId}", await pushes.Next());

        var seen = await Bert.Ask(Read(thread));
        var message = Assert.Single(seen.MessagesList!);
        // Bert's own read still says false, so fetching a thread doesn't mark it; the request
        // further down does. The sender counts as having seen her own words at once.
        Assert.Equal(("hello", Anna.Id, false), (message.Message, message.SenderUserId, message.SeenByRequestingUser));
        Assert.Equal([Anna.Id, Bert.Id], seen.MembersList);
        Assert.True(thread.MessagesList!.Single().SeenByRequestingUser);

        await Bert.Ask(new ChatRequests.RequestMarkThreadAsRead { chatThreadId = thread.ChatThreadId });
        Assert.True((await Bert.Ask(Read(thread))).MessagesList!.Single().SeenByRequestingUser);

        var answer = await Bert.Ask(new ChatRequests.RequestSendMessageToThread { chatThreadId = thread.ChatThreadId, message = "hi" });
        Assert.Equal(2, answer.MessagesList!.Count);
        // Strictly greater: a message must move LastUpdated even when it follows the last one
        // directly.
        Assert.True(answer.LastUpdated > thread.LastUpdated);
        Assert.Equal(thread.ChatThreadId, (await Anna.Ask(Write("again"))).ChatThreadId);
        var overview = await Anna.Ask(new ChatRequests.RequestAllMyChatThreads());
        // Both answers must agree, so the read of the thread in between must not move LastUpdated
        // either.
        Assert.Equal((await Anna.Ask(Read(thread))).LastUpdated, Assert.Single(overview.ChatThreads!).LastUpdated);
    }

    [Fact]
    public async Task WhoWasAwayHearsWhatWasMissedOnce()
    {
        // Bert's session has had a channel once, but it is closed before Anna writes, so both
        // messages come while he is away.
        using (await Bert.Listen())
        {
        }

        await Anna.Ask(Write("hello"));
        var first = await Anna.Ask(Write("are you there?"));
        // Three days, a tidy-up and a restart lie between message and notice: it has to be kept on
        // disk and be spared by the cleaning.
        Server.Clock.Advance(3 * 24 * 60 * 60);
        await Server.TidyUp();
        await Server.Restart();
        using var annaAgain = Again(Anna);
        using var bertAgain = Again(Bert);
        using (var pushes = await bertAgain.Listen())
        {
            Assert.Equal($"chats/chatThread/{first.ChatThreadId}", await pushes.Next());

            // A line that is cut while it sends leaves the service in doubt, and it rightly says it again.
            using var store = new SqliteConnection($"Data Source={Path.Combine(Server.Folder, "data", "service.db")};Pooling=False");
            // Counts sessions of the player whose noted push is also the newest push he has. Zero
            // means that the service hasn't noted the delivery yet, and closing the channel now
            // could bring the notice a second time.
            const string isNoted = "select count(*) from sessions s join pushes p on p.id = s.lastPush and p.playerId = s.playerId "
                + "where s.playerId = @Id and p.id = (select max(id) from pushes where playerId = @Id)";
            // The client gets no sign of the note being written, so the test polls the store for
            // up to 30 seconds.
            Assert.True(SpinWait.SpinUntil(() => store.ExecuteScalar<bool>(isNoted, new { Bert.Id }), TimeSpan.FromSeconds(30)));
        }

        using var later = await bertAgain.Listen();
        await bertAgain.Ask(new RequestAddFriend { user = new SessionUser { userId = Anna.Id } });
        using var carla = await Server.Join("Carla");
        var second = await carla.Ask(Write("hi"));
        // Next takes the first frame after the welcome. Were the old thread told again, or did
        // Bert's new friendship cause a notice to himself, that would arrive here in place of
        // Carla's thread.
        Assert.Equal($"chats/chatThread/{second.ChatThreadId}", await later.Next());
    }

    [Fact]
    public async Task WhoCantBeToldIsCutOffAndComesBackForTheRest()
    {
        using var pushes = await Bert.Listen();
        using var store = new SqliteConnection($"Data Source={Path.Combine(Server.Folder, "data", "service.db")};Pooling=False");
        // Without its column, a statement that names lastPush fails, so the service can't keep
        // track of what Bert was told. Anna's message must go through all the same.
        store.Execute("alter table sessions rename lastPush to unreadable");
        var thread = await Anna.Ask(Write("hello"));
        // ReceiveAsync throws this when the connection ends without a closing handshake. An
        // orderly close would arrive as a Close frame and fail the check in Receive instead.
        await Assert.ThrowsAsync<WebSocketException>(pushes.Next);

        store.Execute("alter table sessions rename unreadable to lastPush");
        using var again = await Bert.Listen();
        Assert.Equal($"chats/chatThread/{thread.ChatThreadId}", await again.Next());
    }

    [Fact]
    public async Task AMessageSentAgainIsSaidOnce()
    {
        var start = Write("hello").CountOnce();
        var thread = await Anna.Ask(start);
        await Anna.Ask(start);
        // A message to a thread is repeated just like the start of one: four requests must leave
        // two messages, in the order they were said.
        var message = new ChatRequests.RequestSendMessageToThread { chatThreadId = thread.ChatThreadId, message = "how are you?" }.CountOnce();
        await Anna.Ask(message);
        Assert.Equal(["hello", "how are you?"], (await Anna.Ask(message)).MessagesList!.Select(said => said.Message));
    }

    [Fact]
    public async Task ChatsAreForTheirMembers()
    {
        var thread = await Anna.Ask(Write("hello"));
        using var carla = await Server.Join("Carla");
        // Carla hears the same words that an unknown statistic gets, so the refusal doesn't tell
        // her that there is such a thread.
        Assert.Equal("entity not found", await carla.RefusalOf(Read(thread)));
        Assert.Equal("entity not found", await carla.RefusalOf(
            new ChatRequests.RequestSendMessageToThread { chatThreadId = thread.ChatThreadId, message = "me too" }));
        Assert.Empty((await carla.Ask(new ChatRequests.RequestAllMyChatThreads())).ChatThreads!);
    }

    [Fact]
    public async Task NobodyIsBuriedInChats()
    {
        using var carla = await Server.Join("Carla");
        var group = new ChatRequests.RequestStartNewChatThread { recipientUserIds = [Bert.Id, carla.Id], message = "hello" };
        // Only Carla follows Anna so far. One recipient who doesn't is enough to refuse the whole
        // group; once Bert follows too, the same request passes.
        await Follow(carla, Anna);
        Assert.Equal("bad request", await Anna.RefusalOf(group));
        // Starting a talk with nothing to say isn't refused, but Bert doesn't get to see it, and
        // it is still missing when the group shows up as his single chat.
        await Anna.Ask(Write(""));
        Assert.Empty((await Bert.Ask(new ChatRequests.RequestAllMyChatThreads())).ChatThreads!);

        await Follow(Bert, Anna);
        await Anna.Ask(group);
        Assert.Single((await Bert.Ask(new ChatRequests.RequestAllMyChatThreads())).ChatThreads!);
        await Bert.Ask(new RequestBlockUser { user = new User { userId = Anna.Id } });
        Assert.Empty((await Bert.Ask(new ChatRequests.RequestAllMyChatThreads())).ChatThreads!);
    }

    [Fact]
    public async Task ChatsOfStrangersPushOutOnlyTheOldestOfTheirKind()
    {
        using var answered = await Server.Join();
        var known = await answered.Ask(Write("hello"));
        // Two chats aren't from strangers: in this one Bert has answered, and in the next the
        // writer is Anna, whom he follows. Neither may be pushed out.
        await Bert.Ask(new ChatRequests.RequestSendMessageToThread { chatThreadId = known.ChatThreadId, message = "hi" });
        await Follow(Bert, Anna);
        List<long> open = [known.ChatThreadId, (await Anna.Ask(Write("hello"))).ChatThreadId];
        // Runs once more than the limit: with a limit of 3, four strangers write, and one of their
        // chats has to go.
        for (var i = 0; i <= Limits.ChatsListed; i++)
        {
            using var stranger = await Server.Join();
            open.Add((await stranger.Ask(Write("gems for free"))).ChatThreadId);
        }

        // Places 0 and 1 hold the two known chats, so 2 is the oldest stranger's. With a limit of
        // 3, five of six ids remain. Comparing with the sorted list works because ids grow with
        // each new thread.
        open.RemoveAt(2);
        var listed = (await Bert.Ask(new ChatRequests.RequestAllMyChatThreads())).ChatThreads!.Select(thread => thread.ChatThreadId);
        Assert.Equal(open, listed.Order());
    }

    [Fact]
    public async Task ABlockEndsATalkAndSilencesItsPlayerInAGroup()
    {
        using var carla = await Server.Join("Carla");
        var direct = await Anna.Ask(Write("hello"));
        await Follow(Anna, carla);
        await Follow(Bert, carla);
        var group = await carla.Ask(new ChatRequests.RequestStartNewChatThread { recipientUserIds = [Anna.Id, Bert.Id] });
        await Bert.Ask(new RequestBlockUser { user = new User { userId = Anna.Id } });

        Assert.Equal("blocked", await Anna.RefusalOf(Write("hey")));
        // The old talk stays readable after the block, and counts as seen although Bert never
        // marked it.
        Assert.True((await Bert.Ask(Read(direct))).MessagesList!.Single().SeenByRequestingUser);
        // Unlike the direct talk, the group still takes Anna's message, but Bert doesn't get it.
        // Sent as a system message, it shows Carla the sender -1, while the store keeps Anna's id.
        await Anna.Ask(new ChatRequests.RequestSendMessageToThread { chatThreadId = group.ChatThreadId, message = "pay", system = true });
        Assert.Empty((await Bert.Ask(Read(group))).MessagesList!);
        Assert.Equal(-1, (await carla.Ask(Read(group))).MessagesList!.Single().SenderUserId);
        Assert.Equal(Anna.Id, Server.InStore("select senderId from chatMessages where text = 'pay'"));

        using var dora = await Server.Join("Dora");
        // Bert doesn't follow Anna here, which alone would give "bad request"; the block is what
        // gets reported.
        Assert.Equal("blocked", await Anna.RefusalOf(new ChatRequests.RequestStartNewChatThread { recipientUserIds = [Bert.Id, dora.Id] }));
        // Even when told not to look for an existing thread, the service returns the group that
        // has these members.
        var again = await carla.Ask(new ChatRequests.RequestStartNewChatThread { recipientUserIds = [Anna.Id, Bert.Id], tryFindExistingThread = false });
        Assert.Equal(group.ChatThreadId, again.ChatThreadId);
    }

    [Fact]
    public async Task AHeldCopyIsGoodUntilSomethingChanges()
    {
        var thread = await Anna.Ask(Write("hello"));
        var held = Read(thread);
        held.CopyCacheKeys(thread);
        var answer = await Anna.Ask(held);
        Assert.Equal(("CACHE_OK", thread.ChatThreadId), (answer.status, answer.ChatThreadId));

        await Bert.Ask(new ChatRequests.RequestSendMessageToThread { chatThreadId = thread.ChatThreadId, message = "hi" });
        // The keys are again those of the first answer, but Bert's message has outdated them, so
        // the whole thread comes back.
        held = Read(thread);
        held.CopyCacheKeys(thread);
        Assert.Equal(2, (await Anna.Ask(held)).MessagesList!.Count);
    }

    [Fact]
    public async Task FriendsAreFoundFollowedAndSeenOnline()
    {
        var found = await Anna.Ask(new RequestFindFriend { user = new SessionUser { username = "BERT" } });
        // The quote must be searched for as part of the name. If it ended a string inside a query,
        // the answer would be something other than this refusal.
        Assert.Equal("user_not_found", await Anna.RefusalOf(new RequestFindFriend { user = new SessionUser { username = "x' or 1=1" } }));
        await Anna.Ask(new RequestAddFriend { user = new SessionUser { userId = found.userId } });

        var list = await Anna.Ask(new RequestListFriends());
        Assert.Equal(Bert.Id, Assert.Single(list.users!).userId);
        // Following goes one way: Anna lists Bert, he doesn't list her.
        Assert.Empty((await Bert.Ask(new RequestListFriends())).users!);
        Assert.True(await IsOnline());
        await Bert.Ask(new RequestBlockUser { user = new User { userId = Anna.Id } });
        Assert.False(await IsOnline());
        // The block must be lifted first, or it would explain the last "offline" by itself. This
        // is also Bert's last request before 91 seconds of silence.
        await Bert.Ask(new RequestUnblockUser { user = new User { userId = Anna.Id } });
        Server.Clock.Advance(91);
        Assert.False(await IsOnline());

        await Anna.Ask(new RequestRemoveFriend { user = new SessionUser { userId = found.userId } });
        Assert.Empty((await Anna.Ask(new RequestListFriends())).users!);

        async Task<bool> IsOnline() =>
            (await Anna.Ask(new RequestCheckOnlineStatusForUsers { friendsToCheck = [Bert.Id] })).onlineStatuses!.Single().online;
    }

    [Fact]
    public async Task EqualsAreFoundOnlineButNotWhoIsBlocked()
    {
        // Set on the client, not on a request: Sign attaches it to what Bert sends from here on.
        Bert.Activity = new ApplicationActivityStatus
        {
            presenceBucketUpdates = [new OnlinePresenceBucketUpdate { @namespace = "JustForYou_en", referenceValue = 1010 }],
        };
        await Bert.Ask(new RequestUpdateOnlinePresence());
        Assert.Equal(Bert.Id, Assert.Single((await Anna.Ask(Find())).users!).user!.userId);

        var blocked = await Bert.Ask(new RequestBlockUser { user = new User { userId = Anna.Id } });
        Assert.Equal([Anna.Id], blocked.blockedUsers);
        Assert.Empty((await Anna.Ask(Find())).users!);

        // Bert stands at 1010 and the search asks for 1000, so a near value is enough.
        static RequestFindOnlineUsers Find() => new()
        {
            onlineNamespace = "JustForYou_en",
            referenceValue = 1000,
            desiredNumberOfUsers = 10,
            statisticsRequests = [new() { aggregation = "all_time", statisticNames = ["totalwins:default"] }],
        };
    }

    /// <summary>
    /// The direction matters: player follows other, which lets other put player into a group.
    /// </summary>
    private static Task Follow(TestClient player, TestClient other) =>
        player.Ask(new RequestAddFriend { user = new SessionUser { userId = other.Id } });

    /// <summary>
    /// Addresses Bert, whoever sends it, and joins the talk already there, so writing twice stays
    /// in one thread.
    /// </summary>
    private ChatRequests.RequestStartNewChatThread Write(string message) =>
        new() { message = message, recipientUserIds = [Bert.Id], tryFindExistingThread = true };

    private static ChatRequests.RequestGetChatThread Read(CacheableChatThread thread) =>
        new() { chatThreadId = thread.ChatThreadId };

    /// <summary>
    /// Carries on a session without logging in, since Login would replace it with the one from its
    /// answer. The caller disposes the client.
    /// </summary>
    private TestClient Again(TestClient client)
    {
        var again = Server.Stranger();
        (again.Id, again.Session) = (client.Id, client.Session);
        return again;
    }
}
