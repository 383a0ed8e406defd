/*
 * Lays out the tray, the rack and the bag in both its states, and adds the components that run
 * them. The slots are only markers: TileCanvasScript reads position, scale and angle from them,
 * and the tiles take these over. The same slot arrays go into the scene and to the script, so
 * their order decides which tray or rack position each one stands for.
 */
using MatchMain;

namespace Game.Match.Tiles;

/// <summary>Where tiles lie on the mat, and the bag that they come from.</summary>
internal static class TilesLook
{
    private const float RackTile = 94;
    private const float RackStep = RackTile + 5;

    /// <summary>
    /// One angle for each tray slot, by index; a further place in TrayPlaces needs a further angle
    /// here.
    /// </summary>
    private static readonly float[] Turns = [2.2f, -1.4f, 0.8f, -2, -1.2f, 1.2f, -1.8f];

    /// <summary>The top left corners of the tray's tiles.</summary>
    public static IReadOnlyList<SKPoint> TrayPlaces { get; } =
        [new(97, 854), new(239, 854), new(381, 854), new(523, 854), new(168, 1002), new(310, 1002), new(452, 1002)];

    [Template("Match/Tiles")]
    public static SceneObject Make()
    {
        SceneObject[] tray = [.. TrayPlaces.Select(TraySlot)];
        SceneObject[] rack = [.. Enumerable.Range(0, TileCanvasScript.RackSize).Select(RackSlot)];
        var face = new Picture { Name = OpenBag.Awake, TakesHits = false };
        var awake = new SceneObject("Bag", Box.At(272, 1112, 206, 206)) { OpenBag.Make(206, face), new ClipPlayer(BagClips.Rise, BagClips.Drop) };
        var asleep = new SceneObject("Asleep") { SleepingBag(), Letters(), new ClipPlayer(BagClips.Sleep) };
        var bag = new LetterBag { Awake = awake, Face = face, Asleep = asleep };
        return new SceneObject("Tiles")
        {
            new SceneObject("TrayLayout") { tray },
            new SceneObject("RackLayout") { rack },
            awake,
            asleep,
            bag,
            new TileCanvasScript { TraySlots = tray, RackSlots = rack, Bag = bag },
            new TileKeys(),
        };
    }

    private static SceneObject TraySlot(SKPoint corner, int index)
    {
        var slot = new SceneObject($"Slot0{index + 1}", Box.At(corner.X, corner.Y, TileLook.Size, TileLook.Size));

        // TilePlace.Of copies this angle, so a tile dealt to the slot lies just as crooked.
        slot.Box.Angle = Turns[index];
        return slot;
    }

    private static SceneObject RackSlot(int index)
    {
        // Index 3 is centred on 375, with its left edge at 328; index 0 starts at 31 and index 6
        // at 625, in steps of 99.
        var left = 375 - RackTile / 2 + RackStep * (index - 3);
        // This is -18: the box keeps the full 130 and reaches 18 beyond the visible 94 on each
        // side. The scale of about 0.72 shrinks it to size, and tiles need that scale because they
        // are built 130 wide.
        const float inset = (RackTile - TileLook.Size) / 2;
        var slot = new SceneObject($"Slot0{index + 1}", Box.At(left + inset, 716 + inset, TileLook.Size, TileLook.Size));
        slot.Box.Scale = new(RackTile / TileLook.Size);
        return slot;
    }

    /// <summary>It stands on its lower edge while it breathes.</summary>
    private static SceneObject SleepingBag() => new("Bag", Box.At(255, 879, 250, 250).HeldAt(0.5f, 0.08f))
    {
        new Picture { Name = "own/letter-bag-asleep", TakesHits = false },
    };

    private static IEnumerable<SceneObject> Letters()
    {
        (float X, float Y, float Size, float Angle, byte Alpha)[] letters =
            [(477, 973, 42, -5, 180), (517, 931, 60, -12, 220), (566, 878, 88, -18, 255)];
        return letters.Select((z, i) =>
        {
            // The box is 100 square, so each letter's point is centred across it and lies 10 below
            // its middle.
            var letter = new SceneObject($"Z{i}", Box.At(z.X - 50, z.Y - 60, 100, 100))
            {
                new Text { Content = "z", Font = Fonts.Headline with { Size = z.Size }, Colour = SKColors.White.WithAlpha(z.Alpha) },
            };
            letter.Box.Angle = z.Angle;
            return letter;
        });
    }
}
