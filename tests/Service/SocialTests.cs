using MorlenConnector;

namespace Service.Tests;

public sealed class SocialTests : IAsyncLifetime
{
    private TestService service = null!;
    private TestClient anna = null!;
    private TestClient bert = null!;

    public async Task InitializeAsync()
    {
        service = await TestService.Start();
        anna = await service.Join("Anna");
        bert = await service.Join("Bert");
    }

    public async Task DisposeAsync()
    {
        anna.Dispose();
        bert.Dispose();
        await service.DisposeAsync();
    }

    [Fact]
    public async Task TheFirstMessageReachesTheOtherAtOnce()
    {
        using var pushes = await bert.Listen();
        var thread = await anna.Ask(Write("hello"));
        Assert.Equal($"chats/chatThread/{thread.ChatThreadId}", await pushes.Next());

        var seen = await bert.Ask(Read(thread));
        var message = Assert.Single(seen.MessagesList!);
        Assert.Equal(("hello", anna.Id, false), (message.Message, message.SenderUserId, message.SeenByRequestingUser));
        Assert.Equal([anna.Id, bert.Id], seen.MembersList);
        Assert.True(thread.MessagesList!.Single().SeenByRequestingUser);

        await bert.Ask(new ChatRequests.RequestMarkThreadAsRead { chatThreadId = thread.ChatThreadId });
        Assert.True((await bert.Ask(Read(thread))).MessagesList!.Single().SeenByRequestingUser);

        var answer = await bert.Ask(new ChatRequests.RequestSendMessageToThread { chatThreadId = thread.ChatThreadId, message = "hi" });
        Assert.Equal(2, answer.MessagesList!.Count);
        Assert.True(answer.LastUpdated > thread.LastUpdated);
        Assert.Equal(thread.ChatThreadId, (await anna.Ask(Write("again"))).ChatThreadId);
        var overview = await anna.Ask(new ChatRequests.RequestAllMyChatThreads());
        Assert.Equal((await anna.Ask(Read(thread))).LastUpdated, Assert.Single(overview.ChatThreads!).LastUpdated);
    }

    [Fact]
    public async Task WhoWasAwayHearsWhatWasMissedOnce()
    {
        using (await bert.Listen())
        {
        }

        await anna.Ask(Write("hello"));
        var first = await anna.Ask(Write("are you there?"));
        service.Clock.Advance(3 * 24 * 60 * 60);
        await service.TidyUp();
        await service.Restart();
        using var annaAgain = Again(anna);
        using var bertAgain = Again(bert);
        using (var pushes = await bertAgain.Listen())
        {
            Assert.Equal($"chats/chatThread/{first.ChatThreadId}", await pushes.Next());
        }

        using var later = await bertAgain.Listen();
        await bertAgain.Ask(new RequestAddFriend { user = new SessionUser { userId = anna.Id } });
        using var carla = await service.Join("Carla");
        var second = await carla.Ask(Write("hi"));
        Assert.Equal($"chats/chatThread/{second.ChatThreadId}", await later.Next());
    }

    [Fact]
    public async Task AMessageSentAgainIsSaidOnce()
    {
        var start = Write("hello").CountOnce();
        var thread = await anna.Ask(start);
        await anna.Ask(start);
        var message = new ChatRequests.RequestSendMessageToThread { chatThreadId = thread.ChatThreadId, message = "how are you?" }.CountOnce();
        await anna.Ask(message);
        Assert.Equal(["hello", "how are you?"], (await anna.Ask(message)).MessagesList!.Select(said => said.Message));
    }

    [Fact]
    public async Task ChatsAreForTheirMembers()
    {
        var thread = await anna.Ask(Write("hello"));
        using var carla = await service.Join("Carla");
        Assert.Equal("entity not found", await carla.RefusalOf(Read(thread)));
        Assert.Equal("entity not found", await carla.RefusalOf(
            new ChatRequests.RequestSendMessageToThread { chatThreadId = thread.ChatThreadId, message = "me too" }));
        Assert.Empty((await carla.Ask(new ChatRequests.RequestAllMyChatThreads())).ChatThreads!);
    }

    [Fact]
    public async Task AHeldCopyIsGoodUntilSomethingChanges()
    {
        var thread = await anna.Ask(Write("hello"));
        var held = Read(thread);
        held.CopyCacheKeys(thread);
        var answer = await anna.Ask(held);
        Assert.Equal(("CACHE_OK", thread.ChatThreadId), (answer.status, answer.ChatThreadId));

        await bert.Ask(new ChatRequests.RequestSendMessageToThread { chatThreadId = thread.ChatThreadId, message = "hi" });
        held = Read(thread);
        held.CopyCacheKeys(thread);
        Assert.Equal(2, (await anna.Ask(held)).MessagesList!.Count);
    }

    [Fact]
    public async Task FriendsAreFoundFollowedAndSeenOnline()
    {
        var found = await anna.Ask(new RequestFindFriend { user = new SessionUser { username = "BERT" } });
        Assert.Equal("user_not_found", await anna.RefusalOf(new RequestFindFriend { user = new SessionUser { username = "x' or 1=1" } }));
        await anna.Ask(new RequestAddFriend { user = new SessionUser { userId = found.userId } });

        var list = await anna.Ask(new RequestListFriends());
        Assert.Equal(bert.Id, Assert.Single(list.users!).userId);
        Assert.Empty((await bert.Ask(new RequestListFriends())).users!);
        Assert.True(await IsOnline());
        service.Clock.Advance(91);
        Assert.False(await IsOnline());

        await anna.Ask(new RequestRemoveFriend { user = new SessionUser { userId = found.userId } });
        Assert.Empty((await anna.Ask(new RequestListFriends())).users!);

        async Task<bool> IsOnline() =>
            (await anna.Ask(new RequestCheckOnlineStatusForUsers { friendsToCheck = [bert.Id] })).onlineStatuses!.Single().online;
    }

    [Fact]
    public async Task EqualsAreFoundOnlineButNotWhoIsBlocked()
    {
        bert.Activity = new ApplicationActivityStatus
        {
            presenceBucketUpdates = [new OnlinePresenceBucketUpdate { @namespace = "JustForYou_en", referenceValue = 1010 }],
        };
        await bert.Ask(new RequestUpdateOnlinePresence());
        Assert.Equal(bert.Id, Assert.Single((await anna.Ask(Find())).users!).user!.userId);

        var blocked = await bert.Ask(new RequestBlockUser { user = new User { userId = anna.Id } });
        Assert.Equal([anna.Id], blocked.blockedUsers);
        Assert.Empty((await anna.Ask(Find())).users!);

        static RequestFindOnlineUsers Find() => new()
        {
            onlineNamespace = "JustForYou_en",
            referenceValue = 1000,
            desiredNumberOfUsers = 10,
            statisticsRequests = [new() { aggregation = "all_time", statisticNames = ["totalwins:default"] }],
        };
    }

    private ChatRequests.RequestStartNewChatThread Write(string message) =>
        new() { message = message, recipientUserIds = [bert.Id], tryFindExistingThread = true };

    private static ChatRequests.RequestGetChatThread Read(CacheableChatThread thread) =>
        new() { chatThreadId = thread.ChatThreadId };

    private TestClient Again(TestClient client)
    {
        var again = service.Stranger();
        (again.Id, again.Session) = (client.Id, client.Session);
        return again;
    }
}
