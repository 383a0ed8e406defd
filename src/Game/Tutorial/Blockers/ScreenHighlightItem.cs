using Game.Social;

/// <summary>The golden frame round what the guide talks about.</summary>
public sealed class ScreenHighlightItem : SceneComponent
{
    private const float Air = 10;
    private const float Ring = 10;
    private const float UsualRadius = 30;

    private Vector2? size;
    private Box? shaped;
    private float side;
    private float air;

    public required ClipPlayer Clips { get; init; }
    public required TagToPositionAdjuster Adjuster { get; init; }

    /// <summary>The opening in the dim; its rings lie outside.</summary>
    public required SceneObject Window { get; init; }

    /// <summary>The golden and white rings, and how far out each lies.</summary>
    public required IReadOnlyList<(Panel Panel, float Outwards)> Rings { get; init; }

    /// <summary>Of the window's corners: it is cut along what it shows.</summary>
    public float Radius { get; private set; } = UsualRadius;

    public bool UseLargeDeactivationAnim { get; init; }

    public bool IsActive { get; private set; }

    // After the adjuster has moved it.
    protected override int Order => 1;

    public void ShowHighlight()
    {
        IsActive = Object.Active = true;
        Clips.Play("HighlightAppear");
    }

    /// <param name="outerSize">Without one, the frame holds the whole target.</param>
    public void ShowHighlightDynamic(string objectTagToFind, Vector2? outerSize = null, Vector2 offset = default)
    {
        size = outerSize;
        Adjuster.TriggerRepositionManual(objectTagToFind, offset);
        LateFrame();
        ShowHighlight();
    }

    public void HideHighlight()
    {
        if (IsActive)
        {
            Adjuster.LetGo();
            Clips.Play(UseLargeDeactivationAnim ? "HighlightDisappearBig" : "HighlightDisappear");
        }

        IsActive = false;
    }

    protected override void LateFrame()
    {
        if (Adjuster.Target is { } target && target != shaped)
        {
            shaped = target;
            CutAlong(target);
        }

        var inner = size - new Vector2(2 * Ring);
        if (inner == null && Adjuster.Target?.CanvasBounds() is var (min, max))
        {
            inner = max - min + new Vector2(2 * air, 2 * air + side);
        }

        if (inner is { } wanted)
        {
            var edge = new Vector2(Stage.Width, Stage.Height) / 2 - new Vector2(Ring + 2);
            var middle = Box.Position - new Vector2(0, side / 2);
            var from = Vector2.Max(middle - wanted / 2, -edge);
            var to = Vector2.Min(middle + wanted / 2, edge);
            (Window.Box.Size, Window.Box.Position) = (to - from, (from + to) / 2 - Box.Position);
        }
    }

    /// <summary>Follows the corners of the button or panel that fills the target, and makes room for a button's side.</summary>
    private void CutAlong(Box target)
    {
        var fills = target.Owner!.FindAll<Drawable>().Where(thing => Vector2.Distance(thing.Box.Size, target.Size) < Air);
        (var radius, side) = fills.Select(thing => thing switch
        {
            Button button => (button.Radius, button.Side),
            Panel panel => (panel.Radius, 0f),
            ProfileButton => (target.Width / 2, 0f),
            _ => default,
        }).FirstOrDefault(shape => shape.Item1 > 0);

        // The name begins right below a portrait, and would be cut.
        air = target.Owner!.Get<ProfileButton>() == null ? Air : 0;
        Radius = radius > 0 && size == null ? Math.Min(radius, Math.Min(target.Width, target.Height) / 2) + air : UsualRadius;
        foreach (var (panel, outwards) in Rings)
        {
            panel.Radius = Radius + outwards;
        }
    }
}
