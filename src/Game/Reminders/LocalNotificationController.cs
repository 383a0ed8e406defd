using BrastelApi.Singleton;

/// <summary>
/// Reminds the player of the game while it is not in front. The game keeps its own list of what is planned; this machine
/// knows of it only while the player is away.
/// </summary>
public sealed class LocalNotificationController : Singleton<LocalNotificationController>
{
    private const int _maxNotificationsPerDay = 5;

    private bool isPlayerAway;

    /// <summary>What is planned, from the local save.</summary>
    public List<LocalNotification> ScheduledNotifications => SaveDataManager.Instance.ScheduledNotifications;

    /// <summary>Plans a reminder. When its day is full, it takes the place of a less important one or is dropped.</summary>
    public void ScheduleNotification(
        string title,
        string body,
        TimeSpan timeUntilFires,
        LocalNotificationChannel channel,
        int priority,
        bool applyMaxLimit,
        LocalNotificationType type)
    {
        PruneNotifications();
        if (string.IsNullOrEmpty(title) || string.IsNullOrEmpty(body) || timeUntilFires < TimeSpan.Zero)
        {
            return;
        }

        var fireTime = Clock.Current.LocalNow + timeUntilFires;
        if (applyMaxLimit && !MakeRoom(fireTime, title, priority))
        {
            return;
        }

        Log.Info($"[{GetType().Name}]: Creating notification - FiresAt: {fireTime}, Title: {title}, Body: {body}, Channel: {channel}");
        var planned = new LocalNotification("", channel, title, body, fireTime, priority, applyMaxLimit, type);
        ScheduledNotifications.Add(planned);
        if (isPlayerAway)
        {
            RegisterNotificationWithOS(planned);
        }
    }

    public void CancelNotificationsInChannel(LocalNotificationChannel channel) =>
        CancelAll(notification => notification.Channel == channel);

    /// <summary>Cancels also those of older saves, which name the kind of event instead.</summary>
    public void CancelNotificationsOfType(LocalNotificationType type)
    {
        CancelAll(notification => notification.NotificationType == type);
        var name = type is >= LocalNotificationType.JourneyEnding and <= LocalNotificationType.JourneyRoundUnlocks
            ? nameof(Global.QVEventType.Journey)
            : type.ToString();
        if (Enum.TryParse<Global.QVEventType>(name, out var eventType) && eventType != Global.QVEventType.None)
        {
            CancelAll(notification => notification.EventType == eventType);
        }
    }

    public void CancelNotification(LocalNotification notification)
    {
        Log.Info($"[{GetType().Name}]: Canceling notification - FiresAt: {notification.FireTime}, Title: {notification.TitleText},"
            + $" Body: {notification.BodyText}, Channel: {notification.Channel}");

        // One that is on the screen waits there until the player is back.
        if (notification.Id != "" && !(isPlayerAway && Notices.Current.Shown.Any(shown => shown.Id == notification.Id)))
        {
            ClearNotification(notification.Id);
        }

        ScheduledNotifications.Remove(notification);
    }

    /// <summary>Takes one reminder back from this machine.</summary>
    public void ClearNotification(string id) => Notices.Current.Withdraw(id);

    /// <summary>Takes all reminders back from this machine; what is planned stays planned.</summary>
    public void CancelAllNotifications() => Notices.Current.WithdrawAll();

    /// <summary>Drops what is past; true when there was any.</summary>
    public bool PruneNotifications()
    {
        var now = Clock.Current.LocalNow;
        return CancelAll(notification => notification.FireTime < now);
    }

    /// <summary>
    /// Whether nothing as important says nearly the same within five minutes. Less important ones make room.
    /// </summary>
    /// <param name="fireTime">By the service's clock.</param>
    public bool CanScheduleNotification(DateTime fireTime, int priority, LocalNotificationType type)
    {
        var ahead = ServerTimeUtil.GetServerTime() - Clock.Current.LocalNow;
        var types = NotificationUtil.CollidingWith(type);
        bool Collides(LocalNotification other) =>
            types.Contains(other.NotificationType) && (other.FireTime + ahead - fireTime).Duration() < TimeSpan.FromMinutes(5);

        if (ScheduledNotifications.Exists(other => Collides(other) && other.Priority >= priority))
        {
            return false;
        }

        CancelAll(Collides);
        return true;
    }

    public void PlayerLeavingApp()
    {
        CancelNotificationsInChannel(LocalNotificationChannel.ReturnReminder);
        PlanReturnReminder("return_reminder_one_title", "return_reminder_one_body_new", days: 3);
        PlanReturnReminder("return_reminder_two_title_new", "return_reminder_two_body_new", days: 7);
        ReturnGiftController.Instance.ScheduleReturnGift();
        PruneNotifications();

        // While the window is minimised, another game may take over the account: that is a second leave.
        ScheduledNotifications.FindAll(notification => notification.Id == "").ForEach(RegisterNotificationWithOS);
        isPlayerAway = true;
        Log.Info($"[{GetType().Name}]:  Scheduled notifications");
        Save();
    }

    public void PlayerReturningToApp()
    {
        isPlayerAway = false;
        CancelNotificationsInChannel(LocalNotificationChannel.ReturnReminder);
        Log.Info($"[{GetType().Name}]: Returning to app, cancel {ScheduledNotifications.Count} notifications");
        if (PruneNotifications())
        {
            Save();
        }

        CheckOpenedFromNotification();
        ClearDisplayedNotifications();
        foreach (var notification in ScheduledNotifications.Where(notification => notification.Id != ""))
        {
            ClearNotification(notification.Id);
            notification.Id = "";
        }
    }

    public void CheckOpenedFromNotification()
    {
        if (Notices.Current.TakeOpened() is { } opened)
        {
            AnalyticsInterface.Instance.OnOpenedFromNotification(opened.Channel);
        }
    }

    public void ClearDisplayedNotifications() => Notices.Current.WithdrawShown();

    protected override void Start() => PlayerReturningToApp();

    protected override void Paused(bool paused)
    {
        if (paused)
        {
            PlayerLeavingApp();
        }
        else
        {
            PlayerReturningToApp();
        }
    }

    private static void RegisterNotificationWithOS(LocalNotification notification)
    {
        // The wall's clock may be set forward or back on the way; what was promised is the time from now on.
        var clock = Clock.Current;
        var moment = clock.UtcNow + (notification.FireTime - clock.LocalNow);
        notification.Id = Notices.Current.Plan(
            notification.TitleText, notification.BodyText, moment, notification.Channel.ToString());
    }

    private bool MakeRoom(DateTime fireTime, string title, int priority)
    {
        var sameDay = ScheduledNotifications.FindAll(other => other.FireTime.Date == fireTime.Date);
        if (sameDay.Count < _maxNotificationsPerDay)
        {
            return true;
        }

        if (sameDay.MinBy(other => other.Priority) is { } least && least.Priority < priority)
        {
            Log.Info($"[{GetType().Name}]: Cancelling notification: {least.TitleText}, to schedule notification: {title},"
                + $" amount scheduled: {sameDay.Count}, max per day: {_maxNotificationsPerDay}");
            CancelNotification(least);
            return true;
        }

        Log.Info($"[{GetType().Name}]: Did not schedule notification: {title}, amount scheduled: {sameDay.Count},"
            + $" max per day: {_maxNotificationsPerDay}");
        return false;
    }

    private void PlanReturnReminder(string title, string body, int days) => ScheduleNotification(
        Texts.Get(title),
        Texts.Get(body),
        TimeSpan.FromDays(days),
        LocalNotificationChannel.ReturnReminder,
        NotificationUtil.NotificationPriority[LocalNotificationType.ReturnReminder],
        applyMaxLimit: true,
        LocalNotificationType.ReturnReminder);

    private bool CancelAll(Predicate<LocalNotification> which)
    {
        var leaving = ScheduledNotifications.FindAll(which);
        leaving.ForEach(CancelNotification);
        return leaving.Count > 0;
    }

    private void Save() => SaveDataManager.Instance.SaveScheduledLocalNotifications(ScheduledNotifications);
}
