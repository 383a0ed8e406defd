/// <summary>The golden frame round what the guide talks about.</summary>
public sealed class ScreenHighlightItem : SceneComponent
{
    private const float Air = 10;
    private const float Ring = 10;

    private Vector2? size;

    public required ClipPlayer Clips { get; init; }
    public required TagToPositionAdjuster Adjuster { get; init; }

    /// <summary>The opening in the dim; its rings lie outside.</summary>
    public required SceneObject Window { get; init; }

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
        var inner = size - new Vector2(2 * Ring);
        if (inner == null && Adjuster.Target?.CanvasBounds() is var (min, max))
        {
            inner = max - min + new Vector2(2 * Air);
        }

        if (inner is { } wanted)
        {
            var edge = new Vector2(Stage.Width, Stage.Height) / 2 - new Vector2(Ring + 2);
            var from = Vector2.Max(Box.Position - wanted / 2, -edge);
            var to = Vector2.Min(Box.Position + wanted / 2, edge);
            (Window.Box.Size, Window.Box.Position) = (to - from, (from + to) / 2 - Box.Position);
        }
    }
}
