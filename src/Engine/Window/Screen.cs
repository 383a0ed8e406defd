using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>How the canvas lies in a window: whole, as large as fits, in the middle.</summary>
public readonly record struct Screen(int Width, int Height)
{
    public float Scale => Math.Min(Width / Stage.Width, Height / Stage.Height);

    /// <summary>A point of the window in pixels, on the canvas.</summary>
    public Vector2 ToCanvas(float x, float y) => new((x - Width / 2f) / Scale, (Height / 2f - y) / Scale);

    /// <summary>A point of the canvas, in the window's pixels.</summary>
    public Vector2 ToWindow(Vector2 place) => new(Width / 2f + place.X * Scale, Height / 2f - place.Y * Scale);

    /// <summary>Draws the canvas in the middle, and its ground over the whole window.</summary>
    public void Draw(SKCanvas canvas, Stage stage) => Draw(canvas, stage, isOverLast: false);

    /// <param name="isOverLast">The canvas still holds the last picture, so that only what has changed since is painted.</param>
    public SKRectI Draw(SKCanvas canvas, Stage stage, bool isOverLast)
    {
        canvas.Save();
        canvas.Translate(Width / 2f, Height / 2f);
        canvas.Scale(Scale);
        stage.Scale = Scale;
        stage.View = SKRect.Create(-Width / 2f / Scale, -Height / 2f / Scale, Width / Scale, Height / Scale);
        if (isOverLast)
        {
            stage.DrawList.ClipToChanges(canvas);
        }

        var painted = canvas.DeviceClipBounds;
        canvas.Clear(SKColors.Black);
        stage.Draw(canvas);
        canvas.Restore();
        return painted;
    }
}
