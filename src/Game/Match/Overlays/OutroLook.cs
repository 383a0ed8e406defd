using Engine;

namespace Game.Match.Overlays;

internal static class OutroLook
{
    [Template(OverlayNames.Folder + OverlayNames.MultiplayerOutro)]
    public static SceneObject Make() => new("Outro") { new NewOutroScreenMultiplayer() };

    [Template(OverlayNames.Folder + OverlayNames.SingleplayerOutro)]
    public static SceneObject MakeSingleplayer() => new("Outro") { new NewOutroScreenSingleplayer() };

    [Template(OverlayNames.Folder + OverlayNames.LeaderboardOutro)]
    public static SceneObject MakeLeaderboard() => new("Outro") { new NewOutroScreenLeaderboards() };

    [Template(OverlayNames.Folder + OverlayNames.DailyChallengeOutro)]
    public static SceneObject MakeDailyChallenge() => new("Outro") { new NewOutroScreenDailyChallenge() };
}
