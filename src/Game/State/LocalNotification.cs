/// <summary>A reminder that is planned for when the game is closed.</summary>
public sealed class LocalNotification
{
    public string Id { get; set; } = "";

    public string TitleText { get; set; } = "";

    public string BodyText { get; set; } = "";

    /// <summary>By the clock on the wall.</summary>
    public DateTime FireTime { get; set; }

    public int Priority { get; set; }

    public LocalNotificationChannel Channel { get; set; }

    public LocalNotificationType NotificationType { get; set; }

    /// <summary>Counts towards the most that a day may bring.</summary>
    public bool ApplyMaxLimit { get; set; }
}

public enum LocalNotificationChannel
{
    None = 0,
    Events = 1,
    DailyReward = 2,
    DailyGoal = 3,
    ReturnReminder = 4,
    PvpChest = 5,
    DailyChallenge = 6,
}

public enum LocalNotificationType
{
    None = 0,
    Highscore = 1,
    Showdown = 2,
    Blitz = 3,
    Totaliser = 4,
    Solo = 5,
    JourneyEnding = 6,
    JourneyStartingGeneric = 7,
    JourneyStartingThemed = 8,
    JourneyRoundUnlocks = 9,
    DailyReward = 10,
    DailyGoal = 11,
    ReturnReminder = 12,
    PvpChest = 13,
    DailyChallenge = 14,
    CollectionEventStarting = 15,
    CollectionEventEnding = 16,
}
