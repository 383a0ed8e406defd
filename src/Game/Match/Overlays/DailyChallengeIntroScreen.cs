/// <summary>Opens the daily challenge with the day of the streak.</summary>
public sealed class DailyChallengeIntroScreen : IntroScreen
{
    public required Text Streak { get; init; }

    protected override void Start()
    {
        Streak.Content = DailyChallengeController.GetInstance().GetStreakCountDisplay(offset: 1, frontLoad: true);
        base.Start();
    }
}
