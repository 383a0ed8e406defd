/*
 * Lets eight days pass at the home screen and compares gifts, toasts and event cards with the
 * game's own data on each of them. Leave moves the clock in short stretches, and ReadToasts and
 * ReadEvents look at the result before the next day begins. At the end the stage is paused, and
 * the reminders known to the machine are compared with those the game has planned.
 */
using Base;
using Engine;
using Game.Widgets;
using Global;

namespace Journeys;

/// <summary>
/// A window that stays in front for a week has each day's gift, the events of the day and their toasts. Minimised, it
/// keeps the machine's reminders up to date.
/// </summary>
public sealed class AWeekInFront : Journey
{
    public override void Play(Table table)
    {
        table.AnnouncesEvents = true;
        var robin = table.Join(prepared: new Prepared { Level = 12, GetsDailyReward = true });
        robin.Until("the events are there", () => QuintleHappeningsMethods.Get()!.Initialised);
        robin.Wait(2);
        for (var day = 0; day < 8; day++)
        {
            robin.EscapeUntil("home is free", () => robin.Sees("Play") is { } play && robin.IsOpen(play));
            // The streak counts from 0, so the first gift goes with 0 and the eighth with 7.
            robin.Expect($"gift {day + 1} has come", UserStateUtil.Data.DailyRewardStreak == day);
            ReadToasts(robin);
            ReadEvents(robin);
            Leave(robin, hours: 24);
        }

        robin.Stage.Pause(true);
        Leave(robin, hours: 37);
        // Reminders whose time has passed during the 37 hours are left out, as the machine's list
        // holds what is still to come.
        var planned = LocalNotificationController.Instance!.ScheduledNotifications.Where(one => one.FireTime > Clock.Current.LocalNow);
        robin.Expect(
            "the machine knows all reminders",
            planned.Select(one => one.Id).Order().SequenceEqual(Notices.Current.Planned.Select(notice => notice.Id).Order()));
    }

    private static void Leave(Player robin, int hours)
    {
        // After each stretch of at most six hours the game gets two seconds to react. 24 hours
        // make four stretches, 37 make six and a last one of one hour.
        for (var left = hours; left > 0; left -= 6)
        {
            robin.Table.Skip(TimeSpan.FromHours(Math.Min(left, 6)));
            robin.Wait(2);
        }
    }

    private static void ReadToasts(Player robin)
    {
        var toasts = ToastsContainer.Instance!.GetAllToasts().Where(toast => toast is not DailyTasksToastController).ToList();
        // Both lists of ids are sorted, so their order doesn't matter, but a second toast for the
        // same event would be noticed.
        robin.Expect(
            "there is a toast for each event without a card, and for each journey",
            toasts.Select(toast => toast.SourceId).Order().SequenceEqual(
                QuintleHappeningsMethods.Get()!.GetAllActiveHappenings()
                    .Where(happening => happening.Type is not ("highscore" or "totaliser")).Select(happening => happening.Id).Order()));
        robin.Expect("they tell the time that is left", toasts.TrueForAll(toast =>
            toast.Parts.TimerText!.Content == ShortTime.Of(toast.EndDateTime - ServerTimeUtil.GetServerTime())));
    }

    private static void ReadEvents(Player robin)
    {
        robin.Tap(TutorialTerms.TAG_AREA_EVENTS_TAB);
        // Cards without a timer or with no time left are passed over. The kinds are sorted before
        // comparing, so the expected list has to keep the order of the enum's values.
        robin.Until("both cups and both journeys are on", () => robin.Stage.Root.FindAll<EventCard>()
            .Where(card => card.Timer?.Countdown.Left > TimeSpan.Zero)
            .Select(card => EventUtil.GetEventType(card.EventConfig)).Order()
            .SequenceEqual([QVEventType.Highscore, QVEventType.Totaliser, QVEventType.Journey, QVEventType.Journey]));
        robin.Tap("areaHomeTab");
    }
}
