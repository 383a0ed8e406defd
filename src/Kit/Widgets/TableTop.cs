namespace Game.Widgets;

/// <summary>
/// The mat on which tiles and prizes lie. It goes on over the whole window; where that ends with the canvas, its corners
/// are round.
/// </summary>
public sealed class TableTop : Drawable
{
    private const float EdgeHeight = 6;

    // A mat that is pushed up shows no lower end.
    private const float Below = 400;

    // Its corners become straight while the window grows by so much beyond the canvas.
    private const float Straightens = 96;

    private const float ShadowRoom = 40;

    private static readonly SKColor Sunk = SKColor.Parse("#14468C");

    /// <summary>Beside the canvas, from its upper left corner, on a table of 650.</summary>
    private static readonly (float X, float Y, float Radius, byte Alpha)[] Blossoms =
    [
        (-560, 296, 150, 19), (-230, 546, 92, 15), (-130, 176, 56, 13), (-760, 606, 90, 13),
        (1300, 276, 160, 19), (1010, 556, 100, 15), (890, 166, 52, 13), (1530, 586, 90, 13),
    ];

    private readonly SKPaint paint = new();
    private PictureFile? kept;
    private SKSize keptFor;
    private SKColor edge = MatchColours.MatEdge;
    private (SKColor Top, SKColor Bottom) ground = MatchColours.Day;

    public SKColor Edge { get => edge; set => Change(ref edge, value); }

    public (SKColor Top, SKColor Bottom) Ground { get => ground; set => Change(ref ground, value); }

    public Shadow? Shadow { get; init; }

    protected override bool IsFree => true;

    protected override SKRect Reach(SKRect rect) => Whole(rect);

    protected override void Draw(SKCanvas canvas, SKRect rect, float opacity)
    {
        var whole = Whole(rect);
        if (kept == null || keptFor != whole.Size)
        {
            keptFor = whole.Size;
            kept = new PictureFile(whole.Size, painter => Paint(painter, whole.Size, rect.Height, rect.Left - whole.Left));
        }

        DrawSharp(canvas, kept, whole, paint.In(SKColors.White, opacity));
    }

    private SKRect Whole(SKRect rect)
    {
        var beside = Math.Max(0, (Stage.View.Width - Stage.Width) / 2);
        var below = Below + Math.Max(0, (Stage.View.Height - Stage.Height) / 2);
        return new SKRect(rect.Left - beside, rect.Top - ShadowRoom, rect.Right + beside, rect.Bottom + below);
    }

    private void Paint(SKCanvas canvas, SKSize size, float height, float beside)
    {
        using var brush = new SKPaint { IsAntialias = true };
        var top = SKRect.Create(0, ShadowRoom, size.Width, size.Height);
        var radius = Radii.Mat * Math.Max(0, 1 - 2 * beside / Straightens);
        Shadow?.Draw(canvas, beside > Straightens ? SKRect.Inflate(top, ShadowRoom, 0) : top, radius, 1, brush);
        brush.Color = edge;
        canvas.DrawRoundRect(top, radius, radius, brush);
        top.Top += EdgeHeight;
        Fill.Down(ground.Top, ground.Bottom).Apply(brush, SKRect.Create(0, top.Top, size.Width, height - EdgeHeight));
        brush.IsDither = true;
        canvas.DrawRoundRect(top, radius, radius, brush);
        brush.Shader = null;
        foreach (var (x, y, blossom, alpha) in beside > Straightens ? Blossoms : [])
        {
            brush.Color = Sunk.WithAlpha(alpha);
            canvas.Save();
            canvas.Translate(beside + x, ShadowRoom + y);
            canvas.Scale(blossom / BlossomShape.Radius);
            canvas.DrawPath(BlossomShape.Whole, brush);
            canvas.Restore();
        }
    }

    private void Change<T>(ref T field, T value)
    {
        Set(ref field, value);
        kept = null;
    }
}
