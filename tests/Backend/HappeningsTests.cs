/*
 * Checks how the list of happenings is requested, stored and reported. The login fetches a first
 * list; the tests then ask again and compare the promise, the update event and the stored data.
 */
using BrastelApi.Happenings;
using MorlenConnector;

namespace Backend.Tests;

public class HappeningsTests : BackendTest
{
    private readonly List<int> updates = [];

    /// <summary>
    /// A request right after the login's list raises no update. Twenty seconds later two requests
    /// share one promise and one call. The empty answer is reported as a list of 0, yet the stored
    /// happening stays.
    /// </summary>
    [Fact]
    public void Listings_share_a_request_and_an_empty_answer_keeps_the_stored_list()
    {
        var start = Clock.UtcNow;
        Answers["happenings/list"] = new HappeningsResponses { Instances = [Instance(start, "gameEvent")] };
        var happenings = LogIn(new HappeningsMethods(new HappeningsPersistedData(Files)));
        happenings.OnUpdated += list => updates.Add(list.Count);
        Assert.Equal(HappeningStatus.Running, happenings.PersistedData.Get()!.Single().GetStatus());

        happenings.RequestListHappenings();
        Run();
        Assert.Empty(updates);

        Clock.Advance(20);
        Answers["happenings/list"] = new HappeningsResponses();
        Service.Calls.Clear();
        Assert.Same(happenings.RequestListHappenings(), happenings.RequestListHappenings());
        Run();
        Assert.Equal([0], updates);
        Assert.Equal(172800, (long)Assert.Single(Service.Calls).Message["searchDurationSeconds"]!);
        Assert.Equal(start, new HappeningsPersistedData(Files).Get()!.Single().StartTimeUtc);
        // Now 80 seconds after the start, past the length of one minute.
        Clock.Advance(60);
        Assert.Equal(HappeningStatus.Finished, happenings.PersistedData.Get()!.Single().GetStatus());
    }

    /// <summary>
    /// The valid first entry is not stored either: the list is taken whole or not at all.
    /// </summary>
    [Fact]
    public void One_unknown_kind_fails_the_whole_list()
    {
        Answers["happenings/list"] = new HappeningsResponses { Instances = [Instance(Clock.UtcNow, "gameEvent"), Instance(Clock.UtcNow, "party")] };
        var happenings = LogIn(new HappeningsMethods(new HappeningsPersistedData(Files)));
        var list = happenings.RequestListHappenings();
        Run();
        Assert.Equal("Unsupported happening base type 'party'", list.Error?.Message);
        Assert.Null(happenings.PersistedData.Get());
    }

    /// <summary>
    /// Whole milliseconds only; a finer start would not equal the StartTimeUtc read back.
    /// </summary>
    private static ScheduledHappeningInstance Instance(DateTime start, string baseType) => new()
    {
        BaseType = baseType,
        StartTimeUtcEpochMs = (long)(start - DateTime.UnixEpoch).TotalMilliseconds,
        MsDuration = 60000,
    };
}
