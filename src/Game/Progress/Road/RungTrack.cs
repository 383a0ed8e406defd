namespace Game.Progress;

/// <summary>A level's piece of the road's bar, with its blossom. Half of a level's experience lies above it, half below the next.</summary>
public sealed class RungTrack : Drawable
{
    private const float Inset = 6;

    // From the blossom's middle to its upper edge.
    private const float Hidden = 50;

    private static readonly SKColor Unreached = SKColor.Parse("#B9CFE6");
    private static readonly Fill Gold = Fill.Across(Colours.Claimable, Colours.Amber);

    private readonly SKPaint plain = new();
    private readonly FilledPaint gold = new();
    private bool isFirst;
    private bool isLast;

    public required Blossom Badge { get; init; }

    public required Text Number { get; init; }

    public float LowerFill { get; private set; }

    public float UpperFill { get; private set; }

    /// <summary>How far it reaches out of its box, to lie under a banner.</summary>
    public float Below { get; set => Set(ref field, value); }

    public float Above { get; set => Set(ref field, value); }

    public void Show(ProgressionRoadTable road, int level, QvPrivateUserStateData data)
    {
        road.GetExpBoundsForLevel(data.CurrentLevel, out var from, out var to);
        var halves = 2f * (data.TotalExp - from) / Math.Max(1, to - from);
        var ahead = level - data.CurrentLevel;
        LowerFill = ahead <= 0 ? 1 : ahead == 1 ? Math.Clamp(halves - 1, 0, 1) : 0;
        UpperFill = ahead < 0 ? 1 : ahead == 0 ? Math.Clamp(halves, 0, 1) : 0;
        (isFirst, isLast) = (level == 1, level == road.MaxLevel);
        Number.Content = $"{level}";
        Object.Redraw();
    }

    public void ShowReached(bool isReached) =>
        (Badge.Colour, Number.Colour) = isReached ? (Colours.Purple, SKColors.White) : (Unreached, Colours.Text);

    protected override void Draw(SKCanvas canvas, SKRect rect, float opacity)
    {
        // Edges between neighbours aren't smoothed, or a seam would show.
        var (top, bottom) = (isLast ? rect.MidY : rect.Top - Above, isFirst ? rect.MidY : rect.Bottom + Below);
        canvas.DrawRect(rect with { Top = top, Bottom = bottom }, plain.In(SKColors.White, opacity));
        if (LowerFill <= 0)
        {
            return;
        }

        // What has just begun shows its round end above the blossom, not a sliver of it.
        var begun = UpperFill > 0 ? Hidden + rect.Width / 2 - Inset : 0;
        var end = LowerFill < 1 ? float.Lerp(bottom, rect.MidY, LowerFill) : float.Lerp(rect.MidY - begun, top, UpperFill);
        var fill = new SKRect(rect.Left + Inset, end, rect.Right - Inset, bottom);
        var paint = gold.For(Gold, SKRect.Inflate(rect, -Inset, 0), opacity);
        var cap = UpperFill < 1 ? Math.Min(fill.Width / 2, fill.Height) : 0;
        canvas.Save();
        canvas.ClipRect(fill);
        canvas.DrawRoundRect(fill with { Bottom = bottom + cap }, cap, cap, paint);
        canvas.Restore();
        paint.IsAntialias = false;
        canvas.DrawRect(fill with { Top = end + cap }, paint);
        paint.IsAntialias = true;
    }
}
