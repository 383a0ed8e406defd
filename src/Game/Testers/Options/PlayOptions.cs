/*
 * Sets the matchmaking rating, ends or starts games, and moves the journeys progress for testing.
 * The rating is not stored as such: it is the average of recent scores, so it is set by replacing
 * those scores and read back through the MatchController.
 */
namespace Game.Testers;

[Page(PageAttribute.Progression)]
internal sealed class PlayOptions : OptionGroup
{
    private const int RecentScores = 5;

    private static MatchScreen? Match => MatchScreen.getInstance();

    [Category("Matchmaking"), NumberRange(0, 1000, step: 10)]
    public int MatchmakingRating { get; set; }

    public void GetMatchmakingRating()
    {
        MatchmakingRating = MatchController.getInstance().GetRecentAverageScore(log: true);
        // The value was changed by an option and not by its own row, so the row has to be told.
        DebugOptions.Current.OnPropertyChanged(nameof(MatchmakingRating));
    }

    public void SetMatchmakingRating()
    {
        // Five equal scores average to the chosen rating. The call after this reads the result
        // back, so the row shows what the game now works out.
        WriteToDisk(data => data.RecentPvPScores = [.. Enumerable.Repeat(MatchmakingRating, RecentScores)]);
        GetMatchmakingRating();
    }

    [Category("Guess The Word")]
    public void StartGuessTheWord() => Watch(GameShell.getInstance().PlayGuessTheWord);

    [Category("Gameplay")]
    public void AutoWinGame() => Watch(() => Match?.AutoWinEventMatch());

    public void AutoLoseGame() => Watch(() => Match?.AutoLoseEventMatch());

    [NumberRange(0, 30)]
    public int JourneysLevel { get; set; }

    public void SetJourneyLevel()
    {
        var journeys = JourneysMatchEventMethods.Get();
        foreach (var happening in journeys.GetActiveHappenings())
        {
            var rounds = journeys.GetEventContent<MapEventConfiguration>(happening)?.RoundConfigurations.Count ?? 0;
            // The last round stays unplayed: level 5 on a map of 4 rounds gives rounds 0, 1 and 2.
            // A map without rounds would give -1, which Max turns into an empty list.
            var won = Enumerable.Range(0, Math.Max(0, Math.Min(JourneysLevel, rounds - 1))).ToList();
            var progress = journeys.GetCreateJourneysProgressUserState(happening, writeMissingToServer: false);
            (progress.RoundsCompleted, progress.WasLastRoundCompleted, progress.SeenTooltip) = (won.Count, true, true);
            progress.EventRoundsPlayed = won;
            // Opponents and scores are keyed by the same round numbers as the played rounds, so
            // each won round has both. Change the three together.
            progress.EventOpponents = won.ToDictionary(round => round, _ => "Tobiro");
            progress.RoundScores = won.ToDictionary(round => round, _ => new List<int> { 50, 0 });
            Write();
        }
    }

    public void ResetAllJourneyPopupsShowTimes() =>
        Write(data => data.JourneysProgressUserStates.Values.ToList().ForEach(progress => progress.LastPopupPushTime = 0));

    public void StartProgressionMigrationTour() => Watch(() => HomeScreen.getInstance()?.ActivateProgressionMigration());

    [Category("Tutorial")]
    public void SkipTutorial() => TutorialManager.Instance.ClickSkipTutorial();
}
