namespace Game.Widgets;

public enum Direction
{
    Horizontal = 0,
    Vertical = 1,
}

/// <summary>Spreads its children evenly along one axis, from edge to edge.</summary>
public sealed class DivisibleLayoutGroup : SceneComponent
{
    private int count = -1;

    public Direction Direction { get; init; }

    /// <summary>Leaves one step free before the first child.</summary>
    public bool BufferStart { get; init; }

    /// <summary>Leaves one step free after the last child.</summary>
    public bool BufferEnd { get; init; }

    /// <summary>Begins at the right or upper edge.</summary>
    public bool Invert { get; init; }

    /// <summary>Places the children now.</summary>
    public void SetDirty()
    {
        count = Object.Children.Count;
        var steps = count - 1 + (BufferStart ? 1 : 0) + (BufferEnd ? 1 : 0);
        for (var i = 0; i < count; i++)
        {
            // A single child without a buffer lies at the first edge.
            var part = steps > 0 ? (i + (BufferStart ? 1f : 0)) / steps : 0;
            Object.Children[i].Box.HangAt(part, Direction, Invert);
        }
    }

    protected override void Enable() => SetDirty();

    protected override void LateFrame()
    {
        if (count != Object.Children.Count)
        {
            SetDirty();
        }
    }
}

/// <summary>Places each child at a fraction of its own length, as rewards along a bar.</summary>
public sealed class PercentageLayoutGroup : SceneComponent
{
    public Direction Direction { get; init; }

    public bool Invert { get; init; }

    /// <summary>One fraction for each child. The list is cut or filled up with 1 to their number.</summary>
    public void SetChildPercentages(List<float> percentages)
    {
        var children = Object.Children;
        if (children.Count == 0)
        {
            return;
        }

        percentages.RemoveRange(Math.Min(children.Count, percentages.Count), Math.Max(0, percentages.Count - children.Count));
        while (percentages.Count < children.Count)
        {
            percentages.Add(1);
        }

        for (var i = 0; i < children.Count; i++)
        {
            children[i].Box.HangAt(percentages[i], Direction, Invert);
        }
    }
}

internal static class Hanging
{
    /// <summary>Hangs a box at the first edge of its parent, a part of the parent's length away from it.</summary>
    public static void HangAt(this Box box, float part, Direction direction, bool invert)
    {
        var along = direction == Direction.Horizontal ? Vector2.UnitX : Vector2.UnitY;
        box.AnchorMin = box.AnchorMax = (invert ? along : Vector2.Zero) + (Vector2.One - along) / 2;
        box.Offset = along * box.Owner!.Parent!.Box.Size * (invert ? -part : part);
    }
}
