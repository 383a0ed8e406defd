/// <summary>Opens a journey's round with the score to reach.</summary>
public sealed class JourneysIntroScreen : IntroScreen
{
    public required Text RoundNumber { get; init; }

    public required Text TargetScore { get; init; }

    protected override void Start()
    {
        var match = GameModel.getInstance().InPlay;
        // The stored round counts from zero: 2 is shown as 3, and a missing report as 1.
        RoundNumber.Translate("solo_current_round", (match.Report?.JourneyRound ?? 0) + 1);
        TargetScore.Content = $"{match.JourneyRound?.ScoreTarget}";

        // Comes last because the base starts the clips.
        base.Start();
    }
}
