namespace Game.Match.Card;

/// <summary>The white sheet of the score card. Its tab reaches up around the header of the player whose card shows.</summary>
public sealed class CardSheet : Shape
{
    private const float Radius = 36;

    private float side;
    private bool hasMiddleTab;

    /// <summary>0 for the player's tab on the left, 1 for the opponent's on the right, and anything between.</summary>
    public float Side { get => side; set => Reshape(ref side, value); }

    /// <summary>Without an opponent there is one tab, in the middle.</summary>
    public bool HasMiddleTab { get => hasMiddleTab; set => Reshape(ref hasMiddleTab, value); }

    protected override SKPath MakeOutline(SKRect rect)
    {
        var (left, right) = hasMiddleTab ? (237f, 513f) : (92 + 318 * side, 340 + 318 * side);
        var (inner, outer) = hasMiddleTab ? (22f, 22f) : (22 * (1 - side), 22 * side);
        using var drawn = SKPath.ParseSvgPathData(FormattableString.Invariant(
            $"M{left} 54a30 30 0 0 1 30-30H{right - 30}a30 30 0 0 1 30 30V{148 - outer}a{outer} {outer} 0 0 0 {outer} {outer}")
            + "H690a36 36 0 0 1 36 36v448a36 36 0 0 1-36 36H60a36 36 0 0 1-36-36V184a36 36 0 0 1 36-36"
            + FormattableString.Invariant($"H{left - inner}a{inner} {inner} 0 0 0 {inner} {-inner}z"));
        using var placed = new SKPathBuilder();
        placed.AddPath(drawn, SKMatrix.CreateTranslation(rect.Left, rect.Top));
        return placed.Detach();
    }

    /// <summary>While the tab moves, only the large part throws a shadow: that one is quick to draw.</summary>
    protected override void DrawShadow(SKCanvas canvas, SKRect rect, Shadow below, float opacity, SKPaint paint)
    {
        if (side is 0 or 1 || hasMiddleTab)
        {
            base.DrawShadow(canvas, rect, below, opacity, paint);
        }
        else
        {
            below.Draw(canvas, SKRect.Create(rect.Left + 24, rect.Top + 148, 702, 520), Radius, opacity, paint);
        }
    }
}
