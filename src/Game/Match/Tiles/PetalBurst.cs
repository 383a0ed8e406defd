/*
 * Draws a burst of petals once for each Play. Play sends a glide from 0 to 1, and Draw derives
 * size, distance and opacity from its value alone; at either end it draws nothing.
 */
namespace MatchMain;

/// <summary>Petals that fly out of the middle once, and are gone.</summary>
public sealed class PetalBurst : Drawable
{
    private const int Petals = 8;
    private const float Seconds = 0.3f;

    private static readonly SKColor[] Tints = [MatchColours.GoldPetal, SKColors.White, Colours.Amber];

    private readonly SKPaint paint = new() { IsAntialias = true };
    private readonly Glide way;

    public PetalBurst()
    {
        TakesHits = false;
        way = new Glide(this);
    }

    public void Play()
    {
        // Going back to 0 first lets a burst start over while the last one still flies.
        way.Jump(0);
        way.To(1, Seconds, Ease.OutQuad);
    }

    /// <summary>
    /// Petals end a full width from the middle, well outside the rect, so the reach grows by a
    /// width on each side.
    /// </summary>
    protected override SKRect Reach(SKRect rect) => SKRect.Inflate(rect, rect.Width, rect.Width);

    protected override void Draw(SKCanvas canvas, SKRect rect, float opacity)
    {
        var passed = way.Value;
        if (passed is <= 0 or >= 1)
        {
            return;
        }

        // Halfway, at a width of 100, a petal's size is 12.8, its distance 75 and its opacity
        // three quarters.
        var size = rect.Width * 0.16f * (1.3f - passed);
        var distance = rect.Width * (0.5f + 0.5f * passed);
        for (var i = 0; i < Petals; i++)
        {
            canvas.Save();
            canvas.Translate(rect.MidX, rect.MidY);
            canvas.RotateDegrees(360f / Petals * (i + 0.5f));
            canvas.DrawOval(0, -distance, size * 0.65f, size, paint.In(Tints[i % Tints.Length], opacity * (1 - passed * passed)));
            canvas.Restore();
        }
    }
}
