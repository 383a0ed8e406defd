/// <summary>Opens a journey's round with the score to reach.</summary>
public sealed class JourneysIntroScreen : IntroScreen
{
    public required Text RoundNumber { get; init; }

    public required Text TargetScore { get; init; }

    protected override void Start()
    {
        if (Configuration is MapEventConfiguration journey)
        {
            var round = journey.GetCurrentRoundNumber(Global.Model.getInstance().CurrentHappeningData);
            RoundNumber.Translate("solo_current_round", round + 1);
            TargetScore.Content = $"{journey.RoundConfigurations.ElementAtOrDefault(round)?.ScoreTarget}";
        }

        base.Start();
    }
}
