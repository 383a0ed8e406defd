/// <summary>
/// Groups reminders so that a whole group can be cancelled together.
/// </summary>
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
