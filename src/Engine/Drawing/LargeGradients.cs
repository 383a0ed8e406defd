/*
 * Plays a parsed SVG onto a canvas, replacing the shader of large gradient fills by a small
 * picture of the same gradient. Draw sends a drawing without such fills straight to its recorded
 * picture; otherwise it replays the commands singly, and DrawStretched handles the large ones with
 * a shader from Stretch.
 */
using SkiaSharp;
using Svg.Skia;
using Read = ShimSkiaSharp;

namespace Engine;

/// <summary>
/// Draws what was read from a file, with its large gradients as small pictures that are stretched: the processor takes ten to
/// thirty nanoseconds for each pixel of a gradient, and one to three for one of a picture.
/// </summary>
internal static class LargeGradients
{
    private const float LargeArea = 100_000;
    private const int Side = 256;

    public static void Draw(SKCanvas canvas, SKSvg drawing)
    {
        var commands = drawing.Model!.Commands!;
        if (!commands.Any(IsLarge))
        {
            canvas.DrawPicture(drawing.Picture!);
            return;
        }

        // The order must stay: later commands paint over earlier ones and depend on the canvas
        // state those have set.
        foreach (var command in commands)
        {
            if (IsLarge(command))
            {
                DrawStretched(canvas, (Read.DrawPathCanvasCommand)command, drawing.SkiaModel);
            }
            else
            {
                drawing.SkiaModel.Draw(command, canvas);
            }
        }
    }

    /// <summary>
    /// Bounds are in the path's own units, before the canvas scales them: a fill of 400 by 250 just
    /// counts as large.
    /// </summary>
    private static bool IsLarge(Read.CanvasCommand command) =>
        command is Read.DrawPathCanvasCommand { Path.Bounds: var place, Paint: { Style: Read.SKPaintStyle.Fill, Shader: var shader } }
        && shader is Read.LinearGradientShader or Read.RadialGradientShader
        && place.Width * place.Height >= LargeArea;

    private static void DrawStretched(SKCanvas canvas, Read.DrawPathCanvasCommand command, SkiaModel model)
    {
        using var outline = model.ToSKPath(command.Path!);
        using var paint = model.ToSKPaint(command.Paint)!;
        using var stretched = Stretch(paint.Shader!, outline.Bounds, IsInRows(command.Paint!.Shader!));
        paint.Shader = stretched;
        canvas.DrawPath(outline, paint);
    }

    /// <summary>
    /// The colour then changes only from top to bottom, so one column of pixels holds all of it. A
    /// skewed local matrix would break that.
    /// </summary>
    private static bool IsInRows(Read.SKShader shader) =>
        shader is Read.LinearGradientShader { LocalMatrix: null or { SkewX: 0, SkewY: 0 } } line && line.Start.X == line.End.X;

    private static SKShader Stretch(SKShader gradient, SKRect place, bool isInRows)
    {
        var (width, height) = isInRows ? (1, (int)place.Height) : (Side, Side);
        var matrix = SKMatrix.CreateScaleTranslation(place.Width / width, place.Height / height, place.Left, place.Top);
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        using var paint = new SKPaint { Shader = gradient };
        // The matrix maps the small picture onto the place, so its inverse squeezes the gradient
        // into the surface, and the shader's matrix stretches it back. A place of 800 by 400 in
        // rows becomes 1 by 400, scaled by 800 and 1.
        surface.Canvas.SetMatrix(matrix.Invert());
        surface.Canvas.DrawPaint(paint);
        using var few = surface.Snapshot();
        return few.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear), matrix);
    }
}
