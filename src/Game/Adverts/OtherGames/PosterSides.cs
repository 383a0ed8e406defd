/*
 * Fills the space left and right of a poster with a blurred haze made from the poster's own edges.
 * Draw makes the haze only when the picture or the size has changed and otherwise reuses the one
 * in known. MakeHaze paints it small, with x = 0 in the middle, and Sides supplies the mask that
 * clears the stage's own width.
 */
namespace Game.Adverts;

/// <summary>Beside a poster, a wide window shows its outermost strips drawn out and blurred: mirrored, its words would be read backwards.</summary>
internal sealed class PosterSides(Picture poster) : Drawable
{
    private const float Blur = 60;
    private const float Fading = 30;
    private const float Strip = 90;

    // What is so blurred needs few pixels.
    private const int Shrink = 8;

    private readonly SKPaint paint = new();
    private (PictureFile Poster, SKSize Size, PictureFile Haze)? known;

    protected override bool IsGround => true;

    protected override void Draw(SKCanvas canvas, SKRect rect, float opacity)
    {
        // With no space beside the stage there is nothing to fill, and the strips in MakeHaze
        // would have no width to stretch to.
        if (poster.File is not { } file || rect.Width <= Stage.Width)
        {
            return;
        }

        if (known is not { } last || last.Poster != file || last.Size != rect.Size)
        {
            known = last = (file, rect.Size, MakeHaze(file, rect.Size));
        }

        last.Haze.Draw(canvas, rect, paint.In(SKColors.White, opacity));
    }

    private static PictureFile MakeHaze(PictureFile file, SKSize size)
    {
        using var surface = SKSurface.Create(new SKImageInfo((int)size.Width / Shrink, (int)size.Height / Shrink));
        var canvas = surface.Canvas;
        // Uses the real pixel size, because the division by Shrink rounds down: 1500 becomes 187
        // pixels, and the scale 187 / 1500 still covers the full width.
        canvas.Scale(surface.Canvas.DeviceClipBounds.Width / size.Width, surface.Canvas.DeviceClipBounds.Height / size.Height);
        canvas.Translate(size.Width / 2, size.Height / 2);
        using var blurred = new SKPaint { ImageFilter = SKImageFilter.CreateBlur(Blur, Blur) };
        canvas.SaveLayer(blurred);
        var place = SKRect.Create(-Stage.Width / 2, -size.Height / 2, Stage.Width, size.Height).AspectFill(file.Size);
        // Stretches the picture past top and bottom by Blur, so that the blur mixes in less
        // emptiness there. At a height of 1200 the factor is 1.1, and 600 from the middle becomes
        // 660.
        canvas.Scale(1, 1 + 2 * Blur / size.Height);
        file.Draw(canvas, place);
        foreach (var edge in new[] { -Stage.Width / 2, Stage.Width / 2 })
        {
            canvas.Save();
            // Turns the strip inside each edge outwards around that edge. With 270 free on a side
            // the factor is -270 / 90 = -3, so a point 30 inside lands 90 outside, and one 90
            // inside lands on the window's border.
            canvas.Scale(-(size.Width - Stage.Width) / 2 / Strip, 1, edge, 0);
            file.Draw(canvas, place);
            canvas.Restore();
        }

        // Closes the layer, which applies the blur and undoes the stretching, so the mask is drawn
        // sharp and to the right scale.
        canvas.Restore();
        using var sides = Sides();
        canvas.DrawPaint(sides);
        return new PictureFile(surface.Snapshot());
    }

    /// <summary>Leaves the poster itself free.</summary>
    private static SKPaint Sides()
    {
        var end = Stage.Width / 2 + Fading;
        SKColor[] colours = [SKColors.Black, SKColors.Transparent, SKColors.Transparent, SKColors.Black];
        // The share of the gradient that Fading takes up. Were the stage 600 wide, end would be
        // 330 and edge 30 / 330 / 2, about 0.045 of 660, which is 30. Only the alpha of the
        // colours counts under DstIn.
        var edge = Fading / end / 2;
        return new SKPaint
        {
            BlendMode = SKBlendMode.DstIn,
            Shader = SKShader.CreateLinearGradient(new(-end, 0), new(end, 0), colours, [0, edge, 1 - edge, 1], SKShaderTileMode.Clamp),
        };
    }
}
