/*
 * Runs the calendar of events over long stretches of time and checks that happenings start, end,
 * clean up and remind as planned. Tests start a game with StartWithEvents from EventGame, then
 * move time in one of two ways: ComeBack returns after a span, while Table.Skip jumps the clock
 * and Steps lets the game notice. The event classes are fetched anew through Get(), and their
 * active happenings are compared before and after. Some tests alter the settings or the plan of
 * happenings first, which needs a restart to take effect.
 */
using Base;
using Engine;
using Global;
using static Game.Tests.Events.EventGame;

namespace Game.Tests.Events;

public sealed class CalendarTests
{
    private static JourneysMatchEventMethods Trips => JourneysMatchEventMethods.Get();

    [Fact]
    public void For_400_days_every_kind_of_event_is_on_and_something_is_announced()
    {
        // Beginning in late December, the 400 days cross two turns of the year.
        using var game = StartWithEvents(utc: new DateTime(2038, 12, 20, 0, 0, 5, DateTimeKind.Utc));
        var themes = new HashSet<JourneysTheme>();
        // ComeBack sits in the loop's step, so the first pass checks the starting day itself.
        for (var day = 0; day < 400; day++, game.ComeBack(TimeSpan.FromDays(1)))
        {
            var events = QuintleHappeningsMethods.Get()!;
            // Seven happenings, two of them journeys, must be on each day; sorting makes their
            // order in the list irrelevant.
            Assert.Equal(
                ["collection", "globalLeaderboard", "highscore", "journey", "journey", "miniGame", "totaliser"],
                events.GetAllActiveHappenings().Select(happening => happening.Type).Order());
            Assert.NotEmpty(events.GetAllAnnouncedHappenings());
            // The leaderboard runs by calendar month: on the 20th, AddDays(1 - 20) goes back 19
            // days to the 1st.
            Assert.Equal(game.Clock.UtcNow.Date.AddDays(1 - game.Clock.UtcNow.Day), GlobalLeaderboardEventMethods.Get().GetActiveHappening()!.StartTimeUtc);

            var map = Trips.GetActiveEventContent<MapEventConfiguration>()!;
            themes.Add(map.Theme);
            Assert.NotNull(Texts.Current.Find(map.EventName!));
            // Each reward is validated in a list of its own, so one that is thrown out cannot hide
            // behind valid neighbours.
            Assert.All(map.RoundConfigurations.SelectMany(round => round.Rewards), reward => Assert.NotEmpty(RewardUtil.ValidateMergeRewardsList([reward], Data)));
            Assert.NotSame(PictureFile.Placeholder, PictureFile.Of(EventUtil.GetThumbIcon(map)!));
        }

        Assert.Equal(13, themes.Count);
        Assert.Equal("", string.Join('\n', game.Errors.Distinct()));
    }

    [Fact]
    public void Events_that_end_together_all_end_while_the_machine_sleeps()
    {
        using var game = StartWithEvents();
        var (cup, collection) = (LeaderboardMatchEventMethods.Get().Active(QVEventType.Highscore), CollectionEventMethods.Get().GetActiveHappening()!);
        // Stops one second short of the end, where the old cup must still be running.
        game.Table.Skip(cup.EndTimeUtc - game.Clock.UtcNow - TimeSpan.FromSeconds(1));
        game.Steps();
        Assert.Equal(cup.Id, LeaderboardMatchEventMethods.Get().Active(QVEventType.Highscore).Id);

        // One jump passes the end with no step in between. The next cup and the next collection
        // must start exactly where the old ones ended, not when the game woke up.
        game.Table.Skip(TimeSpan.FromHours(1));
        game.Steps();
        Assert.Equal(cup.EndTimeUtc, LeaderboardMatchEventMethods.Get().Active(QVEventType.Highscore).StartTimeUtc);
        Assert.Equal(collection.EndTimeUtc, CollectionEventMethods.Get().GetActiveHappening()!.StartTimeUtc);
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(1)]
    [InlineData(20)]
    [InlineData(5000)]
    public void A_machine_clock_that_is_days_off_changes_nothing(int days)
    {
        using var game = StartWithEvents();
        var running = QuintleHappeningsMethods.Get()!.GetAllActiveHappenings().ConvertAll(happening => happening.Id);

        World.Current.Set<Clock>(new WrongClock(game.Clock, TimeSpan.FromDays(days)));
        // Server time must stay right while the machine's clock is off, so the gap between them
        // equals the error. Rounding swallows the moments between the two readings.
        Assert.Equal(days, Math.Round((Clock.Current.UtcNow - ServerTimeUtil.GetServerTime()).TotalDays));
        game.ComeBack(TimeSpan.FromMinutes(1));

        Assert.Equal(days, Math.Round((Clock.Current.UtcNow - ServerTimeUtil.GetServerTime()).TotalDays));
        Assert.Equal(running, QuintleHappeningsMethods.Get()!.GetAllActiveHappenings().Select(happening => happening.Id));
        game.ComeBack(TimeSpan.FromDays(10));
        // After ten days other happenings may be running, so only their number is compared.
        Assert.Equal(running.Count, QuintleHappeningsMethods.Get()!.GetAllActiveHappenings().Count);

        // The next start remembers the difference, should the service be away.
        game.KillAndRestart(isAlone: true);
        Assert.Equal(days, Math.Round((Clock.Current.UtcNow - ServerTimeUtil.GetServerTime()).TotalDays));
    }

    [Theory]
    [InlineData("custom data")]
    [InlineData("no content")]
    [InlineData("wrong content")]
    [InlineData("no tiers")]
    public void A_broken_happening_costs_only_itself_and_one_line(string fault)
    {
        using var game = StartWithEvents();
        // Only the wrong content case gives tiers of the wrong type; the others set them to null,
        // which counts just where the plan still points at this setting.
        game.Table.EditSetting("CollectionGolf", golf => golf["RewardTiers"] = fault == "wrong content" ? "many" : null);
        game.Table.EditContent("happenings.json", plans =>
        {
            // Turns the plan into a single happening of five days without repeats, so no later
            // round can take the place of the broken one.
            var plan = plans.Plan("collection").AsObject();
            (plan["repeat"], plan["start"], plan["duration"]) = ("Never", "2026-09-21T00:00:00Z", "5.00:00:00");
            plan.Remove("turns");
            plan["customJson"] = fault switch
            {
                "custom data" => "{ oops",
                "no content" => """{ "ApplicationSetting": "Nothing" }""",
                _ => """{ "ApplicationSetting": "CollectionGolf" }""",
            };
        });
        game.Restart();
        game.ComeBack(TimeSpan.FromHours(1));

        Assert.False(CollectionEventMethods.Get().HasActiveHappening());
        // Seven kinds less the collection leave 6. The one error must not be repeated by the later
        // return to the game.
        Assert.Equal(6, QuintleHappeningsMethods.Get()!.GetAllActiveHappenings().Count);
        Assert.Contains("'Collection'", Assert.Single(game.Errors));
    }

    [Fact]
    public void Progress_goes_a_week_after_its_happening_but_not_with_an_empty_list()
    {
        using var game = StartWithEvents();
        var journey = Trips.Active(QVEventType.Journey);
        Trips.GetCreateJourneysProgressUserState(journey, true).RoundsCompleted = 3;
        MiniGameEventMethods.Get().GetCreateMiniGamesProgressUserState(MiniGameEventMethods.Get().GetActiveHappening(), true)!.Level = 2;

        // An empty list must not be read as every happening being over, or all progress would go
        // at once.
        Trips.DeleteExpiredData([]);
        game.ComeBack(TimeSpan.FromDays(1));
        Assert.True(Trips.HasUserState(Data, journey));

        // The progress is still there 41 days after the start and gone after 49, while the mini
        // game's level stays untouched.
        game.ComeBack(TimeSpan.FromDays(40));
        Assert.True(Trips.HasUserState(Data, journey));
        game.ComeBack(TimeSpan.FromDays(8));
        Assert.False(Trips.HasUserState(Data, journey));
        Assert.Equal(2, MiniGameEventMethods.Get().GetCreateMiniGamesProgressUserState(MiniGameEventMethods.Get().GetActiveHappening(), true)!.Level);
    }

    /// <summary>
    /// The first two cases show that the unlock key lifts the level limit. Versions compare by
    /// number and not as text, so 1.10 is above 1.2.0, and a maximum of 1.2 already shuts out
    /// 1.2.0.
    /// </summary>
    [Theory]
    [InlineData("""{ "MinimumLevel": 13 }""", false)]
    [InlineData("""{ "MinimumLevel": 13, "RoadUnlockKey": "UnlockJourneys" }""", true)]
    [InlineData("""{ "MinimumVersion": "1.2" }""", true)]
    [InlineData("""{ "MinimumVersion": "1.10" }""", false)]
    [InlineData("""{ "MaximumVersion": "1.2" }""", false)]
    public void Level_and_version_decide_who_sees_a_happening(string limits, bool isSeen)
    {
        using var game = StartWithEvents();
        App.Current.Version = "1.2.0";
        // Feeds one happening in directly, past the plan. Replace puts the setting's name behind
        // every opening brace, so the limits must be a flat object with a single brace.
        Trips.TryInitialise([new()
        {
            Id = "trip",
            StartTimeUtc = Tuesday.Date,
            DurationOfHappening = TimeSpan.FromDays(1),
            CustomJson = limits.Replace("{", """{ "ApplicationSetting": "JourneyOcean","""),
        }]);

        Assert.Equal(isSeen, Trips.HasActiveHappening());
    }

    [Fact]
    public void Each_refresh_leaves_one_set_of_reminders_that_name_their_events()
    {
        using var game = StartWithEvents();
        var reminders = LocalNotificationController.Instance!.ScheduledNotifications;
        // Counted before the refresh, as reminders added on top of the old ones would raise the
        // number.
        var count = reminders.Count;
        QuintleHappeningsMethods.Get()!.RefreshAllHappeningsCaches();

        var theme = JourneysMatchEventMethods.GetTranslatedNameForTheme(Trips.GetEventContent<MapEventConfiguration>(Trips.GetAnnouncedHappenings()[0])!.Theme);
        Assert.Equal(count, reminders.Count);
        Assert.Contains(theme, Assert.Single(reminders, one => one.NotificationType == LocalNotificationType.JourneyStartingThemed).BodyText);
        Assert.Contains(reminders, one => one.BodyText.Contains("Endless Trail"));
        // The same text may come back on another day, but not twice on one.
        Assert.Distinct(reminders.Select(one => (one.FireTime.Date, one.BodyText)));
    }

    [Fact]
    public void Reminders_wait_on_the_screen_while_the_window_is_minimised()
    {
        using var game = StartWithEvents();
        game.Stage.Pause(true);
        // Goes hour by hour with steps after each jump, so the paused game gets its chance to show
        // reminders as they fall due.
        for (var hour = 0; hour < 11; hour++)
        {
            game.Table.Skip(TimeSpan.FromHours(1));
            game.Steps(30);
        }

        // Only the quoted name before the word ends is compared, which keeps the remaining time
        // out of it.
        Assert.Equal(["“Crown Cup”", "“Golf Days”"], Notices.Current.Shown.Select(notice => notice.Text.Split(" ends")[0]).Order());
        game.Stage.Pause(false);
        // Coming back to the window takes the notices down.
        Assert.Empty(Notices.Current.Shown);
    }

    /// <summary>Wrong by the span, and in a zone with summer time.</summary>
    private sealed class WrongClock(Clock right, TimeSpan off) : Clock
    {
        /// <summary>
        /// Elapsed time is passed on unchanged; only the date and the zone are wrong.
        /// </summary>
        public override double RealTime => right.RealTime;

        public override DateTime UtcNow => right.UtcNow + off;

        /// <summary>
        /// The lookup throws when the system does not know this zone.
        /// </summary>
        public override TimeZoneInfo Zone { get; } = TimeZoneInfo.FindSystemTimeZoneById("Pacific/Auckland");
    }
}
