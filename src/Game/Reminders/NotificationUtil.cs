using static LocalNotificationType;

/// <summary>Which reminders matter more when a day has too many; a higher number wins.</summary>
public static class NotificationUtil
{
    public static IReadOnlyDictionary<LocalNotificationType, int> NotificationPriority { get; } =
        new Dictionary<LocalNotificationType, int>
        {
            [ReturnReminder] = 5,
            [DailyChallenge] = 4,
            [CollectionEventStarting] = 4,
            [CollectionEventEnding] = 4,
            [Highscore] = 3,
            [Showdown] = 3,
            [Blitz] = 3,
            [Totaliser] = 3,
            [Solo] = 3,
            [JourneyEnding] = 3,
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
        Highscore => [Highscore, Totaliser, JourneyEnding],
        Showdown => [Showdown, JourneyRoundUnlocks],
        Totaliser => [Totaliser, Highscore, JourneyEnding],
        JourneyEnding => [JourneyEnding, Highscore, Totaliser],
        JourneyRoundUnlocks => [JourneyRoundUnlocks, Showdown],
        _ => [type],
    };
}
