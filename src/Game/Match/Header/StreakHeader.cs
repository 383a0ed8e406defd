namespace MatchMain;

/// <summary>The day of the player's streak, above a daily challenge.</summary>
public sealed class StreakHeader : SceneComponent
{
    /// <summary>Comes over from the challenge's opening.</summary>
    public required SceneObject Sun { get; init; }

    public required Text Day { get; init; }

    public required RoundMarks Rounds { get; init; }

    /// <summary>The day that this challenge adds to the streak.</summary>
    public void Show() => Day.Content = DailyChallengeController.GetInstance().GetStreakCountDisplay(offset: 1, frontLoad: true);
}
