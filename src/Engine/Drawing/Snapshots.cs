using SkiaSharp;

namespace Engine;

/// <summary>Objects drawn off screen, to be shown as pictures.</summary>
public static class Snapshots
{
    /// <summary>
    /// The picture of an object that was made for it: its rectangle and, all around, a margin for what sticks out. It is
    /// painted again for each size at which it is shown.
    /// </summary>
    public static PictureFile Of(SceneObject scene, float margin = 0)
    {
        var rect = SKRect.Inflate(scene.Box.Rect, margin, margin);
        return new PictureFile(rect.Size, canvas =>
        {
            canvas.Translate(-rect.Left, -rect.Top);
            DrawList.PaintAlone(canvas, scene);
        });
    }
}
