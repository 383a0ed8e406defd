namespace Game.Home;

/// <summary>The cards that come from no list of the service: the day's challenge, left matches against the bot, anybody.</summary>
internal sealed class OwnCards : SceneComponent
{
    public required SceneObject Cards { get; init; }

    public required SceneObject DailyChallenge { get; init; }

    public required SceneObject RandomOpponent { get; init; }

    protected override void Wake()
    {
        ShowDailyChallenge();
        ProgressionManager.Instance.ExpUpdated += WhileAlive(ShowDailyChallenge);
        GameEvents.Current.DocumentsMerged += WhileAlive(ShowDailyChallenge);
        GameEvents.Current.SettingsChanged += WhileAlive(ShowDailyChallenge);
        ShowRandomOpponent();
        JustForYouController.GetInstance().OnJustForYouRefresh += WhileAlive(ShowRandomOpponent);
        Cards.Add(
            MatchController.getInstance().RunningMatches.Where(match => match.Opponent == OpponentType.Bot).Select(BotMatchLook.Make));
    }

    /// <summary>For one who has played people, until the suggestions take its place.</summary>
    private void ShowRandomOpponent() => RandomOpponent.Active =
        MatchController.IsUnlocked()
        && UserStateUtil.Data.TotalClassicGamesPlayed > 0
        && !JustForYouController.GetInstance().IsJFYEnabled();

    /// <summary>The settings may leave the challenge to the list of matches, which sorts it among them.</summary>
    private void ShowDailyChallenge() => DailyChallenge.Active = DailyChallengeController.IsUnlocked()
        && GameModel.getInstance().HomeViewLayout is not { IsVerticalMatchList: true, DailyChallengeInMatchList: true };
}
