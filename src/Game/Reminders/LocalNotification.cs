/// <summary>A reminder that is planned for when the player is away. It is saved with its members in this order.</summary>
public sealed class LocalNotification
{
    public LocalNotification()
    {
    }

    public LocalNotification(
        string id,
        LocalNotificationChannel channel,
        string titleText,
        string bodyText,
        DateTime fireTime,
        int priority,
        bool applyMaxLimit,
        LocalNotificationType notificationType)
    {
        ApplyMaxLimit = applyMaxLimit;
        Priority = priority;
        Channel = channel;
        Id = id;
        FireTime = fireTime;
        NotificationType = notificationType;
        TitleText = titleText;
        BodyText = bodyText;
    }

    /// <summary>Planned under the limit of what a day may bring.</summary>
    public bool ApplyMaxLimit { get; set; }

    public int Priority { get; set; }

    public LocalNotificationChannel Channel { get; set; }

    /// <summary>The machine's own number of it; empty while the player is here.</summary>
    public string Id { get; set; } = "";

    /// <summary>By the clock on the wall.</summary>
    public DateTime FireTime { get; set; }

    /// <summary>Only older saves tell it; newer ones have the type.</summary>
    public QVEventType EventType { get; set; }

    public LocalNotificationType NotificationType { get; set; }

    public string TitleText { get; set; } = "";

    public string BodyText { get; set; } = "";
}
