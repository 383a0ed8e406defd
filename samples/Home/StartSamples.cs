namespace Game.Home;

internal static class StartSamples
{
    /// <summary>Somebody who has left a match and the daily challenge.</summary>
    [Sample("StartWithMatches")]
    public static void Show()
    {
        var matches = MatchController.getInstance();
        matches.StartBotMatch();
        matches.StartDailyChallenge(StartLocation.HomeScreen);
        Stage.Current.Scenes.Load(SceneNames.Home);
    }
}
