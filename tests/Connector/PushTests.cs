/*
 * Checks the way from a push message to those who listen for it. ClientPushHandler takes raw
 * messages, drops repeats and passes the path on to the ObservableHandlers whose prefix matches; a
 * handler can also notify after a time without pushes. CachedRequestObservableHandler answers a
 * push with a request through the executor and reports only a changed reply. The tests collect
 * what listeners hear in one list and move time by hand.
 */
using System.Text.Json;
using MorlenConnector;

namespace Connector.Tests;

public class PushTests : ConnectorTest
{
    private readonly ClientPushHandler pushes = new();
    private readonly List<string> heard = [];

    [Fact]
    public void A_push_reaches_those_who_watch_a_path_above_it()
    {
        // The pushed path is friends/onlineStatus/7. The third prefix is a sibling and the fourth
        // lies below it, so neither is told.
        foreach (var prefix in new[] { "friends", "friends/onlineStatus", "friends/friendList", "friends/onlineStatus/7/more" })
        {
            Watch(prefix);
        }

        Push("friends/onlineStatus/7");
        Assert.Equal(["friends: friends/onlineStatus/7", "friends/onlineStatus: friends/onlineStatus/7"], heard);
    }

    [Fact]
    public void A_repeat_is_dropped_as_long_as_its_id_is_remembered()
    {
        Watch("chats");
        Push("chats", "first");
        Push("chats", "first");
        Assert.Single(heard);
        Assert.Contains(Errors, line => line.Contains("duplicate callback with the same payload: "));

        // A hundred other ids push "first" out of the memory. Messages of an unknown type count
        // there too, and their body isn't parsed, so it needn't be JSON.
        for (var i = 0; i < 100; i++)
        {
            pushes.ProcessMessage("FOO", i.ToString(), "not even JSON");
        }

        Push("chats", "first");
        Assert.Equal(2, heard.Count);
    }

    [Fact]
    public void Time_alone_notifies_after_a_full_quiet_interval()
    {
        var handler = Watch("multiplayer", seconds: 60);
        // Forgets what was heard before, lets one frame of the given length pass and returns the
        // number of notifications from this update.
        int After(float seconds)
        {
            heard.Clear();
            Clock.NextFrame(seconds);
            handler.Update();
            return heard.Count;
        }

        // The interval must be exceeded: 60 seconds give nothing, 61 do. Then the count starts
        // anew.
        Assert.Equal(0, After(60));
        Assert.Equal(1, After(1));
        Assert.Equal(0, After(59));
        // A push restarts the interval. Without that, 59 and 59 seconds would be 118 and notify in
        // the next line; so it takes the 2 after them.
        Push("multiplayer");
        Assert.Equal(0, After(59));
        Assert.Equal(1, After(2));

        // A pause silences the time, but pushes still come through.
        handler.Pause();
        Assert.Equal(0, After(61));
        Push("multiplayer", "2");
        Assert.Single(heard);
        handler.Unpause();
        handler.Stop();
        Assert.Equal(0, After(61));
        // After Start the next update notifies at once, without another full interval.
        handler.Start();
        Assert.Equal(1, After(0));
        handler.Destroy();
        Push("multiplayer", "3");
        Assert.Single(heard);
    }

    [Fact]
    public void A_cached_request_names_its_copy_and_passes_on_only_news()
    {
        var service = new ScriptedService();
        var executor = new QueueExecutor("http://service/api/", "key", null, service, ScriptedService.Secrets);
        var cache = new MorlenCache(new MemoryPersistence());
        // Nobody needs to hold the handler here: it works through its subscription to the pushes.
        // The last function supplies the stored copy whose timestamp goes into the request.
        _ = new CachedRequestObservableHandler<AskList, List>(
            executor, cache, pushes, new ObservablePath("list"), _ => new AskList(),
            (path, list) => heard.Add($"{path}: {list?.text}"), _ => cache.GetCacheEntry<List>("list"));

        // One full round: the push queues the request, the first update sends it, and the second
        // delivers the answer.
        void Answer(string id, List list)
        {
            Push("list", id);
            executor.Update();
            service.Calls[^1].Answer(list);
            executor.Update();
        }

        Answer("1", new List { text = "new", cacheTimestamp = "5" });
        Answer("2", new List { status = "CACHE_OK" });
        // The second request names the timestamp of the first reply. Its answer only confirms the
        // copy, so the listener isn't called again.
        Assert.Equal("5", (string?)service.Calls[1].Message["cacheTimestamp"]);
        Assert.Equal(["list: new"], heard);

        // Whatever comes until the answer is one more question.
        Push("list", "3");
        Push("list", "4");
        // Push 3 asks, and pushes 4 and 5 fall into the wait. Together they cause one further
        // request, the fourth call, which already carries the new timestamp 6.
        Answer("5", new List { text = "newer", cacheTimestamp = "6" });
        executor.Update();
        service.Calls[^1].Answer(new List { status = "CACHE_OK" });
        executor.Update();
        executor.Update();
        Assert.Equal((4, "6"), (service.Calls.Count, (string?)service.Calls[3].Message["cacheTimestamp"]));

        // What was asked before a logout is never answered.
        Push("list", "6");
        // The request of push 6 is dropped unsent while the handler stays. It mustn't go on
        // waiting for that answer, or push 7 would not make the fifth call.
        executor.Logout(clearJobs: true, clearListeners: false);
        executor.Login.MoveTo(LoginState.LoggedIn, "next session");
        Push("list", "7");
        executor.Update();
        Assert.Equal(5, service.Calls.Count);
    }

    private ObservableHandler Watch(string prefix, float? seconds = null)
    {
        var handler = new ObservableHandler(pushes, new ObservablePath(prefix.Split('/')), seconds);
        handler.NotfiyListeners += path => heard.Add($"{prefix}: {path}");
        return handler;
    }

    /// <summary>
    /// The id must differ between pushes with the same content, or the second is dropped as a
    /// repeat.
    /// </summary>
    private void Push(string path, string id = "1") =>
        pushes.ProcessMessage("NOTIFY_OBSERVABLE", id, JsonSerializer.Serialize(new { type = "x", observablePath = path }));

    [API("test/list", requiresLogin = false)]
    private sealed class AskList : CacheableRequest<List>;

    private sealed class List : CachedResponse
    {
        public string? text { get; set; }

        /// <summary>
        /// Fixed, so all replies share one entry, the one that the handler's last function reads.
        /// </summary>
        public override object CacheIdentifier => "list";
    }
}
