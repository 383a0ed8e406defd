/// <summary>One of the five days on the rewards tab.</summary>
public sealed class DailyRewardDayItem : SceneComponent
{
    public required int DayNumber { get; init; }

    public required DayCard Card { get; init; }

    /// <summary>A dark head and edge.</summary>
    public required SceneObject TodayState { get; init; }

    /// <param name="awardMode">Today's tick pops in.</param>
    public void Initialize(EventReward reward, bool completed, bool today, bool tomorrow, bool awardMode)
    {
        Card.Show(DayNumber, reward, completed, isPale: completed && !today);
        TodayState.Active = today && completed;
        if (today || tomorrow)
        {
            Card.Name.Key = today ? "daily_reward_today" : "daily_reward_tomorrow";
        }
        if (TodayState.Active)
        {
            Card.Name.Colour = SKColors.White;
        }
        if (TodayState.Active && awardMode)
        {
            Card.Tick.PopIn(Motion.Page);
        }
    }
}
