/*
 * Checks the events sent through TrackingApi and QvTrackingHelpers: names, order of parameters,
 * validity marks, and the happening they belong to. Tests call a tracking method and look at the
 * newest report or at all reports of one name. The standard events are found by reflection, so an
 * event class and its Track method must agree in name and parameters.
 */
using System.Reflection;
using System.Text.Json.Nodes;
using BrastelApi.Happenings;
using Game.Analytics;
using Global;
using Kov.Core.Tracking;
using Kov.Core.Tracking.Standard;

namespace Game.Tests;

public sealed class TrackingTests : IDisposable
{
    private readonly TestGame game = new();

    private static Report Last => Reports.Current.Recent.Last();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Every_standard_event_is_sent_with_the_parameters_of_its_class_in_their_order()
    {
        var config = new TrackingConfig();
        config.SetStandardEvents();
        // The second call is deliberate: setting the events up again must not add them twice.
        config.SetStandardEvents();
        Assert.Equal((18, 75), (config.StandardTrackingEvents.Count, config.StandardTrackingParameters.Count));

        var classes = StandardEvents.GetTypesInNamespace(typeof(Magic).Assembly, typeof(Magic).Namespace!);
        // Abstract classes only lend parameters to others and have no Track method.
        foreach (var type in classes.Where(type => !type.IsAbstract))
        {
            var name = StandardEvents.ToSnakeCase(type.Name);
            var track = typeof(TrackingApi).GetMethod("Track" + name, BindingFlags.Public | BindingFlags.Static)!;
            // Null arguments become the defaults of value types, so one call fits any signature;
            // only names and order are checked.
            track.Invoke(null, new object?[track.GetParameters().Length]);

            Assert.Equal(name, Last.Name);
            // The hash is added last, after the parameters of the class.
            Assert.Equal([.. StandardEvents.ParametersOf(type).Select(parameter => parameter.Key), "core_hash"], Last.Values.Keys);
        }
    }

    [Fact]
    public void A_value_that_breaks_a_rule_is_sent_and_marked()
    {
        // The value 7 keeps the limit 10 but breaks 5, so one broken limit is enough to mark it.
        IntAssertions[] atMostFive = [new(IntAssertions.AvailableAssertions.LessThanOrEqual, [10, 5])];
        // The value 0.3000001 lies just above the limit and still passes, so floats are compared
        // with some tolerance.
        FloatAssertions[] nearly = [new(FloatAssertions.AvailableAssertions.LessThanOrEqual, [0.3f])];
        StringAssertions[] filled = [new(StringAssertions.AvailableAssertions.IsNotEmpty, [])];
        TrackedVariable[] variables =
        [
            TrackingMethods.AssertVariable("a", atMostFive, 7),
            TrackingMethods.AssertVariable("b", nearly, 0.3000001f),
            TrackingMethods.AssertVariable<string?>("c", filled, null),
        ];

        TrackingMethods.EvaluateAndSubmitEvent("test", variables);
        // Last moves on with the next event, so the first report is kept before the second is
        // sent.
        var first = Last;
        TrackingMethods.EvaluateAndSubmitEvent("test", [.. Enumerable.Reverse(variables)]);

        Assert.Equal(("7", "False", "a,c"), (first["a"], first["dataValid"], first["invalidVariables"]));
        // The same variables in reverse order give another hash, so order is part of it.
        Assert.NotEqual(first["core_hash"], Last["core_hash"]);
    }

    /// <summary>
    /// The numbers are fixed because string.GetHashCode differs from one process to the next in
    /// .NET and would not match between machines.
    /// </summary>
    [Theory]
    [InlineData("", 371857150)]
    [InlineData("a", 372029373)]
    [InlineData("room-1", -1112336253)]
    public void A_room_has_the_same_number_everywhere(string room, int hash) => Assert.Equal(hash, TrackingParameters.MatchHash(room));

    [Fact]
    public void A_happening_is_joined_once_and_finished_under_its_own_name()
    {
        var happening = new HappeningData { Id = "h1", Type = "Highscore", StartTimeUtc = DateTime.UnixEpoch.AddSeconds(1.5) };
        var report = new MatchReport { MatchType = MatchType.eventOffline };

        QvTrackingHelpers.TrackHappeningStarted(happening, null, report);
        // The repeated start is ignored because the happening is already among JoinedEvents;
        // finishing takes it out again.
        QvTrackingHelpers.TrackHappeningStarted(happening, null, report);
        QvTrackingHelpers.TrackHappeningFinished(happening);

        Assert.Single(Reports.Current.Named("happening_started"));
        Assert.Equal(("h1", "1.5"), (Last["happening_tier1_id"], Last["happening_start_ts"]));
        Assert.Empty(SaveDataManager.Instance.JoinedEvents);
        TrackingApi.Trackmagic("a", "b");
        // Once the happening is finished, later events no longer carry its id.
        Assert.Null(Last["happening_tier1_id"]);
    }

    [Fact]
    public void The_service_can_switch_an_event_off_by_its_exact_name()
    {
        // "Game_Ping" differs from the event's name in case and therefore has no effect. The
        // restart below makes the game load the changed settings.
        game.Table.EditSetting("TrackingSettings", settings => settings["TrackingEventStatus"] =
            JsonNode.Parse("""[{ "TrackingEvent": "magic", "Enabled": false }, { "TrackingEvent": "Game_Ping" }]"""));
        game.KillAndRestart();
        game.Wait(0.5f);

        TrackingApi.Trackmagic("a", "b");
        TrackingApi.Trackgame_ping(1);

        Assert.Equal((0, 1), (Reports.Current.Named("magic").Count, Reports.Current.Named("game_ping").Count));
    }

    [Fact]
    public void Pings_come_once_a_minute()
    {
        // The first comes at any second of the first minute, and each may be a step late.
        for (var second = 0; second < 185; second++)
        {
            game.Clock.Advance(59.0 / 60);
            game.Steps();
        }

        // In 185 seconds a first ping at the very start gives 0, 60, 120 and 180, four in all; one
        // near the end of the first minute leaves room for three.
        Assert.InRange(Reports.Current.Named("ping").Count, 3, 4);
        Assert.Equal("60", Reports.Current.Named("ping")[0]["ping_interval"]);
    }
}
