/*
 * Holds the motions of the letter bag, which LetterBag plays as its mood changes.
 */
namespace Game.Match.Tiles;

internal static class BagClips
{
    private const float Below = -260;

    public static readonly Clip Rise = new("BagRise", 0.3f)
    {
        ClipTrack.ShiftY("", (0, Below), (0.3f, 0, Ease.OutBack)),
    };

    /// <summary>
    /// The last track switches the object off at 0.25 seconds, just as the fall ends, so whoever
    /// plays this needn't hide the bag.
    /// </summary>
    public static readonly Clip Drop = new("BagDrop", 0.25f)
    {
        ClipTrack.ShiftY("", (0, 0), (0.25f, Below, Ease.InCubic)),
        ClipTrack.Active("", (0.249f, 1), (0.25f, 0)),
    };

    /// <summary>It breathes, and each z rises and fades in its turn.</summary>
    public static readonly Clip Sleep = MakeSleep();

    private static Clip MakeSleep()
    {
        var clip = new Clip("BagSleep", 2.4f, loops: true);
        clip.Add(ClipTrack.ScaleY("Bag", (0, 1), (1.2f, 1.03f, Ease.InOutSine), (2.4f, 1, Ease.InOutSine)));
        for (var i = 0; i < 3; i++)
        {
            // The z's start at 0, 0.3 and 0.6 seconds and take 1.8 each. The last ends at 2.4,
            // exactly the clip's length, so a fourth would be cut off by the loop.
            var begin = 0.3f * i;
            clip.Add(ClipTrack.ShiftY($"Z{i}", (begin, 0), (begin + 1.8f, 40)));
            clip.Add(ClipTrack.Opacity($"Z{i}", (begin, 0), (begin + 0.3f, 1), (begin + 1, 1), (begin + 1.8f, 0)));
        }

        return clip;
    }
}
