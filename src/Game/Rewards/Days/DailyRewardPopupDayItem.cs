/// <summary>One of the five days in the popup of the daily reward.</summary>
public sealed class DailyRewardPopupDayItem : SceneComponent
{
    /// <summary>
    /// Seconds before today's state fades in, hops and sounds, so that all three start together.
    /// </summary>
    private const float PopSoundDelay = 0.55f;
    private const float RaiseWait = 0.2f;
    private const float RestAfter = 0.4f;

    /// <summary>
    /// DoubleRewardUI doubles this in place, so each call builds on the last: 5 becomes 10, then
    /// 20.
    /// </summary>
    private int amount;
    private bool isToday;

    public required DayCard Card { get; init; }

    public required SceneObject TodayState { get; init; }

    public required SceneObject DoubleRewardState { get; init; }

    public required ClipPlayer Hop { get; init; }

    public required CurrencyBurstAnimator Burst { get; init; }

    public void Initialise(int day, EventReward reward, bool today, bool completed)
    {
        (amount, isToday) = (reward.Amount, today);
        // Card.Show writes the bare number into Amount, so the line with the "×" has to follow it.
        Card.Show(day, reward, completed, isPale: completed);
        Card.Amount.Content = $"×{amount}";
        TodayState.Active = DoubleRewardState.Active = false;
    }

    public void ActivateTodayState()
    {
        // Needs Initialise first; on the other days the call does nothing.
        if (isToday)
        {
            TodayState.Active = true;
            // The fade waits 0.55 s, and without this the state would stand there fully visible
            // until then.
            TodayState.Opacity = 0;
            TodayState.FadeTo(1, Motion.Petal).Delay(PopSoundDelay);
            After(PopSoundDelay, () =>
            {
                Hop.Play();
                AudioManager.instance?.PlaySound("DailyRewardComplete");
            });
        }
    }

    public void HideDayText() => Card.Name.Object.Active = false;

    public void DoubleRewardUI()
    {
        DoubleRewardState.Active = true;
        Card.Amount.Content = $"×{amount *= 2}";
        AudioManager.instance?.PlaySound("DailyRewardComplete");
    }

    /// <summary>The prize flies to its balance, where that is on the screen.</summary>
    public void AwardGemsSequence(EventReward reward, Action arrived, Action finished) => Run(Award(reward, arrived, finished));

    /// <summary>
    /// Raises the balance, waits 0.2 s, lets the burst fly and waits for its longest time plus a
    /// rest: 1.0 + 0.4 s with the default settings. A currency without a place in the bar skips all
    /// of this and ends at once.
    /// </summary>
    private IEnumerable<Wait?> Award(EventReward reward, Action arrived, Action finished)
    {
        if (TopCurrencyBar.Instance != null && RewardUtil.IsRewardTopBarCurrency(reward.Currency))
        {
            RaisedTargets.Current.RaiseFor(reward.Currency);
            yield return Wait.Seconds(RaiseWait);
            Burst.AnimateCurrency(reward, Card.Prize.Object, arrived);
            yield return Wait.Seconds(Burst.TotalDuration + RestAfter);
        }
        // The first landing may never come, so arrived is called here as well. After a normal
        // flight it has then run twice, and what is handed in must bear that.
        arrived();
        finished();
    }
}
