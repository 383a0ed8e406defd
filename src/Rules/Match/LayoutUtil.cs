using System.Numerics;

namespace MatchMain;

/// <summary>Where tiles lie in tray and rack, for each number of tiles.</summary>
public static class LayoutUtil
{
    /// <summary>Picks the slots for 3 to 7 tiles from the seven main, three alternative and two extra ones.</summary>
    public static Dictionary<int, T[]> SetTrayPositions<T>(
        IReadOnlyList<T> traySlots, IReadOnlyList<T> traySlotsAlt, IReadOnlyList<T> traySlotsX) => new()
        {
            [7] = [.. traySlots],
            [6] = [.. traySlots.Take(4), .. traySlotsX],
            [5] = [.. traySlotsAlt, .. traySlotsX],
            [4] = [.. traySlots.Take(4)],
            [3] = [.. traySlotsAlt],
        };

    /// <summary>Centred rows of 1 to 7 tiles on seven slots that lie one gap apart.</summary>
    public static Dictionary<int, Vector2[]> SetRackPositions(IReadOnlyList<Vector2> rackSlots, float gap)
    {
        var layouts = new Dictionary<int, Vector2[]>();
        for (var count = 7; count > 0; count--)
        {
            // An even row has no slot in its middle, so it moves by half a gap.
            var shift = count % 2 == 0 ? new Vector2(gap / 2, 0) : Vector2.Zero;
            layouts[count] = [.. rackSlots.Skip((7 - count) / 2).Take(count).Select(slot => slot + shift)];
        }

        return layouts;
    }

    /// <summary>Seconds that a tile flies.</summary>
    public static float GetDuration(Vector2 startPoint, Vector2 endPoint, float relativeSpeed) =>
        Vector2.Distance(startPoint, endPoint) / relativeSpeed;
}
