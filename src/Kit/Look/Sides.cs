/*
 * Fills the window around the centred column that the canvas takes. Draw tries its cases in order:
 * the opening sky while no scene is active, nothing if the column covers the window, a plain
 * Colour if one is set, and otherwise a cached picture. Paint makes that picture from a gradient,
 * blossoms and the column's shadow. It is made anew only when the Screen value differs from the
 * last one painted for.
 */
namespace Game.Look;

/// <summary>
/// The calm ground beside the canvas in a wide or tall window, painted once for each size of the window. Before the first
/// scene it is the whole picture.
/// </summary>
internal sealed class Sides : IDisposable
{
    private static readonly Shadow ColumnShadow = new(0, 30, SKColor.Parse("#4D26358C"));

    /// <summary>
    /// X and Y are fractions of the window, but Radius grows with the screen's scale: in a window
    /// of 1000 by 800 at scale 0.5, the first lies at (60, 112) with radius 75.
    /// </summary>
    private static readonly (float X, float Y, float Radius, float Opacity)[] Blossoms =
    [
        (0.06f, 0.14f, 150, 0.14f), (0.17f, 0.46f, 110, 0.12f), (0.05f, 0.74f, 200, 0.16f), (0.22f, 0.93f, 130, 0.13f),
        (0.93f, 0.10f, 190, 0.15f), (0.82f, 0.36f, 100, 0.12f), (0.95f, 0.60f, 140, 0.14f), (0.84f, 0.88f, 220, 0.13f),
    ];

    private SKImage? picture;
    private Screen paintedFor;

    /// <summary>While something that fills the canvas brings a colour of its own.</summary>
    public SKColor? Colour { get; set; }

    public void Draw(SKCanvas canvas, Screen screen)
    {
        if (Stage.Current.Scenes.Active == "")
        {
            DrawOpening(canvas, screen);
            return;
        }

        var column = Column(screen);
        if (column.Contains(SKRect.Create(screen.Width, screen.Height)))
        {
            return;
        }

        if (Colour is { } colour)
        {
            canvas.DrawColor(colour);
            return;
        }

        if (picture == null || paintedFor != screen)
        {
            // The image holds native memory, so the old one is freed before the field is
            // overwritten.
            picture?.Dispose();
            picture = Paint(screen, column);
            paintedFor = screen;
        }

        // What the canvas covers anyway needn't be painted.
        canvas.Save();
        // The column is shrunk by a pixel on each side, so that the picture reaches slightly under
        // the canvas and no gap shows where the column's edge falls between pixels.
        canvas.ClipRect(SKRect.Inflate(column, -1, -1), SKClipOperation.Difference);
        canvas.DrawImage(picture, 0, 0, SKSamplingOptions.Default);
        canvas.Restore();
    }

    public void Dispose() => picture?.Dispose();

    /// <summary>The home screen's sky, until there is a home screen.</summary>
    private static void DrawOpening(SKCanvas canvas, Screen screen)
    {
        using var paint = new SKPaint();
        Colours.HomeSky.Apply(paint, SKRect.Create(screen.Width, screen.Height));
        canvas.DrawPaint(paint);
    }

    private static SKRect Column(Screen screen)
    {
        // Centres the scaled stage: if it is 600 wide in a window of 1000, it starts at 200. If it
        // is larger than the window, the start is negative.
        var (width, height) = (Stage.Width * screen.Scale, Stage.Height * screen.Scale);
        return SKRect.Create((screen.Width - width) / 2, (screen.Height - height) / 2, width, height);
    }

    private static SKImage Paint(Screen screen, SKRect column)
    {
        using var surface = SKSurface.Create(new SKImageInfo(screen.Width, screen.Height));
        var canvas = surface.Canvas;
        using var paint = new SKPaint { IsDither = true };
        Colours.Sides.Apply(paint, SKRect.Create(screen.Width, screen.Height));
        canvas.DrawPaint(paint);
        foreach (var (x, y, radius, opacity) in Blossoms)
        {
            DrawBlossom(canvas, x * screen.Width, y * screen.Height, radius * screen.Scale, opacity);
        }

        using var shade = new SKPaint();
        (ColumnShadow with { Sigma = ColumnShadow.Sigma * screen.Scale }).Draw(canvas, column, 0, 1, shade);
        return surface.Snapshot();
    }

    private static void DrawBlossom(SKCanvas canvas, float x, float y, float radius, float opacity)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White.WithAlpha((byte)(255 * opacity)) };
        canvas.Save();
        canvas.Translate(x, y);
        // Moving comes before scaling, so x and y stay in pixels of the window.
        canvas.Scale(radius / BlossomShape.Radius);
        canvas.DrawPath(BlossomShape.Whole, paint);
        canvas.Restore();
    }
}
