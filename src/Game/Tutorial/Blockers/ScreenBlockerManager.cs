/*
 * Steers the tutorial's overlay: which part of the screen takes the pointer, what is framed and
 * whether the rest is dark. These three are set and cleared apart from one another. SetBlockedArea
 * stores the area and the mode, LayBlockers places the four blockers by them, and LateFrame does
 * so again each frame until UnblockArea drops the area. Presses on a blocker and on the skip
 * button end up at TutorialManager.
 */
using BrastelApi.Singleton;
using Game.Tutorial;

/// <summary>Dims the screen, frames one thing on it and lets the pointer through only there. Things are named by their tags.</summary>
public sealed class ScreenBlockerManager : Singleton<ScreenBlockerManager>, ITakesEscape
{
    private TaggedArea? area;
    private bool blocksOutside;

    public required Layer Canvas { get; init; }
    public required IReadOnlyList<ScreenBlockerDynamicItem> Blockers { get; init; }
    public required ScreenHighlightItem Highlight { get; init; }
    public required ClipPlayer BackgroundDim { get; init; }
    public required Button SkipButton { get; init; }

    public bool IsAbovePopups { set => Canvas.Level = value ? Levels.GuideOnPopup : Levels.Guide; }

    public bool IsDimmed { get; private set; }

    /// <summary>
    /// Tells whether an area is set, even when its object is not found and the blockers are off.
    /// </summary>
    public bool IsBlocking => area != null;

    /// <summary>The one thing that can be pressed, while all else is blocked.</summary>
    public Box? OpenArea => blocksOutside ? area?.Box : null;

    public static ScreenBlockerManager getInstance() => Instance!;

    /// <summary>Blocks all but the tagged object, or that alone. Without such an object nothing stays blocked.</summary>
    public void SetBlockedArea(string objectTag, bool outside = true)
    {
        Log.Info($"<color=cyan>ScreenBlockerManager SetBlockedArea - {objectTag}</color>");
        (area, blocksOutside) = (new TaggedArea(objectTag), outside);
        if (area.Box == null)
        {
            Log.Error($"[ScreenBlockerManager]: Cannot find object '{objectTag}' to block");
        }

        LayBlockers();
    }

    /// <summary>
    /// Blocks the inside of the full-screen object that BlockerLook makes, so no opening is left.
    /// </summary>
    public void BlockEverything() => SetBlockedArea(TutorialTerms.TAG_AREA_FULLSCREEN, outside: false);

    public void UnblockArea()
    {
        Log.Info("<color=cyan>ScreenBlockerManager UnblockArea</color>");
        area = null;
        LayBlockers();
    }

    /// <summary>Frames the whole of the tagged object.</summary>
    public void HighlightArea(string adjusterTag) => Highlight.ShowHighlightDynamic(adjusterTag);

    public void HighlightArea(string adjusterTag, float width, float height, Vector2 offset = default) =>
        Highlight.ShowHighlightDynamic(adjusterTag, new Vector2(width, height), offset);

    public void ClearHighlight() => Highlight.HideHighlight();

    public void DimBackground() => SetDimmed(true, "BackgroundDimAppear");

    public void ClearBackgroundDim() => SetDimmed(false, "BackgroundDimDisappear");

    /// <summary>
    /// Can be called in any state: the dim and the frame play no clip when they are already gone.
    /// </summary>
    public void ClearBlockersDimmerAndHighlight()
    {
        UnblockArea();
        ClearBackgroundDim();
        ClearHighlight();
    }

    public void SetSkipTutorialActive(bool active) => SkipButton.Object.Active = active;

    public void SkipTutorialClicked()
    {
        var popups = PopupManager.Instance!;
        popups.ShowGenericYesNoPopup(
            Texts.Get("tutorial_skip_desc"),
            Texts.Get("tutorial_skip_question"),
            Texts.Get("tutorial_skip"),
            Texts.Get("match_keep_playing"),
            Skip,
            popups.DismissPopup);

        void Skip()
        {
            popups.DismissPopup();
            SetSkipTutorialActive(false);
            TutorialManager.Instance.ClickSkipTutorial();
        }
    }

    public void BlockerClicked()
    {
        // A press on blocked ground is reported as a condition of the current step, so that a
        // lesson can go on by it.
        TutorialManager.Instance.AddOrModifyCurrentStepConditions(TutorialTerms.TRIGGER_BLOCKER_CLICKED);
        AudioManager.instance?.PlaySound("UIClickForward");
    }

    /// <summary>Nobody leaves a lesson by what lies below it.</summary>
    bool ITakesEscape.Escaped() => IsBlocking;

    protected override void Wake()
    {
        SkipButton.Clicked += SkipTutorialClicked;
        foreach (var blocker in Blockers)
        {
            blocker.Clicked += BlockerClicked;
        }
    }

    protected override void LateFrame()
    {
        if (area != null)
        {
            // The target may move or go away while it is blocked, so its bounds are read anew.
            LayBlockers();
        }
    }

    /// <summary>
    /// Turns a point counted from the middle of the canvas into a fraction from its lower left: x
    /// at minus a quarter of the width gives 0.25. The clamp keeps a target that reaches beyond the
    /// canvas within 0 to 1.
    /// </summary>
    private static Vector2 Fraction(Vector2 point) =>
        Vector2.Clamp(point / new Vector2(Stage.Width, Stage.Height) + new Vector2(0.5f), Vector2.Zero, Vector2.One);

    private void SetDimmed(bool dimmed, string clip)
    {
        // A second call for the same state does nothing, so the clip does not start over.
        if (IsDimmed != dimmed)
        {
            IsDimmed = dimmed;
            // BlockerLook hides this object at first, and it must be on for a clip to be seen,
            // also for the one that takes the dim away.
            BackgroundDim.Object.Active = true;
            BackgroundDim.CrossFade(BackgroundDim.Find(clip)!, Motion.Dim);
        }
    }

    private void LayBlockers()
    {
        var bounds = area?.Box?.CanvasBounds();
        for (var i = 0; i < Blockers.Count; i++)
        {
            // Without an area or its object the blockers go off.
            Blockers[i].Object.Active = bounds != null;
            if (bounds is not var (min, max))
            {
                continue;
            }

            if (blocksOutside)
            {
                // Top and bottom span the target's width; left and right take the full height
                // beside it.
                Blockers[i].BlockOutside(Fraction(min), Fraction(max));
            }
            else
            {
                // All four get the same rectangle, the target's own.
                Blockers[i].BlockInside(Fraction(min), Fraction(max));
            }
        }
    }
}
