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

    /// <summary>Draws the stage in the middle and lets the ground paint the sides.</summary>
    public void Draw(SKCanvas canvas, Stage stage, Action<SKCanvas, Screen>? ground)
    {
        canvas.Clear(SKColors.Black);
        ground?.Invoke(canvas, this);
        canvas.Save();
        canvas.Translate(Width / 2f, Height / 2f);
        canvas.Scale(Scale);
        canvas.ClipRect(SKRect.Create(-Stage.Width / 2, -Stage.Height / 2, Stage.Width, Stage.Height));
        stage.Draw(canvas);
        canvas.Restore();
    }
}
