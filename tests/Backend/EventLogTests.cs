using BrastelApi;
using MorlenConnector;

namespace Backend.Tests;

public class EventLogTests : BackendTest
{
    [Fact]
    public void Events_are_stored_now_and_then_and_sent_together()
    {
        Answers["game/common/registerCustomEventBatch"] = new Response();
        var log = LogIn(new EventMethods());
        var second = 0;
        int StoredAfter(int time)
        {
            Clock.Advance(time - second);
            second = time;
            log.LogCustomEvent("event" + time, TrackVars.Create());
            return new FileOnlyPersistence(Folder, Key).Get<List<BatchedEventData>>("batched_events_list")?.Count ?? 0;
        }

        Assert.Equal([0, 0, 4, 4, 0], new[] { 5, 10, 16, 25, 31 }.Select(StoredAfter));
        Run();
        var batch = Service.Calls[^1].Message["batchedEvents"]!.AsArray();
        Assert.Equal(
            ["AppSessionStart", "event5", "event10", "event16", "event25", "event31"], batch.Select(item => (string?)item!["name"]));
        Assert.Equal(["sessionId", "messageUUID"], batch[0]!["tracks"]!.AsArray().Select(track => (string?)track!["key"]));

        Root.OnApplicationFocus(false);
        Assert.Contains("AppSessionEnd", new FileOnlyPersistence(Folder, Key).GetRaw("batched_events_list"));
    }
}
