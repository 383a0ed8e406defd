using static LocalNotificationType;

/// <summary>Which reminders matter more when a day has too many; a higher number wins.</summary>
public static class NotificationUtil
{
    private static readonly LocalNotificationType[] EndingEvents = [.. EventKinds.Listed.Select(kind => kind.EndReminder)];

    public static IReadOnlyDictionary<LocalNotificationType, int> NotificationPriority { get; } =
        new Dictionary<LocalNotificationType, int>(EndingEvents.Select(type => KeyValuePair.Create(type, 3)))
        {
            [ReturnReminder] = 5,
            [DailyChallenge] = 4,
            [CollectionEventStarting] = 4,
            [CollectionEventEnding] = 4,
            [Showdown] = 3,
            [Blitz] = 3,
            [Solo] = 3,
            [JourneyRoundUnlocks] = 3,
            [DailyReward] = 3,
            [DailyGoal] = 3,
            [PvpChest] = 3,
            [JourneyStartingThemed] = 2,
            [JourneyStartingGeneric] = 1,
        };

    /// <summary>The types that would say nearly the same at the same time.</summary>
    public static LocalNotificationType[] CollidingWith(LocalNotificationType type) => type switch
    {
        _ when EndingEvents.Contains(type) => EndingEvents,
        Showdown => [Showdown, JourneyRoundUnlocks],
        JourneyRoundUnlocks => [JourneyRoundUnlocks, Showdown],
        _ => [type],
    };
}
