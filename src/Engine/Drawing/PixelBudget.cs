using SkiaSharp;

namespace Engine;

/// <summary>A drawing that was turned into pixels, kept for as long as there is room.</summary>
internal sealed class KeptPixels(SKImage image)
{
    public SKImage Image => image;

    public int Width { get; } = image.Width;

    public int Height { get; } = image.Height;

    public long Bytes => 4L * Width * Height;

    public long LastUse { get; private set; } = Environment.TickCount64;

    public bool IsGone => image.Handle == 0;

    public SKImage Use()
    {
        LastUse = Environment.TickCount64;
        return image;
    }
}

/// <summary>
/// Frees the pixels that a window hasn't shown for the longest time. The collector doesn't see their size, and would
/// leave hundreds of megabytes lying.
/// </summary>
internal sealed class PixelBudget
{
    private const long MostBytes = 24 << 20;

    // A drawing's blurs leave pictures behind that Skia keeps and never asks for again.
    private const long BytesBetweenPurges = 4 << 20;

    // What is on the screen stays, however much it is.
    private const long MillisecondsInUse = 1000;

    private readonly List<KeptPixels> all = [];
    private long bytes;
    private long bytesSincePurge;

    public void Add(KeptPixels pixels)
    {
        all.Add(pixels);
        bytes += pixels.Bytes;
        bytesSincePurge += pixels.Bytes;
    }

    /// <summary>Call it between two pictures.</summary>
    public void Trim()
    {
        if (bytesSincePurge > BytesBetweenPurges)
        {
            bytesSincePurge = 0;
            SKGraphics.PurgeResourceCache();
        }

        if (bytes <= MostBytes)
        {
            return;
        }

        all.Sort(static (a, b) => b.LastUse.CompareTo(a.LastUse));
        while (bytes > MostBytes * 3 / 4 && all[0].LastUse - all[^1].LastUse > MillisecondsInUse)
        {
            bytes -= all[^1].Bytes;
            all[^1].Image.Dispose();
            all.RemoveAt(all.Count - 1);
        }
    }
}
