namespace Game.Widgets;

public enum TileHold
{
    Rests,
    Hovered,
    Held,
}

/// <summary>A letter tile. Its box is the face; side and shadow reach below it.</summary>
public sealed class LetterTile : Widget
{
    private static readonly SKRect Lower = SKRect.Create(4, 0, 92, 94);
    private static readonly Shadow Near = new(22, 6, SKColor.Parse("#6B0C286E"));
    private static readonly Shadow Far = new(40, 12, SKColor.Parse("#5E0C286E"));

    private readonly SKPaint shade = new();
    private readonly Picture picture = new() { Fit = PictureFit.Stretch, TakesHits = false };
    private readonly Glide rise;
    private readonly Glide grip;
    private string letter = "";
    private int points;
    private TileStyle style = TileStyle.Classic;
    private bool hasShadow = true;
    private TileHold hold;

    public LetterTile()
    {
        rise = new Glide(this, _ => Lift());
        grip = new Glide(this, _ => Lift());
        Parts.Add(new SceneObject("Face", TileDrawing.Place()) { picture });
        Draw();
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

    protected override SKRect Reach(SKRect rect) =>
        hasShadow ? new(rect.Left - rect.Width / 2, rect.Top - rect.Height / 4, rect.Right + rect.Width / 2, rect.Bottom + rect.Height) : rect;

    protected override void Draw(SKCanvas canvas, SKRect rect, float opacity)
    {
        if (!hasShadow)
        {
            return;
        }

        canvas.Save();
        canvas.Translate(rect.MidX, rect.MidY - Parts.Box.Shift.Y);
        canvas.RotateDegrees(-Parts.Box.Angle);
        canvas.Scale(rect.Width / TileDrawing.Unit * Parts.Box.Scale.X);
        canvas.Translate(-TileDrawing.Unit / 2, -TileDrawing.Unit / 2);

        // The farther from the ground, the lower and softer; the two looks cross over.
        DrawShadow(canvas, Near, opacity * (1 - grip.Value));
        DrawShadow(canvas, Far, opacity * grip.Value);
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

    private void Lift()
    {
        Parts.Box.Shift = new Vector2(0, 6 * rise.Value + 8 * grip.Value);
        Parts.Box.Angle = -4 * grip.Value;
        Parts.Box.Scale = new Vector2(1 + 0.08f * grip.Value);
    }

    private void Change<T>(ref T field, T value)
    {
        Set(ref field, value);
        Draw();
    }

    private void Draw() => picture.File = new TileDrawing(style, letter, points > 0 ? $"{points}" : "").Picture;
}
