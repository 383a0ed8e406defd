/*
 * Adds reminders to the list that SaveDataManager holds and removes them by channel, handing the
 * whole list back to be saved after each change. It keeps no copy of its own.
 */
using Base;

/// <summary>Plans reminders. They are remembered only: nothing shows them on a desktop yet.</summary>
public sealed class LocalNotificationController
{
    public static LocalNotificationController Instance => World.Current.Get<LocalNotificationController>();

    public List<LocalNotification> ScheduledNotifications => SaveDataManager.Instance.ScheduledNotifications;

    public void CancelNotificationsInChannel(LocalNotificationChannel channel)
    {
        // RemoveAll gives the number removed, so a channel without reminders causes no save.
        if (ScheduledNotifications.RemoveAll(notification => notification.Channel == channel) > 0)
        {
            SaveDataManager.Instance.SaveScheduledLocalNotifications(ScheduledNotifications);
        }
    }

    public void ScheduleNotification(LocalNotification notification)
    {
        // Ids aren't compared: a reminder scheduled twice is listed twice unless its channel is
        // cancelled in between.
        ScheduledNotifications.Add(notification);
        SaveDataManager.Instance.SaveScheduledLocalNotifications(ScheduledNotifications);
    }
}
