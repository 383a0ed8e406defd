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
    private const long LeastBytes = 24 << 20;

    // The screens that a player goes to and fro between, each as large as the window.
    private const int ScreensKept = 6;

    // A drawing's blurs leave pictures behind that Skia keeps and never asks for again.
    private const long BytesBetweenPurges = 4 << 20;

    // What is on the screen stays, however much it is. Then only more than this beyond it is a reason to look again.
    private const long MillisecondsInUse = 1000;
    private const long Growth = 2 << 20;

    private readonly List<KeptPixels> all = [];
    private long bytes;
    private long bytesSincePurge;
    private long allowed = LeastBytes;

    /// <summary>The next picture has to be painted whole: it tells what is still in use.</summary>
    public bool IsFull => bytes > allowed;

    public void Add(KeptPixels pixels)
    {
        all.Add(pixels);
        bytes += pixels.Bytes;
        bytesSincePurge += pixels.Bytes;
    }

    /// <summary>Call it after each picture.</summary>
    /// <param name="isWhole">All that the window shows was painted just now.</param>
    public void Trim(Screen screen, bool isWhole)
    {
        if (bytesSincePurge > BytesBetweenPurges)
        {
            bytesSincePurge = 0;
            SKGraphics.PurgeResourceCache();
        }

        if (!IsFull || !isWhole)
        {
            return;
        }

        var most = Math.Max(LeastBytes, ScreensKept * 4L * screen.Width * screen.Height);
        all.Sort(static (a, b) => b.LastUse.CompareTo(a.LastUse));
        while (bytes > most * 3 / 4 && all[0].LastUse - all[^1].LastUse > MillisecondsInUse)
        {
            bytes -= all[^1].Bytes;
            all[^1].Image.Dispose();
            all.RemoveAt(all.Count - 1);
        }

        allowed = Math.Max(most, bytes + Growth);
    }
}
