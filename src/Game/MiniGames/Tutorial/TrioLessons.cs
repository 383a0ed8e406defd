/*
 * Holds the lessons of levels 0 to 3 as lists of steps, which TrioTutorialLook hands to the
 * tutorial's controller. Each list first switches the surrounding controls off and blocks input
 * for 0.8 seconds, then shows its text and waits for tiles or the continue button. Static members
 * are set from top to bottom, so All has to stay below the fields it is built from.
 */
namespace RuruVeze;

/// <summary>What the guide shows in the first four levels. The tiles are those of the level generator's lessons.</summary>
internal static class TrioLessons
{
    private const RuruVezeTutorialTextPosition Middle = RuruVezeTutorialTextPosition.Default;

    private static readonly RuruVezeTutorialStep Quiet =
        new ToggleUIElementsStep(CurrencyBarOn: false, MenuBtnOn: false, BoostersOn: false);
    /// <summary>
    /// Each list that starts with Quiet comes to this later, by itself or through Introduce;
    /// without it the list would end with those controls off.
    /// </summary>
    private static readonly RuruVezeTutorialStep Busy = new ToggleUIElementsStep(CurrencyBarOn: true, MenuBtnOn: true, BoostersOn: true);
    private static readonly RuruVezeTutorialStep TilesDrop = new BlockInputWithDelayStep(0.8f);
    private static readonly RuruVezeTutorialStep ThreeVanish = new WaitStep(0.9f);
    /// <summary>
    /// The first lesson makes one step for each entry, and each step allows all three, so three
    /// taps in any order complete it.
    /// </summary>
    private static readonly TutorialTileParameters[] Strawberries = [new(4, 1), new(3, 1), new(2, 1)];
    /// <summary>
    /// The order counts: the second lesson forces the entry at (2, 2) on layer 1 first, then takes
    /// the others in either order.
    /// </summary>
    private static readonly TutorialTileParameters[] Grapes = [new(2, 2, 1), new(0, 0, 1), new(4, 0, 1)];

    public static IReadOnlyList<RuruVezeTutorialLevelConfig> All { get; } =
    [
        new(0,
        [
            Quiet, TilesDrop,
            new ShowOverlayStep("trio_lesson_three"), new HighlightTilesStep(Strawberries, HighlightRack: true),
            .. Strawberries.Select(_ => new ForcedAnyTilesTapStep(Strawberries)),
            ThreeVanish,
            new ShowOverlayStep("trio_lesson_rack", Middle, ShowContinueBtn: true), new HighlightTilesStep([], HighlightRack: true),
            new ClickContinueStep(), new HideOverlaysStep(), Busy,
        ]),
        new(1,
        [
            Quiet, TilesDrop,
            new ShowOverlayStep("trio_lesson_covered", RuruVezeTutorialTextPosition.Bottom, DimBackground: false),
            new ForcedTileTapStep(Grapes[0], ShowHand: true), new ForcedAnyTilesTapStep(Grapes), new ForcedAnyTilesTapStep(Grapes),
            ThreeVanish, .. Introduce(BoosterType.Undo, "trio_lesson_undo"),
        ]),
        new(2,
        [
            Quiet, TilesDrop,
            new ShowOverlayStep("trio_lesson_stacks", RuruVezeTutorialTextPosition.Bottom, DimBackground: false, ShowContinueBtn: true),
            new ClickContinueStep(), new HideOverlaysStep(),
            .. Introduce(BoosterType.Shuffle, "trio_lesson_shuffle"),
        ]),
        new(3, [Quiet, TilesDrop, .. Introduce(BoosterType.Match, "trio_lesson_match")]),
    ];

    /// <summary>
    /// Busy comes first, so that the boosters are on before one is highlighted. HideOverlaysStep
    /// comes last, because it frees the screen that the continue button had to itself.
    /// </summary>
    private static RuruVezeTutorialStep[] Introduce(BoosterType booster, string term) =>
    [
        Busy,
        new ShowOverlayStep(term, Middle, DimBackground: false, ShowContinueBtn: true), new HighlightBoosterStep(booster),
        new ClickContinueStep(), new HideOverlaysStep(),
    ];
}
