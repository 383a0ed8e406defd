using Base;
using SkiaSharp;

namespace Engine;

/// <summary>Lets the last picture of a scene fade away over the next one.</summary>
internal sealed class SceneFade(Stage stage) : IDisposable
{
    private const double Seconds = 0.3;

    private readonly SKPaint paint = new();
    private SKImage? last;
    private double? began;

    public void Begin(SKImage picture)
    {
        last?.Dispose();
        (last, began) = (picture, null);
    }

    public void Draw(SKCanvas canvas, Screen screen)
    {
        if (last == null)
        {
            return;
        }

        // Making the next scene may have taken a while.
        var now = Clock.Current.RealTime;
        began ??= now;
        var left = 1 - (now - began.Value) / Seconds;
        if (left <= 0)
        {
            last.Dispose();
            last = null;
            return;
        }

        paint.Color = SKColors.White.WithAlpha((byte)(255 * left * left));
        canvas.DrawImage(last, SKRect.Create(screen.Width, screen.Height), new SKSamplingOptions(SKFilterMode.Linear), paint);
        stage.MarkChanged();
    }

    public void Dispose()
    {
        last?.Dispose();
        paint.Dispose();
    }
}
