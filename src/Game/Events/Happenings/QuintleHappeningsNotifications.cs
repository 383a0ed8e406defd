/*
 * Turns the settings document into local notifications for one kind of event.
 * ScheduleLocalNotifications picks the groups that belong to the kind, cancels what was scheduled
 * under their types, and then schedules start reminders for announced happenings and end reminders
 * for active and announced ones. The kind supplies the texts, and the wait is worked out from the
 * service's clock.
 */
using BrastelApi.Happenings;

/// <summary>Reminds the player of events that are about to start or to end.</summary>
public static class QuintleHappeningsNotifications
{
    /// <summary>Replaces all reminders of one kind of event.</summary>
    public static void ScheduleLocalNotifications(EventMethodsBase kind)
    {
        // One group per type is kept, since a second one would make the join below yield each
        // happening twice.
        var groups = ClientProperties.Get("Happening_LocalNotifications", new HappeningsNotifications()).Groups
            .Where(group => kind.EventTypeIds.Contains(group.GameSpecificType))
            .DistinctBy(group => group.GameSpecificType)
            .ToList();
        // All cancelling is done before any scheduling; in one shared loop, a group could cancel
        // reminders just made for another with the same notification type. Groups that are
        // switched off are cancelled too.
        foreach (var group in groups)
        {
            LocalNotificationController.Instance?.CancelNotificationsOfType(group.StartType);
            LocalNotificationController.Instance?.CancelNotificationsOfType(group.EndType);
        }

        // The count starts at 0, so a MaxUpcoming of 5 lets through the happenings numbered 0 to
        // 4.
        var upcoming = WithGroups(kind.GetAnnouncedHappenings()).TakeWhile((one, count) => count < one.Group.MaxUpcoming);
        foreach (var (happening, group) in upcoming)
        {
            foreach (var notification in group.StartNotifications)
            {
                var (title, body) = kind.GetTranslatedNotificationTexts(happening, notification);
                ScheduleStartNotification(happening, title, body, notification.OffsetBeforeInHours, group.StartType);
            }
        }

        // MaxUpcoming does not apply to end reminders.
        foreach (var (happening, group) in WithGroups([.. kind.GetActiveHappenings(), .. kind.GetAnnouncedHappenings()]))
        {
            foreach (var notification in group.EndNotifications)
            {
                var (title, body) = kind.GetTranslatedNotificationTexts(happening, notification);
                ScheduleEndNotification(happening, title, body, notification.OffsetBeforeInHours, group.EndType);
            }
        }

        // Keeps the order of the happenings and drops those whose type has no enabled group.
        IEnumerable<(HappeningData, HappeningsNotifications.NotificationGroup Group)> WithGroups(IReadOnlyList<HappeningData> happenings) =>
            from happening in happenings
            join entry in groups on happening.Type equals entry.GameSpecificType
            where entry.Enabled
            select (happening, entry);
    }

    /// <summary>
    /// A happening that starts in 10 hours, with an offset of 2, is told in 8 hours.
    /// </summary>
    public static void ScheduleStartNotification(
        HappeningData happening, string title, string body, float offsetInHours, LocalNotificationType type) =>
        Schedule(title, body, HappeningsTimeUtil.TimeUntilStarts(happening) - TimeSpan.FromHours(offsetInHours), type);

    public static void ScheduleEndNotification(
        HappeningData happening, string title, string body, float offsetInHours, LocalNotificationType type) =>
        Schedule(title, body, HappeningsTimeUtil.TimeUntilEnds(happening) - TimeSpan.FromHours(offsetInHours), type);

    /// <summary>
    /// Does nothing without a controller; a type missing from the priority table gets the default
    /// priority.
    /// </summary>
    private static void Schedule(string title, string body, TimeSpan wait, LocalNotificationType type) =>
        LocalNotificationController.Instance?.ScheduleNotification(
            title, body, wait, LocalNotificationChannel.Events, NotificationUtil.NotificationPriority.GetValueOrDefault(type), true, type);
}
