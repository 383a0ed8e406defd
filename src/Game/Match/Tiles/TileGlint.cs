/*
 * Draws a wide and a narrow slanted white bar whose position follows Way, which the Glint clip
 * runs from 0 to 1.
 */
namespace MatchMain;

/// <summary>A light that runs over a tile's face.</summary>
public sealed class TileGlint : Drawable
{
    private const float Slope = 0.35f;

    private readonly SKPaint paint = new() { IsAntialias = true };
    private float way;

    public TileGlint() => TakesHits = false;

    /// <summary>How far it has come, 0 to 1. It can't be seen at either end.</summary>
    public float Way { get => way; set => Set(ref way, value); }

    protected override SKRect Reach(SKRect rect) => rect;

    protected override void Draw(SKCanvas canvas, SKRect rect, float opacity)
    {
        if (way is <= 0 or >= 1)
        {
            return;
        }

        var width = rect.Width * 0.35f;
        // On a face 130 wide the bar is 45.5 wide and starts 91 left of it; at 0.5 it stands in
        // the middle, before the slant.
        var left = rect.Left - width * 2 + (rect.Width + width * 3) * way;
        using var face = new SKRoundRect(rect, rect.Width * 0.205f);
        canvas.Save();
        // Clipped before the skew, so the bars slant but the rounded outline doesn't.
        canvas.ClipRoundRect(face, antialias: true);
        canvas.Skew(-Slope, 0);
        paint.In(SKColors.White, 0.55f * opacity);
        canvas.DrawRect(left, rect.Top, width, rect.Height, paint);
        canvas.DrawRect(left + width * 1.2f, rect.Top, width * 0.25f, rect.Height, paint);
        canvas.Restore();
    }
}
