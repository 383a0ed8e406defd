public enum ScreenBlockerDynamicSide
{
    Top = 0,
    Right = 1,
    Bottom = 2,
    Left = 3,
}

/// <summary>
/// One of the four unseen panels that take the pointer, also beside the canvas. Corners are fractions of the canvas, from
/// its lower left.
/// </summary>
public sealed class ScreenBlockerDynamicItem : Clickable
{
    private const float Begin = -4;
    private const float End = 5;

    public required ScreenBlockerDynamicSide BlockerSide { get; init; }

    protected override bool IsTabStop => false;

    protected override bool IsGround => true;

    public void BlockOutside(Vector2 min, Vector2 max) => (Box.AnchorMin, Box.AnchorMax) = BlockerSide switch
    {
        ScreenBlockerDynamicSide.Top => (new Vector2(min.X, max.Y), new Vector2(max.X, End)),
        ScreenBlockerDynamicSide.Right => (new Vector2(max.X, Begin), new Vector2(End)),
        ScreenBlockerDynamicSide.Bottom => (new Vector2(min.X, Begin), new Vector2(max.X, min.Y)),
        ScreenBlockerDynamicSide.Left => (new Vector2(Begin), new Vector2(min.X, End)),
        _ => throw new ArgumentOutOfRangeException(nameof(BlockerSide)),
    };

    public void BlockInside(Vector2 min, Vector2 max) => (Box.AnchorMin, Box.AnchorMax) = (min, max);
}
