namespace Game.Rewards;

internal static class RewardReminders
{
    /// <summary>Plans a reminder with the priority of its type, unless its day has enough of them.</summary>
    public static void Remind(
        this LocalNotificationController reminders,
        string titleTerm,
        string bodyTerm,
        TimeSpan after,
        LocalNotificationChannel channel,
        LocalNotificationType type) =>
        reminders.ScheduleNotification(
            Texts.Get(titleTerm), Texts.Get(bodyTerm), after, channel,
            NotificationUtil.NotificationPriority[type], applyMaxLimit: true, type);
}
