namespace Global;

/// <summary>The settings document "ScheduledNotificationSettings": hours before an event ends.</summary>
public sealed class ScheduledNotificationSettings
{
    public List<int> JourneysEndNotificationTimes { get; set; } = [];

    public List<int> CollectionEndNotificationTimes { get; set; } = [];
}
