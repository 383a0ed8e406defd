/*
 * Refreshes server data, copies user details to the clipboard, schedules or cancels local
 * notifications and switches the logging of HTTP bodies. Most services are reached through an
 * instance that may be null, and those options then skip the call. The User and Reminders
 * properties look their instance up on each read, so nothing is cached between options.
 */
using System.Text.Json.Nodes;
using Backend;
using BrastelApi;
using KOV.Quintle.Controllers;
using static LocalNotificationChannel;

namespace Game.Testers;

[Page(PageAttribute.Options)]
internal sealed class DataOptions : OptionGroup
{
    private static UserMethods? User => Brastel.Instance?.Get<UserMethods>();

    private static LocalNotificationController? Reminders => LocalNotificationController.Instance;

    [Category("Server And Data")]
    public void RefreshBackend() => MatchController.getInstance().RefreshBackend();

    public void RefreshJustForYou() => JustForYouController.GetInstance().UpdateJustForYou();

    /// <summary>
    /// The shared list is cleared in place and saved empty before the reports are built again from
    /// the current rooms. Without a backend the old reports stay, because the check comes first.
    /// </summary>
    public void RegenerateMatchReports()
    {
        if (QvBackend.getInstance() is { } rooms)
        {
            var reports = GameModel.getInstance().activeMatchReports;
            reports.Clear();
            SaveDataManager.Instance.SaveActiveMatches(reports);
            rooms.GetAllCurrentRooms().ForEach(room => MatchController.getInstance().GenerateMatchReport(room));
        }
    }

    /// <summary>
    /// With no user service or no token, the clipboard is still overwritten, with empty text.
    /// </summary>
    public void CopyPushTokenToClipboard() => Clipboard.Current.Text = User?.GetFirebaseToken() ?? "";

    public void CopyUserIDToClipboard() => Clipboard.Current.Text = $"{User?.GetUserId()}";

    public void CopyPersistentDataToClipboard()
    {
        if (Brastel.Instance?.Persistence is { } files)
        {
            // Each raw value goes through Redacted.Read and the whole object through Redacted.Json
            // before it reaches the clipboard. A new key in the store is included without any
            // change here.
            var all = files.Keys().Select(key => KeyValuePair.Create(key, Redacted.Read(files.GetRaw(key))));
            Clipboard.Current.Text = Redacted.Json(new JsonObject(all));
        }
    }

    [Category("Notifications")]
    public void RemoveAllScheduledNotifications()
    {
        foreach (var channel in new[] { LocalNotificationChannel.Events, DailyGoal, DailyReward, PvpChest, ReturnReminder })
        {
            Reminders?.CancelNotificationsInChannel(channel);
        }
    }

    public void SchedulePVPChestReminder() => RemindSoon(
        "daily_chest_notification_title_new_2", "daily_chest_notification_body_new_2", PvpChest, LocalNotificationType.PvpChest);

    public void ScheduleDailyRewardReminder() =>
        RemindSoon("daily_notification_title_new", "daily_notification_body", DailyReward, LocalNotificationType.DailyReward);

    public void LogScheduledNotifications() => Reminders?.ScheduledNotifications.ForEach(planned => Log.Warning(
        $"Notification scheduled: {planned.Id}, title: {planned.TitleText}, body: {planned.BodyText}, "
        + $"fireTime: {planned.FireTime}, priority: {planned.Priority}"));

    [Category("Logging")]
    public void EnableHttpBodies() => LogHttpBodies(true);

    public void DisableHttpBodies() => LogHttpBodies(false);

    /// <summary>
    /// Cancelling the channel first makes a second press replace the earlier reminder instead of
    /// adding one. It also removes whatever else was planned in that channel. The new reminder is
    /// due in two minutes, time enough to leave the game.
    /// </summary>
    private static void RemindSoon(string title, string body, LocalNotificationChannel channel, LocalNotificationType type)
    {
        Reminders?.CancelNotificationsInChannel(channel);
        Reminders?.Remind(title, body, TimeSpan.FromMinutes(2), channel, type);
    }

    private static void LogHttpBodies(bool isOn)
    {
        // Without a controller the assignment is skipped. The flag is set before CheckHttpLogging
        // is called, so that call meets the new value.
        DebuggerController.getInstance()?.EnableHttpLogging = isOn;
        DebuggerController.getInstance()?.CheckHttpLogging();
    }
}
