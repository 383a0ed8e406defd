/*
 * Draws up to two lines of optional values over a grid of upright lines. Show stores the lines
 * with the range of their values and places the labels; Draw turns values into points through
 * PointOf. Enable runs the drawn part from 0 to 1, and Draw clips the lines to it, so the points
 * themselves don't move. The first line's length sets the columns for both lines, which should
 * therefore be equally long.
 */
namespace Game.Statistics;

/// <summary>
/// One or two lines through a few points, drawn from the left when it is shown. They go on without those that are missing.
/// One line alone has a shade below it.
/// </summary>
public sealed class LineChart : Drawable
{
    private const float Side = 64;
    private const float Foot = 20;
    private const float DrawSeconds = 0.5f;

    private static readonly Fill Shade = Fill.Down(Colours.Claimable.WithAlpha(190), Colours.Claimable.WithAlpha(12));

    private readonly SKPaint paint = new() { IsAntialias = true, StrokeCap = SKStrokeCap.Round };
    private readonly FilledPaint shade = new();
    /// <summary>
    /// First the line, then the column from the left; null marks a missing value. Empty until Show,
    /// and Draw then paints only the ground.
    /// </summary>
    private int?[][] lines = [];
    /// <summary>
    /// Foot and height of the visible range over all lines together, so that both are drawn to one
    /// scale. Its span is at least 100, because the margin is at least 50 on each side.
    /// </summary>
    private (float Start, float Span) view;
    private float drawn;

    public required SKColor Ground { get; init; }

    public required SKColor GridColour { get; init; }

    /// <summary>Say the values of the first line, above its points.</summary>
    public IReadOnlyList<Text> Labels { get; init; } = [];

    /// <summary>The player's line first.</summary>
    public void Show(params int?[][] values)
    {
        (lines, view) = (values, Figures.View([.. values.SelectMany(line => line).OfType<int>()]));
        // Label and column share an index, so the first line needs at least as many entries as
        // there are labels. The rectangle starts at zero because labels are placed within the
        // chart's own box.
        foreach (var (x, label) in Labels.Index())
        {
            var point = PointOf(x, lines[0][x], SKRect.Create(Box.Width, Box.Height));
            (label.Object.Active, label.Number) = (lines[0][x] != null, lines[0][x] ?? 0);
            // Centred 32 above the point. A missing value puts the label at the foot, but it has
            // just been made inactive.
            label.Box.CopyFrom(Box.Around(new(point.X, point.Y - 32), 120, 40));
        }

        Object.Redraw();
    }

    protected override void Enable() => Object.Count(0, 1, DrawSeconds, part => Set(ref drawn, part)).With(Ease.OutQuart);

    protected override void Draw(SKCanvas canvas, SKRect rect, float opacity)
    {
        canvas.DrawRoundRect(rect, Radii.PointsBlock, Radii.PointsBlock, paint.In(Ground, opacity));
        if (lines.Length == 0)
        {
            return;
        }

        // DrawLine leaves the shared paint at width 8, so the grid has to set its own width on
        // each draw.
        paint.StrokeWidth = 3;
        for (var x = 0; x < lines[0].Length; x++)
        {
            var across = PointOf(x, null, rect).X;
            canvas.DrawLine(across, rect.Top + 2, across, rect.Bottom - 2, paint.In(GridColour, opacity));
        }

        canvas.Save();
        canvas.ClipRect(rect with { Right = rect.Left + rect.Width * drawn });
        // Runs backwards so that the player's line, at index 0, ends up on top.
        for (var i = lines.Length - 1; i >= 0; i--)
        {
            DrawLine(canvas, PointsOf(lines[i], rect), rect, (i == 0 ? PeopleColours.You : PeopleColours.Them).Line, opacity);
        }

        canvas.Restore();
    }

    /// <summary>
    /// The index is taken before the nulls are dropped, so points keep their columns: 5, null, 7
    /// gives points in columns 0 and 2, joined by one straight stroke.
    /// </summary>
    private SKPoint[] PointsOf(int?[] line, SKRect rect) =>
        [.. line.Index().Where(point => point.Item != null).Select(point => PointOf(point.Index, point.Item, rect))];

    /// <param name="value">Without one, at the foot.</param>
    private SKPoint PointOf(int x, int? value, SKRect rect)
    {
        // Leaves 44 at the top for labels, or 20 without them. A chart 220 high with labels and
        // one 196 high without both get 156 for the values.
        var height = rect.Height - Foot - (Labels.Count > 0 ? 44 : Foot);
        // Needs at least two columns, as it divides by one less than their count. Three columns in
        // a width of 650 stand at 64, 325 and 586. Values of 200 and 300 give a view from 120 with
        // a span of 260, so 300 lies 108 above the foot line when the height is 156.
        return new(
            rect.Left + Side + (rect.Width - 2 * Side) * x / (lines[0].Length - 1),
            rect.Bottom - Foot - height * ((value ?? view.Start) - view.Start) / view.Span);
    }

    private void DrawLine(SKCanvas canvas, SKPoint[] points, SKRect rect, SKColor colour, float opacity)
    {
        if (points.Length == 0)
        {
            return;
        }

        if (lines.Length == 1)
        {
            // Closes the line into an area: down from the last point to the bottom, then back to
            // below the first.
            var outline = points.Append(new(points[^1].X, rect.Bottom)).Append(new(points[0].X, rect.Bottom));
            // The path text needs decimal points; a culture with decimal commas would break the
            // numbers apart.
            var corners = outline.Select(point => FormattableString.Invariant($"{point.X} {point.Y}"));
            using var area = SKPath.ParseSvgPathData($"M{string.Join('L', corners)}Z");
            canvas.DrawPath(area, shade.For(Shade, rect, opacity));
        }

        paint.StrokeWidth = 8;
        canvas.DrawPoints(SKPointMode.Polygon, points, paint.In(colour, opacity));
        foreach (var point in points[..^1])
        {
            canvas.DrawCircle(point, 12, paint.In(colour, opacity));
            canvas.DrawCircle(point, 6, paint.In(SKColors.White, opacity));
        }

        // The newest known point is marked larger and with its colours reversed, which is why the
        // loop above leaves it out.
        canvas.DrawCircle(points[^1], 15, paint.In(SKColors.White, opacity));
        canvas.DrawCircle(points[^1], 11, paint.In(colour, opacity));
    }
}
