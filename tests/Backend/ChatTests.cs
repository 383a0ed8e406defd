/*
 * Checks how chat threads are cached, fetched, started and written to. The constructor scripts an
 * overview of two threads and a bare CACHE_OK answer, and tests replace these before or after the
 * login as they need. The list heard records the overview event, so that a test can check how
 * often it was raised. Overview and Thread build the service's answers, with times that decide
 * whether a stored copy is out of date.
 */
using System.Text.Json;
using BrastelApi;
using MorlenConnector;

namespace Backend.Tests;

public class ChatTests : BackendTest
{
    private readonly ChatMethods chat = new();
    private readonly List<string> heard = [];

    public ChatTests()
    {
        chat.OnOverviewRefresh += () => heard.Add("overview");
        Answers["chatthread/getAllMyChatThreads"] = Overview((1, 100), (2, 300));
        Answers["chatthread/getChatThread"] = new CacheableChatThread { status = "CACHE_OK", ChatThreadId = 1 };
    }

    /// <summary>
    /// Thread 1 is stored with time 100 but listed with 200, so it is asked for; thread 2 has 300
    /// in both places and is not. The request carries the stamp of the stored copy, and the
    /// CACHE_OK answer brings no messages, so "old" must come from the cache.
    /// </summary>
    [Fact]
    public void Only_threads_that_changed_are_fetched_and_a_confirmed_copy_is_shown()
    {
        // Not LogIn, because the copies must be in the cache after Root exists and before it
        // starts.
        Make(chat);
        Root.MorlenCache.DoCache<CacheableChatThread>(Thread(1, 100, "old"));
        Root.MorlenCache.DoCache<CacheableChatThread>(Thread(2, 300, "other"));
        Answers["chatthread/getAllMyChatThreads"] = Overview((1, 200), (2, 300));
        User.CorePlayerData.SetCredentials(7, "ann", null, "secret");
        Root.Start();
        Run();

        var fetched = Assert.Single(Service.Calls, call => call.Url.EndsWith("getChatThread"));
        Assert.Equal((1, "stamp100"), ((long)fetched.Message["chatThreadId"]!, (string?)fetched.Message["cacheTimestamp"]));
        Assert.Equal(["old", "other"], chat.GetAllChatThreads().Select(thread => thread.Messages.Single().Message));
        Assert.Equal(["overview"], heard);
    }

    /// <summary>
    /// There are no credentials and no frame is run, so the text can come only from the cache. The
    /// user id is set by hand, since no login does it here.
    /// </summary>
    [Fact]
    public void Before_the_login_there_are_the_last_copies()
    {
        Make(chat);
        Root.QueueExecutor.UserId = 7;
        Root.MorlenCache.DoCache<CacheableChatThreadOverviewList>(Overview((1, 100)));
        Root.MorlenCache.DoCache<CacheableChatThread>(Thread(1, 100, "old"));
        Root.Start();
        Assert.Equal("old", chat.GetAllChatThreads().Single().Messages.Single().Message);
    }

    /// <summary>
    /// The ids 1 to 300 get the times 101 to 400, so the twenty newest are 281 to 300. The rest are
    /// listed but stay behind until Refresh is called on them.
    /// </summary>
    [Fact]
    public void Of_three_hundred_threads_the_newest_are_fetched_and_the_others_when_they_are_read()
    {
        Answers["chatthread/getAllMyChatThreads"] = Overview([.. Enumerable.Range(1, 300).Select(id => ((long)id, 100L + id))]);
        // This one answer serves all the fetches, whichever id they ask for; the test looks at the
        // ids requested, not at the contents.
        Answers["chatthread/getChatThread"] = Thread(300, 400, "hello");
        LogIn(chat);
        Run();
        Run();
        var fetched = Service.Calls.Where(call => call.Url.EndsWith("getChatThread")).Select(call => (long)call.Message["chatThreadId"]!);
        Assert.Equal(Enumerable.Range(281, 20).Select(id => (long)id), fetched.Distinct().Order());
        Assert.Equal(300, chat.GetAllChatThreads().Count);

        var oldest = chat.GetAllChatThreads()[0];
        Assert.True(oldest.IsBehind);
        Answers["chatthread/getChatThread"] = Thread(1, 101, "long ago");
        oldest.Refresh();
        Run();
        Assert.Equal((false, "long ago"), (oldest.IsBehind, oldest.Messages.Single().Message));
    }

    /// <summary>
    /// The overview is empty at login, so thread 5 becomes known only through the pushed path,
    /// which makes the client fetch it. Its one unseen message then counts as unread.
    /// </summary>
    [Fact]
    public void The_first_message_of_a_stranger_is_heard_of()
    {
        Answers["chatthread/getAllMyChatThreads"] = Overview();
        Answers["chatthread/getChatThread"] = Thread(5, 10, "hello", seen: false);
        LogIn(chat);
        heard.Clear();
        Root.ClientPushHandler.ProcessMessage("NOTIFY_OBSERVABLE", "1", JsonSerializer.Serialize(new { observablePath = "chats/chatThread/5" }));
        Run();
        Assert.Equal(["overview"], heard);
        Assert.Equal(1, chat.GetUnreadMessages());
        Assert.Equal("hello", chat.GetChatThreadsWithUser(9).Single().Messages.Single().Message);
    }

    /// <summary>
    /// The start of the thread stays unanswered at first. Both texts are shown meanwhile, but the
    /// second must not be sent, as the service has no thread id for it yet. Once the start is
    /// answered, the same object gets id 5 and the waiting message follows.
    /// </summary>
    [Fact]
    public void What_is_written_before_the_thread_exists_is_sent_once_it_does()
    {
        LogIn(chat);
        var thread = chat.StartNewChatThread(new StartNewChatParameter([9], "hi"));
        var sent = thread.SendMessage("are you there?");
        Run();
        Assert.Equal(["hi", "are you there?"], thread.Messages.Select(message => message.Message));
        Assert.DoesNotContain("chatthread/sendMessageToThread", Paths);

        Answers["chatthread/startNewChatThread"] = Thread(5, 10, "hi");
        Answers["chatthread/sendMessageToThread"] = Thread(5, 11, "are you there?");
        Run();
        Assert.True(sent.IsResolved);
        Assert.Equal(5, thread.Id?.LongId);
        Assert.Same(thread, chat.GetAllChatThreads()[^1]);
    }

    /// <summary>
    /// The message waits for a thread that the service refuses to start. Its promise must fail too,
    /// or the caller would wait for ever.
    /// </summary>
    [Fact]
    public void What_waits_for_a_refused_thread_is_told_so()
    {
        LogIn(chat);
        var thread = chat.StartNewChatThread(new StartNewChatParameter([9], null));
        var sent = thread.SendMessage("hi");
        Answers["chatthread/startNewChatThread"] = new ServerError.ServerErrorResponse { message = "blocked" };
        Run();
        Assert.NotNull(sent.Error);
    }

    /// <summary>
    /// A second login lists thread 1, which the client already holds. It must update that object
    /// and not make another, because an open chat listens to the old one.
    /// </summary>
    [Fact]
    public void Each_login_tells_of_the_overview_and_keeps_what_an_open_chat_listens_to()
    {
        Answers["chatthread/getAllMyChatThreads"] = Overview();
        Answers["chatthread/startNewChatThread"] = Answers["chatthread/getChatThread"] = Thread(1, 100, "hi");
        LogIn(chat);
        var open = chat.StartNewChatThread(new StartNewChatParameter([9], "hi"));
        Run();
        Answers["chatthread/getAllMyChatThreads"] = Overview((1, 100));
        heard.Clear();
        chat.OnLogin(new LoginResult(7, "ann", default));
        Run();
        Assert.Equal(["overview"], heard);
        Assert.Same(open, chat.GetAllChatThreads().Single());
    }

    /// <summary>
    /// Both refused copies outlive an update from the service, which replaces "old" with "new", and
    /// they stand after it. They don't count as unread, so the count is 1.
    /// </summary>
    [Fact]
    public void A_refused_message_stays_so_until_it_is_sent_again()
    {
        Answers["chatthread/getAllMyChatThreads"] = Overview((1, 100));
        Answers["chatthread/getChatThread"] = Thread(1, 100, "old", seen: false);
        LogIn(chat);
        var thread = chat.GetAllChatThreads().Single();
        Answers["chatthread/sendMessageToThread"] = new ServerError.ServerErrorResponse { message = "blocked" };
        thread.SendMessage("hi");
        Run();
        thread.SendMessage("hi");
        Run();
        thread.Update(Thread(1, 101, "new", seen: false));
        Assert.Equal([("new", false), ("hi", true), ("hi", true)], thread.Messages.Select(message => (message.Message, message.IsRefused)));
        Assert.Equal(1, thread.GetUnreadMessages());

        Answers["chatthread/sendMessageToThread"] = Thread(1, 102, "hi");
        // Takes back one of the two refused copies. The new attempt succeeds, which leaves the
        // service's "hi" and the other refused one: false, true.
        thread.Withdraw("hi");
        thread.SendMessage("hi");
        Run();
        Assert.Equal([false, true], thread.Messages.Select(message => message.IsRefused));
    }

    private static CacheableChatThreadOverviewList Overview(params (long Id, long Updated)[] threads) => new()
    {
        ChatThreads = [.. threads.Select(thread => new ChatThreadStripped { ChatThreadId = thread.Id, LastUpdated = thread.Updated })],
    };

    /// <summary>
    /// The stamp follows from the time, so 100 gives "stamp100". The members are the logged-in
    /// player 7 and the other user 9.
    /// </summary>
    private static CacheableChatThread Thread(long id, long updated, string message, bool seen = true) => new()
    {
        ChatThreadId = id,
        LastUpdated = updated,
        cacheTimestamp = "stamp" + updated,
        MembersList = [7, 9],
        MessagesList = [new ChatThreadMessage { Message = message, SeenByRequestingUser = seen }],
    };
}
