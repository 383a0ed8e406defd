/*
 * Checks when logged events are written to disk and when they go to the service. The tests move
 * the clock by hand, log events and then compare the stored files with the batches sent.
 */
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
        // Takes seconds since the login, so for 10 after 5 the clock moves by 5. It reads through
        // a new persistence to see what is on disk, not what the log still holds in memory.
        int StoredAfter(int time)
        {
            Clock.Advance(time - second);
            second = time;
            log.LogCustomEvent("event" + time, TrackVars.Create());
            return new FileOnlyPersistence(Folder, Key).Get<List<BatchedEventData>>("batched_events_list")?.Count ?? 0;
        }

        // At 16 the session start and three events are written, which makes 4. The event at 25 is
        // in memory only, and at 31 all six go out and the store is empty.
        Assert.Equal([0, 0, 4, 4, 0], new[] { 5, 10, 16, 25, 31 }.Select(StoredAfter));
        Run();
        var batch = Service.Calls[^1].Message["batchedEvents"]!.AsArray();
        Assert.Equal(
            ["AppSessionStart", "event5", "event10", "event16", "event25", "event31"], batch.Select(item => (string?)item!["name"]));
        Assert.Equal(["sessionId", "messageUUID"], batch[0]!["tracks"]!.AsArray().Select(track => (string?)track!["key"]));

        Root.OnApplicationFocus(false);
        Assert.Contains("AppSessionEnd", new FileOnlyPersistence(Folder, Key).GetRaw("batched_events_list"));
    }

    /// <summary>
    /// Sending is off for 1234 events, and the oldest are dropped once too many have gathered.
    /// </summary>
    [Fact]
    public void What_piles_up_without_the_service_is_written_and_sent_in_small_pieces()
    {
        var log = LogIn(new EventMethods { MaySend = () => false });
        for (var number = 0; number < 1234; number++)
        {
            Clock.Advance(1);
            log.LogCustomEvent($"event{number}", TrackVars.Create());
        }

        Root.OnApplicationFocus(false);
        var files = Files.Keys().Where(key => key.StartsWith("batched_events_list")).ToList();
        Assert.All(files, file => Assert.InRange(Files.Get<List<BatchedEventData>>(file)!.Count, 1, 50));

        Answers["game/common/registerCustomEventBatch"] = new Response();
        log = LogIn(new EventMethods());
        Clock.Advance(31);
        for (var number = 1234; number < 1260; number++)
        {
            log.LogCustomEvent($"event{number}", TrackVars.Create());
        }

        Run(100);
        var sent = Service.Calls.Where(call => call.Url.EndsWith("Batch")).SelectMany(call => call.Message["batchedEvents"]!.AsArray())
            .Select(item => (string)item!["name"]!).Where(name => name.StartsWith("event")).Select(name => int.Parse(name[5..])).ToList();
        // One unbroken run of numbers shows that nothing was lost, doubled or reordered after the
        // first event kept. That one lies between 200 and 300, so roughly a thousand were kept.
        Assert.Equal(Enumerable.Range(sent[0], sent.Count), sent);
        Assert.InRange(sent[0], 200, 300);
        Assert.InRange(sent[^1], 1234, 1259);
    }
}
