using Base;
using SkiaSharp;

namespace Engine;

/// <summary>Lets the last picture of a scene fade away over the next one.</summary>
internal sealed class SceneFade(Stage stage) : IDisposable
{
    private const double Seconds = 0.3;

    // The first pictures of a scene take long. The fade waits for them, and is not over before it was seen.
    private const double LongestPicture = Seconds / 4;

    private readonly SKPaint paint = new();
    private SKImage? last;
    private double? drawnAt;
    private double left;

    public void Begin(SKImage picture)
    {
        last?.Dispose();
        (last, drawnAt, left) = (picture, null, 1);
    }

    public void Draw(SKCanvas canvas, Screen screen)
    {
        if (last == null)
        {
            return;
        }

        var now = Clock.Current.RealTime;
        left -= Math.Min(now - (drawnAt ?? now), LongestPicture) / Seconds;
        drawnAt = now;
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
