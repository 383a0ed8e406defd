namespace Game.Home;

/// <summary>The cards that need no service: the day's challenge, and matches against the bot that were left.</summary>
internal sealed class OwnCards : SceneComponent
{
    public required SceneObject Cards { get; init; }

    public required SceneObject DailyChallenge { get; init; }

    protected override void Wake()
    {
        ShowDailyChallenge();
        ProgressionManager.Instance.ExpUpdated += WhileAlive(ShowDailyChallenge);
        GameEvents.Current.DocumentsMerged += WhileAlive(ShowDailyChallenge);
        GameEvents.Current.SettingsChanged += WhileAlive(ShowDailyChallenge);
        foreach (var report in MatchController.getInstance().RunningMatches.Where(match => match.Opponent == OpponentType.Bot))
        {
            var card = BotMatchLook.Make(report);
            card.Get<MatchCard>()!.Clicked += () => MatchController.getInstance().Resume(report);
            Cards.Add(card);
        }
    }

    /// <summary>The settings may leave the challenge to the list of matches, which sorts it among them.</summary>
    private void ShowDailyChallenge() => DailyChallenge.Active = DailyChallengeController.IsUnlocked()
        && Model.getInstance().HomeViewLayout is not { IsVerticalMatchList: true, DailyChallengeInMatchList: true };
}
