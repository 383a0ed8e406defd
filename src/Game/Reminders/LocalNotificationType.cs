/// <summary>What a reminder is about.</summary>
public enum LocalNotificationType
{
    None = 0,
    Highscore = 1,
    Showdown = 2,
    Blitz = 3,
    Totaliser = 4,
    Solo = 5,
    /// <summary>
    /// The four Journey members have to stay next to each other: CancelNotificationsOfType tests
    /// the range from JourneyEnding to JourneyRoundUnlocks.
    /// </summary>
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
