using SkiaSharp;

namespace Engine;

/// <summary>A ring, a part of one, or without a thickness a pie.</summary>
public sealed class Ring : Shape
{
    private float thickness;
    private float amount = 1;
    private float from = 90;

    /// <summary>Inwards from the rectangle; 0 reaches to the middle.</summary>
    public float Thickness { get => thickness; set => Reshape(ref thickness, value); }

    /// <summary>How much of the round is there, clockwise, 0 to 1.</summary>
    public float Amount { get => amount; set => Reshape(ref amount, Math.Clamp(value, 0, 1)); }

    /// <summary>Where it begins: 90 degrees is the top.</summary>
    public float From { get => from; set => Reshape(ref from, value); }

    protected override SKPath MakeOutline(SKRect rect)
    {
        using var path = new SKPathBuilder { FillType = SKPathFillType.EvenOdd };
        var hole = SKRect.Inflate(rect, -thickness, -thickness);
        if (amount >= 1)
        {
            path.AddOval(rect);
            if (thickness > 0)
            {
                path.AddOval(hole);
            }
        }
        else if (amount > 0)
        {
            path.ArcTo(rect, -from, amount * 360, true);
            if (thickness > 0)
            {
                path.ArcTo(hole, -from + amount * 360, -amount * 360, false);
            }
            else
            {
                path.LineTo(rect.MidX, rect.MidY);
            }

            path.Close();
        }

        return path.Detach();
    }
}
