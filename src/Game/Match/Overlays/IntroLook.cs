using Engine;

namespace Game.Match.Overlays;

internal static class IntroLook
{
    [Template(OverlayNames.Folder + OverlayNames.MultiplayerIntro)]
    [Template(OverlayNames.Folder + OverlayNames.TutorialIntro)]
    [Template(OverlayNames.Folder + OverlayNames.GuessTheWordIntro)]
    [Template(OverlayNames.Folder + OverlayNames.EventIntro)]
    public static SceneObject Make() => new("Intro") { new IntroScreen() };

    [Template(OverlayNames.Folder + OverlayNames.DailyChallengeIntro)]
    public static SceneObject MakeDailyChallenge() => new("DailyChallengeIntro") { new DailyChallengeIntroScreen() };

    [Template(OverlayNames.Folder + OverlayNames.JourneyIntro)]
    public static SceneObject MakeJourney() => new("JourneyIntro") { new JourneysIntroScreen() };
}
