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
    private Screen window;
    private long bytes;
    private long bytesSincePurge;
    private long allowed = LeastBytes;

    /// <summary>The next picture has to be painted whole: it tells what is still in use.</summary>
    public bool IsFull => bytes > allowed;

    private long WindowBytes => 4L * window.Width * window.Height;

    /// <summary>Any thread may call it.</summary>
    public void Add(KeptPixels pixels)
    {
        lock (all)
        {
            all.Add(pixels);
            bytes += pixels.Bytes;
            bytesSincePurge += pixels.Bytes;
        }
    }

    /// <summary>Call it before each picture: what filled a window of another size is of no use in this one.</summary>
    public void Fit(Screen newWindow)
    {
        if (window == newWindow)
        {
            return;
        }

        window = newWindow;
        lock (all)
        {
            all.FindAll(pixels => pixels.Bytes > WindowBytes / 4).ForEach(Free);
            all.RemoveAll(static pixels => pixels.IsGone);
        }
    }

    /// <summary>Call it after each picture.</summary>
    /// <param name="isWhole">All that the window shows was painted just now.</param>
    public void Trim(bool isWhole)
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

        var most = Math.Max(LeastBytes, ScreensKept * WindowBytes);
        lock (all)
        {
            all.Sort(static (a, b) => b.LastUse.CompareTo(a.LastUse));
            while (bytes > most * 3 / 4 && all[0].LastUse - all[^1].LastUse > MillisecondsInUse)
            {
                Free(all[^1]);
                all.RemoveAt(all.Count - 1);
            }

            allowed = Math.Max(most, bytes + Growth);
        }
    }

    private void Free(KeptPixels pixels)
    {
        bytes -= pixels.Bytes;
        pixels.Image.Dispose();
    }
}
