using static TutorialTerms;

namespace Game.Tutorial;

/// <summary>The guide explains one thing on the screen, and waits until it is pressed or for a click anywhere.</summary>
internal class PointingHint(string term, string? tag, string awaited = TRIGGER_BLOCKER_CLICKED) : Lesson
{
    // The arrow's usual distance suits targets of half this height.
    private const float UsualReach = 61;

    public string? Tag => tag;

    /// <summary>Where the guide speaks; without a place an arrow points at the target.</summary>
    public NpcPosition? Bubble { get; init; }

    /// <summary>The target is still on its way when the hint is asked for.</summary>
    public bool TargetComesLater { get; init; }

    public virtual bool CanBegin => tag == null || TargetComesLater || (AsksForPress ? IsInReach(tag) : Find.Tag(tag) != null);

    protected virtual string Words => Texts.Get(term);

    private bool AsksForPress => awaited != TRIGGER_BLOCKER_CLICKED;

    public virtual IEnumerable<Wait?> Sequence() => Point(tag);

    protected IEnumerable<Wait?> Point(string? target)
    {
        Screen.IsAbovePopups = Guide.IsAbovePopups = PopupManager.IsPopupOpen;
        Screen.DimBackground();
        Screen.BlockEverything();
        yield return Seconds(TargetComesLater ? 1 : 0.5f);
        var box = target == null ? null : Find.Tag(target)?.Box;
        if (target != null && box == null)
        {
            Manager.SetFastForwardCurrentHint();
            yield break;
        }

        if (Bubble is { } place)
        {
            Guide.ShowNpcChat(place, Words, showTapContinue: !AsksForPress);
        }
        else if (box?.CanvasBounds() is var (min, max))
        {
            // The bubble goes where there is room for it.
            Guide.ShowArrowHint(Words, target!, useUpperArrow: max.Y > 200, Math.Max(0, (max.Y - min.Y) / 2 - UsualReach));
        }

        if (target != null)
        {
            Screen.HighlightArea(target);
        }

        yield return Seconds(0.25f);
        Shown();
        yield return AsksForPress ? UntilPressed(target!, awaited) : UntilClickAnywhere();
    }

    protected virtual void Shown()
    {
    }

    /// <summary>Nobody is asked to press what has gone or lies covered.</summary>
    protected Wait UntilPressed(string target, string report)
    {
        Manager.ClearAllConditionsAndSetRequirements(report);
        if (Find.Tag(target) != null)
        {
            Screen.SetBlockedArea(target);
        }

        return Wait.Until(() =>
        {
            if (!Manager.Step.IsMet && !IsInReach(target))
            {
                Manager.SetFastForwardCurrentHint();
            }

            return IsOver();
        });
    }

    protected override Wait Until(string id, string? meta = null)
    {
        Manager.ClearAllConditionsAndSetRequirements(id, meta);
        return Wait.Until(IsOver);
    }

    protected static bool IsOver() => Manager.Step.IsMet || Manager.FastForwardsCurrentHint;

    protected static bool IsInReach(string tag) =>
        Find.Tag(tag) is { Parent: { } around } target
        && Stage.Current.Input.Under(target.Box.CanvasMiddle).FirstOrDefault(hit => hit.Get<ScreenBlockerDynamicItem>() == null)
            ?.IsWithin(around) == true;
}
