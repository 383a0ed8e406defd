public enum ScreenBlockerDynamicSide
{
    Top = 0,
    Right = 1,
    Bottom = 2,
    Left = 3,
}

/// <summary>One of the four unseen panels that take the pointer. Corners are fractions of the screen, from its lower left.</summary>
public sealed class ScreenBlockerDynamicItem : Clickable
{
    public required ScreenBlockerDynamicSide BlockerSide { get; init; }

    protected override bool IsTabStop => false;

    public void BlockOutside(Vector2 min, Vector2 max) => (Box.AnchorMin, Box.AnchorMax) = BlockerSide switch
    {
        ScreenBlockerDynamicSide.Top => (new Vector2(min.X, max.Y), new Vector2(max.X, 1)),
        ScreenBlockerDynamicSide.Right => (new Vector2(max.X, 0), Vector2.One),
        ScreenBlockerDynamicSide.Bottom => (new Vector2(min.X, 0), new Vector2(max.X, min.Y)),
        ScreenBlockerDynamicSide.Left => (Vector2.Zero, new Vector2(min.X, 1)),
        _ => throw new ArgumentOutOfRangeException(nameof(BlockerSide)),
    };

    public void BlockInside(Vector2 min, Vector2 max) => (Box.AnchorMin, Box.AnchorMax) = (min, max);
}
