using SkiaSharp;

namespace Engine;

/// <summary>Where everything lay in the last picture, and so which parts of the canvas the next one has to paint anew.</summary>
internal sealed class Changes
{
    // More parts than these cost more to keep apart than to paint together.
    private const int MostParts = 6;

    // Two parts are one where that paints at most so much more.
    private const float Waste = 1.25f;

    // Smoothed edges and things that land on whole pixels reach a little farther than they say.
    private const float Softness = 2;

    private readonly List<SKRect> parts = [];
    private Dictionary<SceneObject, SKRect> last = [];
    private Dictionary<SceneObject, SKRect> next = [];
    private int paintedAt = -1;

    /// <summary>The last picture is gone, or something else lies over it.</summary>
    public void Forget() => paintedAt = -1;

    /// <summary>Begins the next picture: say of each thing in it either that it stays or where it is.</summary>
    public void Begin() => parts.Clear();

    /// <summary>False for what is new, or has changed since.</summary>
    public bool Stays(SceneObject scene, int changedAt)
    {
        if (changedAt > paintedAt || !last.Remove(scene, out var place))
        {
            return false;
        }

        next.Add(scene, place);
        return true;
    }

    public void Put(SceneObject scene, SKRect place)
    {
        if (last.Remove(scene, out var before))
        {
            Add(before);
        }

        Add(place);
        next.Add(scene, place);
    }

    /// <summary>
    /// Limits painting to what has changed, in whole pixels. With all that lies below and above it painted there, the same
    /// picture comes out as if everything were.
    /// </summary>
    public void End(SKCanvas canvas, Stage stage)
    {
        foreach (var gone in last.Values)
        {
            Add(gone);
        }

        last.Clear();
        (last, next) = (next, last);
        if (stage.AllChangedAt <= paintedAt)
        {
            using var pixels = new SKRegion();
            foreach (var part in parts)
            {
                var place = SKRect.Inflate(canvas.TotalMatrix.MapRect(part), Softness, Softness);
                pixels.Op(SKRectI.Ceiling(place, outwards: true), SKRegionOperation.Union);
            }

            canvas.ClipRegion(pixels);
        }

        // What changes while it is painted belongs to the picture after.
        paintedAt = stage.Version;
    }

    private void Add(SKRect place)
    {
        if (place.IsEmpty)
        {
            return;
        }

        for (var i = 0; i < parts.Count; i++)
        {
            var both = SKRect.Union(parts[i], place);
            if (parts.Count == MostParts || Area(both) <= Waste * (Area(parts[i]) + Area(place)))
            {
                // Together they may reach others.
                parts.RemoveAt(i);
                Add(both);
                return;
            }
        }

        parts.Add(place);
    }

    private static float Area(SKRect rect) => rect.Width * rect.Height;
}
