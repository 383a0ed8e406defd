/*
 * Names under which the intro and outro templates are registered: a look class joins Folder and a
 * name in its Template attribute, which is why these have to be constants.
 */
namespace Game.Match.Overlays;

/// <summary>The overlays' templates.</summary>
internal static class OverlayNames
{
    /// <summary>
    /// The slash at the end is needed, as the name is simply appended.
    /// </summary>
    public const string Folder = "Prefabs/MatchOverlays/";
    public const string MultiplayerIntro = "IntroScreenDiagonal";
    public const string TutorialIntro = "TutorialIntro";
    public const string GuessTheWordIntro = "GuessTheWordIntro";
    public const string EventIntro = "EventIntro";
    public const string JourneyIntro = "JourneysIntro";
    public const string DailyChallengeIntro = "DCIntro";
    public const string MultiplayerOutro = "NewOutroScreenMultiplayer";
    public const string LeaderboardOutro = "NewOutroScreenLeaderboard";
    public const string DailyChallengeOutro = "OutroScreenDailyChallenge";
    public const string SingleplayerOutro = "NewOutroScreenSingleplayer";
    public const string TrackedStatCompleted = "TrackedStatCompletedOverlay";
}
