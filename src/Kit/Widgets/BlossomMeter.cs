/*
 * Draws five petals around a hub, each with its own glide between 0 for unfilled and 1 for gold.
 * Filled sends the glides to their new targets and Jump sets them at once. Draw then grows a gold
 * petal over the plain one by the glide's value.
 */
namespace Game.Widgets;

/// <summary>A blossom whose petals turn gold one after the other, clockwise from the top.</summary>
public sealed class BlossomMeter : Drawable
{
    private static readonly SKColor Hub = Colours.Cream;
    /// <summary>
    /// Made once for all meters. The gradients lie in the coordinates of BlossomShape, so they fit
    /// a meter of any size once Draw has scaled the canvas.
    /// </summary>
    private static readonly SKShader[] Gold = [.. Enumerable.Range(0, 5).Select(MakeGold)];

    private readonly SKPaint paint = new() { IsAntialias = true };
    private readonly Glide[] petals;
    private int filled;

    public BlossomMeter() => petals = [.. Enumerable.Range(0, 5).Select(_ => new Glide(this))];

    public SKColor Unfilled { get; init; } = Colours.Unfilled;

    /// <summary>How many petals are gold, 0 to 5.</summary>
    public int Filled
    {
        get => filled;
        set
        {
            filled = Math.Clamp(value, 0, 5);
            for (var i = 0; i < petals.Length; i++)
            {
                // Petals whose state stays the same get the target they already had.
                petals[i].To(i < filled ? 1 : 0, Motion.Petal, Ease.OutBack);
            }
        }
    }

    /// <summary>Shows so many gold petals at once.</summary>
    public void Jump(int to)
    {
        filled = Math.Clamp(to, 0, 5);
        for (var i = 0; i < petals.Length; i++)
        {
            petals[i].Jump(i < filled ? 1 : 0);
        }
    }

    protected override SKRect Reach(SKRect rect) => rect;

    protected override void Draw(SKCanvas canvas, SKRect rect, float opacity)
    {
        canvas.Save();
        canvas.Translate(rect.MidX, rect.MidY);
        // BlossomShape is drawn for a radius of 100, so a box of 50 x 60 gives a scale of 0.25.
        canvas.Scale(Math.Min(rect.Width, rect.Height) / 2 / BlossomShape.Radius);
        for (var i = 0; i < petals.Length; i++)
        {
            // The plain petal stays underneath until the gold one has its full size; otherwise a
            // growing petal would have a gap around it.
            if (petals[i].Value < 1)
            {
                canvas.DrawPath(BlossomShape.Petals[i], paint.In(Unfilled, opacity));
            }

            if (petals[i].Value > 0)
            {
                DrawGold(canvas, i, petals[i].Value, opacity);
            }
        }

        canvas.DrawCircle(0, 0, BlossomShape.HubRadius, paint.In(Hub, opacity));
        canvas.Restore();
    }

    private static SKShader MakeGold(int petal)
    {
        // The first petal has its centre at (0, -56), so its gradient runs from -98 down to -14.
        var around = BlossomShape.Around(petal);
        return SKShader.CreateLinearGradient(
            new SKPoint(0, around.Top), new SKPoint(0, around.Bottom),
            [Colours.Claimable, Colours.Amber], SKShaderTileMode.Clamp);
    }

    private void DrawGold(SKCanvas canvas, int petal, float grown, float opacity)
    {
        var centre = BlossomShape.Centre(petal);
        canvas.Save();
        // Scales about the petal's own centre, so it grows in its place and not out of the hub.
        canvas.Scale(grown, grown, centre.X, centre.Y);
        paint.Shader = Gold[petal];
        // Under a shader only the alpha of the paint's colour counts, so white serves to carry the
        // opacity.
        canvas.DrawPath(BlossomShape.Petals[petal], paint.In(SKColors.White, opacity));
        // The same paint draws plain petals and the hub, which would turn gold if the shader
        // stayed.
        paint.Shader = null;
        canvas.Restore();
    }
}
