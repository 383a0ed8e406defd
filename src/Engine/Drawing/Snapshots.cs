using System.Collections.Concurrent;
using Base;
using SkiaSharp;

namespace Engine;

/// <summary>Objects drawn off screen, to be shown as pictures.</summary>
public sealed class Snapshots
{
    private readonly ConcurrentDictionary<string, PictureFile> known = new();

    public static Snapshots Current => World.Current.Get<Snapshots>();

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

    /// <summary>The picture known by that name, made when first asked for.</summary>
    public PictureFile Get(string name, Func<SceneObject> make, float margin = 0) =>
        known.GetOrAdd(name, _ => Of(make(), margin));

    /// <summary>A template's picture; null and a line in the log when nothing has the path.</summary>
    public PictureFile? Get(string template, float margin = 0)
    {
        if (Templates.Has(template))
        {
            return known.GetOrAdd(template, path => Of(Templates.Build(path)!, margin));
        }

        Log.Warning($"[Snapshots] There is no template '{template}'.");
        return null;
    }

    public void Forget(string name) => known.TryRemove(name, out _);
}
