/*
 * Builds the scenery of the first screens: sky, blossom with a face, a row of bobbing friends, the
 * hill and a word in tiles. Make puts the tree together and returns the Meadow component in it,
 * through which callers change petals and word later. Tiles serves both Make, where the word
 * stands still, and Meadow.Spell, where each tile flips in.
 */
namespace Game.Start;

internal static class MeadowLook
{
    private const float Bobs = 2;

    private static readonly (string Name, float X, float Y, float Size)[] Friends =
    [
        ("rabbit-face", 116, 794, 136), ("panda", 252, 782, 142), ("fox", 375, 760, 150), ("koala", 508, 782, 142), ("frog", 638, 798, 132),
    ];

    /// <param name="lift">How much higher the friends stand, behind larger tiles.</param>
    public static Meadow Make(string word, bool isAwake, float lift = 0)
    {
        var (blossom, face) = (new BlossomMeter { Unfilled = Colours.SurfaceQuiet }, new Picture());
        var tiles = new SceneObject("Word") { Tiles(word, flips: false) };
        var meadow = new Meadow { Blossom = blossom, Face = face, Word = tiles };
        _ = new SceneObject("Meadow")
        {
            new Picture { Name = "own/loading-sky", Fit = PictureFit.Cover },
            new SceneObject("Blossom", Box.Around(new(375, 436), 452)) { blossom },
            new SceneObject("Face", Box.Around(new(375, 436), 176)) { face },
            Friends.Select((friend, index) => new SceneObject(friend.Name, Box.Around(new(friend.X, friend.Y - lift), friend.Size))
            {
                new Picture { Name = "objects/" + friend.Name },
                new ClipPlayer(Bob(index)) { PlaysAtOnce = true },
            }),
            new SceneObject("Hill") { new Picture { Name = "own/loading-hill", Fit = PictureFit.Cover } },
            tiles,
            meadow,
        };
        blossom.Jump(isAwake ? 5 : 0);
        // The count goes back in through Petals because its setter also names the face picture,
        // which has no name until then.
        meadow.Petals = blossom.Filled;
        return meadow;
    }

    /// <summary>They stand on the hill's bow, and are larger when there are few.</summary>
    public static IEnumerable<SceneObject> Tiles(string word, bool flips)
    {
        var size = word.Length > 5 ? 92 : 118;
        return word.Select((letter, index) =>
        {
            // Counted from the middle of the word: five letters are 123 apart, so the first gets
            // -246, stands 18 lower than the middle one and is tilted by about 4.7.
            var aside = (index - (word.Length - 1) / 2f) * (size + 5);
            var place = new SKPoint(375 + aside, 862 + aside * aside / 3300);
            var tile = ShownTile.Make(letter, Box.Around(place, size), angle: -aside / 52);
            if (flips)
            {
                // The tile starts with no width, so it can't be seen before its turn in the flip.
                tile.Box.Scale = new(0, 1);
                tile.Add(new ClipPlayer(Flip(0.05f * index)) { PlaysAtOnce = true });
            }

            return tile;
        });
    }

    private static Clip Flip(float at) => new("Flip", at + 0.25f) { ClipTrack.ScaleX("", (at, 0), (at + 0.25f, 1, Ease.OutBack)) };

    private static Clip Bob(int index)
    {
        // Each friend starts 0.22 after the one before. The fifth starts at 0.98 and is back at
        // 1.53, within the loop of 2; an eighth would run past its end.
        var at = 0.1f + 0.22f * index;
        return new Clip("Bob", Bobs, loops: true)
        {
            ClipTrack.ShiftY("", (at, 0), (at + 0.25f, 10, Ease.OutQuad), (at + 0.55f, 0, Ease.InSine)),
        };
    }
}
