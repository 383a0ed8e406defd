using SkiaSharp;

namespace Engine;

/// <summary>What a window that is higher than the canvas shows above and below it.</summary>
internal static class AboveAndBelow
{
    private const float Rounding = 2;

    // Of a thing that comes in, so much has to be on the canvas until it is wholly there.
    private const float Arrival = 80;

    public static bool IsSeen(SKRect view) => view.Height > Stage.Height + Rounding;

    /// <summary>Things wait above and below the canvas for their turn: nobody sees them there, and they come in softly.</summary>
    public static float Presence(SKRect place)
    {
        var inside = Math.Min(place.Bottom, Surroundings.Canvas.Bottom) - Math.Max(place.Top, Surroundings.Canvas.Top);
        return Math.Clamp(inside / Math.Clamp(place.Height, 1, Arrival), 0, 1);
    }

    /// <summary>A sheet or a list as wide as the canvas that stands on its lower edge, goes on to the window's.</summary>
    public static SKRect Lengthened(SKRect rect, in SKMatrix place, SKRect view)
    {
        var stands = IsSeen(view) && rect.Width > Stage.Width - Rounding && place is { ScaleY: 1, SkewX: 0, SkewY: 0 }
            && place.MapPoint(rect.MidX, rect.Bottom).Y > Surroundings.Canvas.Bottom - Rounding;
        return stands ? rect with { Bottom = rect.Bottom + view.Height - Stage.Height } : rect;
    }
}
