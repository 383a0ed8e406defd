/// <summary>The day's challenge among the matches: in front until it is solved.</summary>
public sealed class DailyChallengeItem : SortableItem
{
    public DailyChallengeItem() => TileSortType = Kind;

    /// <summary>Shows streak and time, and plays, views or recovers.</summary>
    public required DailyChallengeButton Card { get; init; }

    private static SortType Kind =>
        DailyChallengeController.GetInstance().HasCompletedToday() ? SortType.completeDailyChallenge : SortType.incompleteDailyChallenge;

    public void UpdateDisplay()
    {
        TileSortType = Kind;
        if (Card.IsOn)
        {
            Card.UpdateDisplay();
        }
    }

    protected override void Wake() => DailyChallengeController.GetInstance().DailyChallengeDateUpdated += WhileAlive(UpdateDisplay);

    protected override void Enable() => UpdateDisplay();
}
