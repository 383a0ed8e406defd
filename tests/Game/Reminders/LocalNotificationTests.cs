/*
 * Tests which reminders the game keeps in its own list and when it hands them to the machine. Plan
 * puts entries into the controller's ScheduledNotifications; pausing the stage passes them on to
 * Notices.Current, and resuming takes them back. The tests compare these two lists while the clock
 * moves, the window is covered or the program restarts. Some counts include three reminders that
 * the game adds itself on leaving.
 */
using Engine;

namespace Game.Tests.Reminders;

public sealed class LocalNotificationTests : IDisposable
{
    /// <summary>
    /// xUnit builds a new instance of the class for each test, so no plans carry over from one test
    /// to the next.
    /// </summary>
    private readonly TestGame game = new();

    private static LocalNotificationController Reminders => LocalNotificationController.Instance!;

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_full_day_keeps_what_matters_more()
    {
        // Five reminders of priority 3 fill the day.
        for (var i = 1; i <= 5; i++)
        {
            Plan($"event {i}", 3);
        }

        // An equal priority doesn't push out a reminder that is already planned.
        Plan("one more", 3);
        Assert.DoesNotContain(Reminders.ScheduledNotifications, planned => planned.TitleText == "one more");
        // Priority 4 takes the place of one with priority 3, so the count stays at five.
        Plan("challenge", 4);
        Assert.Equal(5, Reminders.ScheduledNotifications.Count);
        Assert.Contains(Reminders.ScheduledNotifications, planned => planned.TitleText == "challenge");
        Plan("without a limit", 1, applyMaxLimit: false);
        Plan("another day", 1, hours: 30);
        Plan("", 5);
        // Five from the full day, one that ignores the limit and one 29 hours after the others,
        // which is surely another date. The one with an empty title is dropped in spite of its
        // priority 5.
        Assert.Equal(7, Reminders.ScheduledNotifications.Count);
    }

    [Fact]
    public void The_machine_knows_reminders_only_while_the_player_is_away()
    {
        Plan("soon", 3, hours: 1);
        Plan("later", 3, hours: 5);
        Assert.Empty(Notices.Current.Planned);

        // Leaving twice shows that the plans are neither doubled nor lost by a return.
        for (var i = 0; i < 2; i++)
        {
            game.Stage.Pause(true);
            // Titles shorter than six letters are those planned here; the game's own three are
            // longer and make up the rest of the five.
            Assert.Equal(["later", "soon"], Notices.Current.Planned.Select(notice => notice.Title).Where(title => title.Length < 6).Order());
            Assert.Equal(5, Notices.Current.Planned.Count);
            game.Stage.Pause(false);
            Assert.Empty(Notices.Current.Planned);
        }

        game.Stage.Pause(true);
        // After two hours "soon" is due, having been planned for one hour, while "later" has three
        // to go.
        game.Clock.Advance(2 * 3600);
        Notices.Current.Step();
        Assert.Equal("soon", Assert.Single(Notices.Current.Shown).Title);
        // Coming back clears what was shown and drops the reminder that has fired from the game's
        // list.
        game.Stage.Pause(false);
        Assert.Empty(Notices.Current.Shown);
        Assert.Equal("later", Assert.Single(Reminders.ScheduledNotifications).TitleText);
    }

    [Fact]
    public void Who_minimises_the_window_and_goes_on_elsewhere_is_reminded_once()
    {
        Plan("later", 3, hours: 5);
        game.Stage.Pause(true);
        // A stage that is already paused is now covered too, a second sign of leaving. One plan
        // and the game's own three make four; handing them over twice would give more.
        game.Stage.Cover(new SceneObject("Aside"));
        Assert.Equal(4, Notices.Current.Planned.Count);
    }

    [Fact]
    public void Plans_outlive_the_program()
    {
        Plan("later", 3, hours: 5);
        game.Stage.Pause(true);
        game.KillAndRestart();
        game.Clock.Advance(3600);
        _ = Reminders;
        game.Steps();
        var planned = Assert.Single(Reminders.ScheduledNotifications);
        // Planned five hours ahead, with one hour gone since, it must still fire four hours from
        // now: the saved time is a fixed moment, not a countdown begun anew.
        Assert.Equal(("later", "", game.Clock.UtcNow.AddHours(4).Hour), (planned.TitleText, planned.Id, planned.FireTime.Hour));
    }

    [Fact]
    public void Types_are_cancelled_together_with_their_older_saves()
    {
        Plan("blitz", 3, type: LocalNotificationType.Blitz);
        Plan("journey", 3, type: LocalNotificationType.JourneyEnding);
        Plan("reward", 3);
        // Added straight to the list, as a save from before the types would hold it: it has an
        // EventType but no NotificationType.
        Reminders.ScheduledNotifications.Add(new LocalNotification
        {
            EventType = Global.QVEventType.Journey,
            TitleText = "old journey",
            FireTime = game.Clock.LocalNow.AddHours(1),
        });

        // Removes the old entry, which knows only that it is about a journey, but leaves
        // "journey", whose own type is JourneyEnding.
        Reminders.CancelNotificationsOfType(LocalNotificationType.JourneyStartingThemed);
        Assert.Equal(["blitz", "journey", "reward"], Titles());
        Reminders.CancelNotificationsOfType(LocalNotificationType.Blitz);
        // None must not act as a wildcard: nothing but "blitz" is gone afterwards.
        Reminders.CancelNotificationsOfType(LocalNotificationType.None);
        Assert.Equal(["journey", "reward"], Titles());

        IEnumerable<string> Titles() => Reminders.ScheduledNotifications.Select(planned => planned.TitleText);
    }

    /// <summary>
    /// The default of one hour puts plans on the same day, which the test of the full day relies
    /// on.
    /// </summary>
    private static void Plan(
        string title, int priority, int hours = 1, bool applyMaxLimit = true, LocalNotificationType type = LocalNotificationType.DailyReward) =>
        Reminders.ScheduleNotification(
            title, "body", TimeSpan.FromHours(hours), LocalNotificationChannel.Events, priority, applyMaxLimit, type);
}
