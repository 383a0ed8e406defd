using SkiaSharp;

namespace Engine.Tests.Drawing;

/// <summary>Draws single things and looks at their pixels: the origin in the middle, y down.</summary>
internal static class Canvas
{
    public static SKBitmap Draw(TestStage stage, float scale = 1)
    {
        using var surface = SKSurface.Create(new SKImageInfo((int)(200 * scale), (int)(200 * scale)));
        var canvas = surface.Canvas;
        canvas.Translate(100 * scale, 100 * scale);
        canvas.Scale(scale);
        stage.Stage.Draw(canvas);
        return SKBitmap.FromImage(surface.Snapshot());
    }

    public static SKColor At(this SKBitmap bitmap, int x, int y) => bitmap.GetPixel(x + 100, y + 100);
}
