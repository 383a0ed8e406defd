/*
 * Builds all tip panels of a match under the template name "Match/Tips", in one list for regular
 * matches and one for the daily challenge. Both lists go into the scene and to QuickTipController.
 * Panel gives each tip its card and title; Tip adds a picture and words, while Squares lays out
 * its own grid. The small builders at the end draw the pictures from the game's own tiles, slots
 * and blossoms.
 */
using MatchMain;

namespace Game.Match.Messages;

/// <summary>The white panel with a tip. It stands on its lower edge and is as high as the tip needs.</summary>
internal static class TipsLook
{
    private const float Bottom = 1198;

    [Template("Match/Tips")]
    public static SceneObject Make()
    {
        // A new tip belongs in one of these two arrays, since the scene and the controller are
        // both filled from them.
        SceneObject[] regular =
        [
            Squares(),
            Tip("FullCard", "tip_full_card", Blossom(), new QuintleTip()),
            Tip("Rounds", "tip_rounds", Multiplier()),
            Tip("Wildcard", "tip_wildcard", Wildcard()),
            Tip("Swap", "tip_swap", Row(Tile('Q'), Picture("signs/arrows-clockwise-bold", 56, Colours.Purple), Tile('E'))),
            Tip("LongLines", "tip_long_lines", Word()),
        ];
        SceneObject[] daily =
        [
            Tip("ExactWords", "tip_daily_exact", Word()),
            Tip("Streak", "tip_daily_streak", Picture("objects/sun-with-face", 108)),
            Tip("Hints", "tip_daily_hints", Picture("objects/light-bulb", 104)),
        ];
        return new SceneObject("Tips")
        {
            regular,
            daily,
            new QuickTipController { RegularTips = regular, DailyChallengeTips = daily },
        };
    }

    /// <summary>
    /// Two rows of two squares, each with its name to the right. A name in the left column ends at
    /// 40 + 86 + 228 = 354, before the right column begins at 372.
    /// </summary>
    private static SceneObject Squares()
    {
        (TileType Square, string Name, float X, float Y)[] squares =
        [
            (TileType.DL, "tip_double_letter", 40, 114),
            (TileType.DW, "tip_double_word", 372, 114),
            (TileType.TL, "tip_triple_letter", 40, 214),
            (TileType.TW, "tip_triple_word", 372, 214),
        ];
        var panel = Panel("BonusSquares", 330, "tip_bonus_squares");
        // The texts get no key here; each is paired with its term and left to MultiplierTip.
        var names = new List<(Text, string)>();
        foreach (var (square, name, x, y) in squares)
        {
            var text = new Text { Font = Fonts.Subheading, Align = Align.Left, ShrinkTo = 0.7f };
            names.Add((text, name));
            panel.Add(new SceneObject(name, Box.At(x, y, 74, 74))
            {
                new LetterSlot { Bonus = BonusSquares.Of(square) },
            });
            // The name starts 12 beside the 74 wide square, and 12 lower, so that its height of 50
            // is centred on it.
            panel.Add(new SceneObject("Name", Box.At(x + 86, y + 12, 228, 50)) { text });
        }

        panel.Add(new MultiplierTip { Names = names });
        return panel;
    }

    /// <summary>
    /// One term serves two texts: "tip_swap" is the title and "tip_swap_words" the explanation, so
    /// a new tip needs both. The picture ends at 216 and the words at 308, within the panel's 330.
    /// </summary>
    private static SceneObject Tip(string name, string term, SceneObject picture, SceneComponent? mark = null)
    {
        var panel = Panel(name, 330, term);
        panel.Add(new SceneObject("Picture", Box.At(40, 100, 622, 116)) { picture });
        panel.Add(new SceneObject("Words", Box.At(70, 224, 562, 84)) { new Text { Key = term + "_words", Wraps = true } });
        // Only the full card's tip brings a mark, the component that tells it from the others.
        if (mark != null)
        {
            panel.Add(mark);
        }

        return panel;
    }

    /// <summary>
    /// The top is reckoned from the lower edge: a height of 330 starts at 1198 - 330 = 868, and a
    /// taller panel grows upwards.
    /// </summary>
    private static SceneObject Panel(string name, float height, string term) => new(name, Box.At(24, Bottom - height, 702, height))
    {
        House.Card(),
        new SceneObject("Title", Box.At(30, 24, 642, 66)) { new Text { Key = term, Font = Fonts.ButtonLarge, ShrinkTo = 0.7f } },
    };

    private static SceneObject Row(params SceneObject[] parts) => new("Row") { new Row { Along = Place.Middle, Spacing = 8 }, parts };

    private static SceneObject Tile(char letter) => ShownTile.Make(letter, TilePlace());

    private static SceneObject Wildcard() => new("Tile", TilePlace()) { new LetterTile { Style = TileStyle.Wildcard } };

    /// <summary>
    /// Makes a new box at each call, so that the tiles of a row don't share one.
    /// </summary>
    private static Box TilePlace() => Box.Sized(92, 92, 0, 4);

    /// <summary>
    /// One slot for each character of the translated word. Seven take 7 × 74 + 6 × 8 = 566 of the
    /// picture's 622, and eight would need 648.
    /// </summary>
    private static SceneObject Word() => Row([.. Texts.Get("tip_word").Select(Slot)]);

    private static SceneObject Slot(char letter) => new("Slot", Box.Sized(74, 74))
    {
        new LetterSlot { Filling = SlotFilling.Preview, Letter = $"{letter}" },
    };

    private static SceneObject Picture(string name, float size, SKColor? tint = null) =>
        new("Picture", Box.Sized(size, size)) { new Picture { Name = name, Tint = tint } };

    /// <summary>
    /// A sample with the meter at five; its "+100" is fixed text and doesn't follow the score
    /// rules.
    /// </summary>
    private static SceneObject Blossom()
    {
        var petals = new BlossomMeter();
        petals.Jump(5);
        return new SceneObject("Blossom", Box.Sized(124, 124))
        {
            petals,
            new SceneObject("Bonus") { new Text { Content = "+100", Font = Fonts.Small } },
        };
    }

    private static SceneObject Multiplier() => new("Blossom", Box.Sized(112, 112))
    {
        new Blossom { Colour = Colours.Purple, Side = Colours.SidePurple, SideHeight = 8 },
        new SceneObject("Number") { new Text { Content = "×5", Font = Fonts.Score, Colour = SKColors.White } },
    };
}
