/// <summary>What a player starts with.</summary>
[Awaits(Feature.Tutorial, "goes: it sets all tutorial flags as done")]
internal static class NewPlayer
{
    public static QvPrivateUserStateData MakeDocument()
    {
        var data = new QvPrivateUserStateData();
        SkipTutorial(data);
        return data;
    }

    /// <summary>
    /// Until there is a tutorial, everybody starts as if it were done: without these flags nothing is saved, and matches
    /// hide their tips, the meter and the way out. When the tutorial comes, this function goes.
    /// </summary>
    private static void SkipTutorial(QvPrivateUserStateData data)
    {
        data.CompletedGameTutorial = true;
        data.CompletedTobiroChallengeTutorial = true;
        data.CompletedCurrencyTutorial = true;
        data.CompletedMenuMatchTutorial = true;
        data.CompletedProgressionRoadTutorial = true;
        data.CompletedNotificationTutorial = true;
    }
}
