/*
 * Puts the guide's bubbles, hand and arrow on the home scene. The blocker manager dims the
 * background and lights up one area, and the guide manager then points at that same area. Both
 * managers are fetched anew at each use, so no sample holds on to an old one.
 */
namespace Game.Tutorial;

internal static class GuideSamples
{
    private static ScreenBlockerManager Blockers => ScreenBlockerManager.getInstance();

    private static NpcGuideManager Guide => NpcGuideManager.getInstance();

    [Sample("GuideBubbles", Scene = SceneNames.Home)]
    public static void Bubbles()
    {
        Blockers.DimBackground();
        Blockers.SetSkipTutorialActive(true);
        Blockers.HighlightArea(TutorialTerms.TAG_AREA_HOME_START_BUTTON);
        Guide.ShowNpcChat(NpcPosition.MiddlePointingDown, "Something is new here. Let me show you round!", showTourTobiro: true);
        Guide.ShowNpcChat(NpcPosition.Middle, "Click the tiles to spell", showTapContinue: true, word: "BRAVEST");
        Guide.GuideHand.Appear(TutorialTerms.TAG_AREA_HOME_START_BUTTON);
    }

    /// <summary>
    /// Calls the handler of the skip button directly, so the button needn't be on the screen.
    /// </summary>
    [Sample("GuideSkip", Scene = SceneNames.Home)]
    public static void Skip() => Blockers.SkipTutorialClicked();

    [Sample("GuideArrow", Scene = SceneNames.Home)]
    public static void Arrow()
    {
        Blockers.DimBackground();
        Blockers.HighlightArea(TutorialTerms.TAG_AREA_SHOP_TAB);
        Guide.ShowArrowHint("Gems are waiting in the shop.", TutorialTerms.TAG_AREA_SHOP_TAB);
    }
}
