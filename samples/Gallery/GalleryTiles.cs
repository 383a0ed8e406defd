/*
 * Draws a reference sheet for the letter tile: its measurements, its holds on a mat, seven styles,
 * the card's slots and the blossom meter. Make joins the sections in drawing order; Style and
 * Meter are called once per index through SelectMany, while the others loop over their own tables.
 * Each section yields an object and then its caption, both placed from the same index so that they
 * stay aligned. Pointer draws the lines that tie the parts of the big tile to their names.
 */
using static Game.Gallery.Captions;

namespace Game.Gallery;

/// <summary>Every look of a letter tile, its places and the blossom.</summary>
internal static class GalleryTiles
{
    [Sample("GalleryTiles")]
    [Template("Scenes/GalleryTiles")]
    public static SceneObject Make() => new("GalleryTiles")
    {
        new Panel { Fill = Colours.Page },
        Write("Letter tile", Fonts.Title with { Size = 46 }, 32, 61),
        Anatomy(),
        Mat(),
        Write("Styles", Heading, 32, 706),
        Enumerable.Range(0, 7).SelectMany(Style),
        Write("Slots on the card (74)", Heading, 32, 898),
        Slots(),
        Write("Full card: one petal for every filled line", Heading, 32, 1110),
        Enumerable.Range(0, 6).SelectMany(Meter),
    };

    /// <summary>
    /// The tile is 270 wide, which is the S of the captions. The From points are picked by hand on
    /// the tile at x 62, y 96, so moving or resizing it means moving them too. For example, 0.105 S
    /// is about 28, so the Side dot at y 378 lies below the face's bottom edge at 366.
    /// </summary>
    private static IEnumerable<SceneObject> Anatomy()
    {
        yield return new SceneObject("Big", Box.At(62, 96, 270, 270)) { new LetterTile { Letter = "A", Points = 1 } };
        (string Name, string Text, float Y, SKPoint From)[] parts =
        [
            ("Face", "S × S, radius 0.205 S", 108, new(320, 116)),
            ("Dish", "inset 0.065 S, radius 0.15 S", 166, new(278, 166)),
            ("Letter", "800, size 0.76 S", 224, new(226, 214)),
            ("Points", "800, size 0.22 S", 290, new(305, 328)),
            ("Side", "0.105 S below the face", 348, new(292, 378)),
            ("Shadow", "0.16 S below, blur sigma 0.06 S", 406, new(256, 400)),
        ];
        foreach (var (name, text, y, from) in parts)
        {
            // The line ends 10 short of the caption at x 394, and 4 above its baseline. The object
            // gets no box of its own, because both points are given in the scene's coordinates.
            yield return new SceneObject(name + "Line") { new Pointer(from, new SKPoint(384, y - 4)) };
            yield return Write(name, Heading with { Size = 25 }, 394, y);
            yield return Write(text, Note, 394, y + 24);
        }
    }

    private static IEnumerable<SceneObject> Mat()
    {
        // Comes first so that the tiles are drawn on top of it.
        yield return new SceneObject("Mat", Box.At(24, 466, 702, 150)) { new Panel { Fill = Colours.Mat, Radius = 40 } };
        (string Name, string Letter, int Points, float Size, TileHold Hold)[] tiles =
        [
            ("Tray", "W", 4, 96, TileHold.Rests),
            ("Hover", "O", 1, 96, TileHold.Hovered),
            ("Held", "R", 1, 96, TileHold.Held),
            ("Rack", "D", 2, 96, TileHold.Rests),
            ("Card", "S", 1, 74, TileHold.Rests),
        ];
        for (var i = 0; i < tiles.Length; i++)
        {
            var (name, letter, points, size, hold) = tiles[i];
            // Tiles are placed by their middles, 138 apart, so the smaller one keeps the rhythm:
            // the last has its middle at 652 and starts at 652 − 37 = 615.
            var centre = 100 + 138 * i;
            // The 74 tile stands as on a card, without a shadow. It starts 14 lower, which brings
            // its middle to 539, near the 536 of the larger ones.
            var tile = new SceneObject(name, Box.At(centre - size / 2, size < 90 ? 502 : 488, size, size))
            {
                new LetterTile { Letter = letter, Points = points, Hold = hold, HasShadow = size > 90 },
            };
            // The first tile alone is tilted; the others stay straight.
            tile.Box.Angle = i == 0 ? 2.2f : 0;
            yield return tile;
            yield return Write(name, Note, centre, 644, Align.Centre);
        }
    }

    /// <summary>
    /// Place is 0 to 6 and picks from two arrays that run in parallel; any other value throws. A
    /// further style needs an entry in both and a longer range in Make.
    /// </summary>
    private static IEnumerable<SceneObject> Style(int place)
    {
        var (letter, points) = new[] { ("Q", 10), ("B", 3), ("M", 3), ("A", 1), ("E", 1), ("Z", 10), ("", 0) }[place];
        var style = TileStyle.Named(new[] { "Classic", "Berry", "Night", "Mint", "Sunset", "Lagoon", "Wildcard" }[place]);
        yield return new SceneObject(style.Name, Box.At(32 + 100 * place, 724, 86, 86))
        {
            new LetterTile { Style = style, Letter = letter, Points = points },
        };
        // 75 is the tile's left edge 32 plus half its width of 86. The caption uses the name of
        // the style that was found, not the text it was looked up by.
        yield return Write(style.Name, Note, 75 + 100 * place, 844, Align.Centre);
    }

    /// <summary>
    /// Each entry holds a new LetterSlot that goes straight into its own object, so no slot is
    /// shared. Two pairs of entries have the same name, so a search by name can't tell them apart.
    /// </summary>
    private static IEnumerable<SceneObject> Slots()
    {
        yield return new SceneObject("Card", Box.At(24, 916, 702, 148)) { new Panel { Radius = 40 } };
        (string Name, LetterSlot Slot)[] slots =
        [
            ("Empty", new()),
            ("Letter", new() { Bonus = Bonus.DoubleLetter }),
            ("Letter", new() { Bonus = Bonus.TripleLetter }),
            ("Word", new() { Bonus = Bonus.DoubleWord }),
            ("Word", new() { Bonus = Bonus.TripleWord }),
            ("Preview", new() { Filling = SlotFilling.Preview, Letter = "P", Points = 9 }),
            ("Bonus", new() { Filling = SlotFilling.Preview, Letter = "Y", Points = 12, Bonus = Bonus.DoubleLetter }),
            ("Hint", new() { Filling = SlotFilling.Hint, Letter = "H" }),
        ];
        for (var i = 0; i < slots.Length; i++)
        {
            // Eight slots of 74 with gaps of 10 start at x 44 and end at 706, which leaves 20 free
            // at both ends of the card.
            yield return new SceneObject(slots[i].Name, Box.At(44 + 84 * i, 934, 74, 74)) { slots[i].Slot };
            yield return Write(slots[i].Name, Note, 81 + 84 * i, 1038, Align.Centre);
        }
    }

    private static IEnumerable<SceneObject> Meter(int filled)
    {
        // Filled, from 0 to 5, is both the number of petals shown and the column. For 5 the middle
        // is 84 + 590 = 674, and the box starts 55 to its left.
        var centre = 84 + 118 * filled;
        yield return new SceneObject($"Meter{filled}", Box.At(centre - 55, 1127, 110, 110))
        {
            new BlossomMeter { Filled = filled },
            new SceneObject("Bonus") { new Text { Content = "+100", Font = Fonts.Chip with { Size = 17.6f }, Colour = Colours.Text } },
        };
        yield return Write($"{filled} of 5", Note, centre, 1264, Align.Centre);
    }

    /// <summary>A dot on a part, and a line to its name.</summary>
    private sealed class Pointer(SKPoint from, SKPoint to) : Drawable
    {
        /// <summary>
        /// One paint serves both shapes: the circle is filled, and the stroke width counts for the
        /// line.
        /// </summary>
        private readonly SKPaint paint = new() { Color = Colours.Text, IsAntialias = true, StrokeWidth = 3 };

        protected override void Draw(SKCanvas canvas, SKRect rect, float opacity)
        {
            // The points are relative to the drawable's top left corner, so the corner is added to
            // get canvas coordinates.
            var corner = rect.Location;
            canvas.DrawCircle(from + corner, 6, paint);
            canvas.DrawLine(from + corner, to + corner, paint);
        }
    }
}
