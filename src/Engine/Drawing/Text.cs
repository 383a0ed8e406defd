using System.Numerics;
using SkiaSharp;

namespace Engine;

public enum Align
{
    Left,
    Centre,
    Right,
}

/// <summary>Words on the screen.</summary>
public sealed class Text : Drawable
{
    private readonly SKPaint paint = new() { IsAntialias = true };
    private string content = "";
    private Font font = new("Baloo2-SemiBold.ttf", 26);
    private SKColor colour = SKColors.Black;
    private Align align = Align.Centre;

    public Text() => TakesHits = false;

    public string Content { get => content; set => Set(ref content, value ?? ""); }

    public Font Font { get => font; set => Set(ref font, value); }

    public SKColor Colour { get => colour; set => Set(ref colour, value); }

    public Align Align { get => align; set => Set(ref align, value); }

    /// <summary>The size that the text takes on one line.</summary>
    public Vector2 Measure()
    {
        using var face = new SKFont(font.Face, font.Size);
        return new Vector2(face.MeasureText(content), font.Size);
    }

    protected internal override void Draw(SKCanvas canvas, SKRect rect, float opacity)
    {
        using var face = new SKFont(font.Face, font.Size) { Subpixel = true };
        paint.Color = colour.WithAlpha((byte)(colour.Alpha * Math.Clamp(opacity, 0, 1)));
        var (x, side) = align switch
        {
            Align.Left => (rect.Left, SKTextAlign.Left),
            Align.Right => (rect.Right, SKTextAlign.Right),
            _ => (rect.MidX, SKTextAlign.Center),
        };
        canvas.DrawText(content, x, rect.MidY + 0.3f * font.Size, side, face, paint);
    }
}
