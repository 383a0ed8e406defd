using Engine;
using Game.Look;
using SkiaSharp;

namespace Game.Widgets;

public enum TileHold
{
    Rests,
    Hovered,
    Held,
}

/// <summary>A letter tile. Its box is the face; side and shadow reach below it.</summary>
public sealed class LetterTile : Drawable
{
    private static readonly SKRect Lower = SKRect.Create(4, 0, 92, 94);
    private static readonly Shadow Near = new(22, 6, SKColor.Parse("#6B0C286E"));
    private static readonly Shadow Far = new(40, 12, SKColor.Parse("#5E0C286E"));

    private readonly SKPaint fade = new();
    private readonly SKPaint shade = new();
    private readonly Glide rise;
    private readonly Glide grip;
    private string letter = "";
    private int points;
    private TileStyle style = TileStyle.Classic;
    private bool hasShadow = true;
    private TileHold hold;
    private TileDrawing? drawing;

    public LetterTile()
    {
        rise = new Glide(this);
        grip = new Glide(this);
    }

    /// <summary>In capitals; empty for a wildcard that has none yet.</summary>
    public string Letter { get => letter; set => Change(ref letter, value ?? ""); }

    /// <summary>Nothing is shown below 1.</summary>
    public int Points { get => points; set => Change(ref points, value); }

    public TileStyle Style { get => style; set => Change(ref style, value); }

    /// <summary>Tiles that lie on the score card have none.</summary>
    public bool HasShadow { get => hasShadow; set => Set(ref hasShadow, value); }

    /// <summary>Lifts the tile towards the hand, whatever place, turn and scale its box has.</summary>
    public TileHold Hold
    {
        get => hold;
        set
        {
            hold = value;
            rise.To(value == TileHold.Hovered ? 1 : 0, Motion.Hover, Ease.OutQuad);
            grip.To(value == TileHold.Held ? 1 : 0, Motion.Hover, Ease.OutQuad);
        }
    }

    protected override void Draw(SKCanvas canvas, SKRect rect, float opacity)
    {
        drawing ??= new TileDrawing(style, letter, points > 0 ? $"{points}" : "");
        fade.Color = SKColors.White.WithAlpha((byte)(255 * Math.Clamp(opacity, 0, 1) + 0.5f));
        canvas.Save();
        canvas.Translate(rect.MidX, rect.MidY - 6 * rise.Value - 8 * grip.Value);
        canvas.RotateDegrees(4 * grip.Value);
        canvas.Scale(rect.Width / TileDrawing.Unit * (1 + 0.08f * grip.Value));
        canvas.Translate(-TileDrawing.Unit / 2, -TileDrawing.Unit / 2);
        if (hasShadow)
        {
            // The farther from the ground, the lower and softer; the two looks cross over.
            DrawShadow(canvas, Near, opacity * (1 - grip.Value));
            DrawShadow(canvas, Far, opacity * grip.Value);
        }

        DrawSharp(canvas, drawing.Picture, TileDrawing.Covered, fade);
        canvas.Restore();
    }

    protected override bool Covers(SKRect rect, SKPoint point) =>
        SKRect.Create(rect.Left, rect.Top, rect.Width, rect.Height * 1.105f).Contains(point);

    private void DrawShadow(SKCanvas canvas, Shadow shadow, float opacity)
    {
        if (opacity > 0)
        {
            shadow.Draw(canvas, Lower, 22, opacity, shade);
        }
    }

    private void Change<T>(ref T field, T value)
    {
        Set(ref field, value);
        drawing = null;
    }
}
