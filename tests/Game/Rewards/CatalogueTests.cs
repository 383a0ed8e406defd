/*
 * Checks the shipped reward tables and the painted tiles for gaps a player would see. One test
 * gathers the text keys and picture names of all rewards and looks each up in the languages and
 * the picture files. The others paint tiles into bitmaps with Paint, find the pixels of letters
 * and points with Ink, and measure contrast or position there. A new style, card or language
 * therefore has to meet these checks before the suite passes.
 */
using Engine;
using Game.Look;
using Game.Rewards;
using Game.Widgets;
using Global;
using SkiaSharp;
using static Game.Tests.Rewards.Winnings;

namespace Game.Tests.Rewards;

public sealed class CatalogueTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void All_that_can_be_won_has_its_picture_and_its_name_in_every_language()
    {
        var tiers = Enumerable.Range(0, 6).Select(GameData.Instance.ProgressionTierVisualsConfig.GetProgressionTierVisualsSettings).ToList();
        // Taken through RewardUtil, as the game does, so a rarity without display data shows up
        // here.
        var rarities = Rarities.All.Select(RewardUtil.GetRarityUiData).ToList();
        string[] terms =
        [
            .. Table.Unlockables.Select(tile => tile.UnlockableNameTranslationKey),
            .. Table.Shards.Select(card => card.ConsumableNameTranslationKey),
            .. Table.LootBoxes.Select(box => box.NameTranslationKey),
            .. Table.ThemedSets.SelectMany(set => new[] { set.NameTranslationFullKey, set.NameTranslationPrefixKey }),
            .. tiers.SelectMany(tier => new[] { tier.FrameTitleKey, tier.TierTitleKey }),
            .. rarities.Select(rarity => rarity.NameTranslationKey),
        ];
        string?[] pictures =
        [
            .. Table.Shards.Select(card => card.ConsumableImage),
            .. Table.LootBoxes.SelectMany(box => new[] { box.LootBoxImage, box.IsCardPackType ? box.CardPackFoilMaterial : box.OpenImage }),
            .. Table.LootBoxes.SelectMany(box => box.Roll()).Select(RewardPictures.NameOf),
            .. Table.ThemedSets.SelectMany(set => new[] { set.CardPackStickerSprite, set.CollectionBanner, set.Head }),
            .. rarities.SelectMany(rarity => new[] { rarity.Card2D_FullSprite, rarity.Card3D_FrontMaterial3D, rarity.RaritySprite, rarity.Ribbon }),
            .. Enumerable.Range(1, 80).Select(ProgressionUtils.GetFrameSpriteForLevel),
            .. Enum.GetValues<ProgressionConsumableType>().Select(type => RewardPictures.NameOf(ConsumableKinds.CurrencyOf(type))),
        ];

        // Except leaves the languages that lack the term, so a failure names them.
        Assert.All(terms, term => Assert.Empty(TextTables.Languages.Except(TextTables.Shipped.Terms[term].Keys)));
        Assert.All(pictures, picture => Assert.True(PictureFile.Has(picture!), picture));
        // Fixed totals catch an entry that got lost or was added unawares. Cards are counted by
        // id, so one that is listed twice counts once.
        Assert.Equal((38, 124), (Table.Unlockables.Count, Table.Shards.DistinctBy(card => card.ConsumableID).Count()));
        Assert.All(Table.Unlockables, tile => Assert.Equal(tile.UnlockableName, tile.Style.Name));
        Assert.All(Table.ThemedSets, set => Assert.Equal(RewardTerms.THEMED_SET_VALID_UNLOCKABLE_AMOUNT, set.AssociatedTiles.Count));
        Assert.All(Table.Shards, card => Assert.True(RewardUtil.GetShardThreshold(card.ConsumableID, Data) > 0));
        Assert.All(Table.LootBoxes, box => Assert.NotEmpty(box.Rewards));
        // Each rarity needs as many threshold overrides as it has generic tiles, so whoever adds
        // such a tile must add an override too.
        Assert.All(Rarities.All, rarity => Assert.Equal(
            TileRewardUtil.GetAllTilesOfType(TileCollectionType.Generic).Count(tile => tile.Rarity == rarity),
            Table.UnlockablesConfigurationData.ThresholdOverridesFor(rarity).Count));
        Assert.Empty(game.Errors);
    }

    /// <summary>Measured on the painted tile, against whatever lies below the ink; single specks of a pattern may be closer.</summary>
    [Fact]
    public void Letters_and_points_stand_out_from_every_style_by_four_to_one() => Assert.All(TileStyle.All.Where(style => !style.Name.Contains("Wildcard", StringComparison.Ordinal)), style =>
    {
        // The same tile without letter or points, to read the colour that lies under each ink
        // pixel.
        using var bare = Paint(style, "", "");
        foreach (var (letter, points) in new[] { ("W", ""), ("M", ""), ("Å", ""), ("I", ""), ("", "10") })
        {
            var contrasts = Ink(style, letter, points).Select(at => Contrast(style.Ink, bare.GetPixel(at.X, at.Y))).Order().ToList();
            // Skips the lowest twentieth: of 400 ink pixels the 20 with the least contrast are
            // passed over and the next one counts.
            var weakest = contrasts[contrasts.Count / 20];
            Assert.True(weakest >= 4, $"{style.Name} {letter}{points}: {weakest:F2}");
        }
    });

    [Theory]
    [InlineData("Ä")]
    [InlineData("Å")]
    [InlineData("Ö")]
    [InlineData("Ñ")]
    public void Marks_above_letters_keep_clear_of_the_rim(string letter)
    {
        // The edge lies at 11.5 units, scaled like the picture to about 8.5 pixels. With one pixel
        // of distance, the topmost ink may start at row 10 at the earliest.
        const float DishBegins = (5 + 6.5f) * 0.74f;
        Assert.True(Ink(TileStyle.Classic, letter, "1").Min(at => at.Y) > DishBegins + 1);
    }

    /// <summary>At the size of the score card.</summary>
    private static SKBitmap Paint(TileStyle style, string letter, string points)
    {
        // Width and height are cut to whole pixels, and both the mask and the bare tile come from
        // here, so their coordinates match.
        var picture = new TileDrawing(style, letter, points).Picture;
        var bitmap = new SKBitmap((int)(picture.Size.Width * 0.74f), (int)(picture.Size.Height * 0.74f));
        using var canvas = new SKCanvas(bitmap);
        picture.Draw(canvas, bitmap.Info.Rect);
        return bitmap;
    }

    private static List<SKPointI> Ink(TileStyle style, string letter, string points)
    {
        // With all surfaces black and only the ink white, brightness alone tells where ink lies,
        // whatever the style's real colours are.
        var black = new TileStyle.Pair(SKColors.Black, SKColors.Black);
        using var mask = Paint(new(style.Name, black, black, black, SKColors.White, SKColors.Transparent), letter, points);
        return
        [
            .. from y in Enumerable.Range(0, mask.Height)
               from x in Enumerable.Range(0, mask.Width)
               where mask.GetPixel(x, y).Red > 127
               select new SKPointI(x, y),
        ];
    }

    private static double Contrast(SKColor one, SKColor other)
    {
        // The contrast ratio of the web accessibility guidelines, from 1 for equal colours to 1.05
        // / 0.05 = 21 for black and white. The order of the colours doesn't matter.
        var (a, b) = (Luminance(one) + 0.05, Luminance(other) + 0.05);
        return Math.Max(a, b) / Math.Min(a, b);

        static double Luminance(SKColor colour) => 0.2126 * Light(colour.Red) + 0.7152 * Light(colour.Green) + 0.0722 * Light(colour.Blue);

        // Turns an sRGB byte into linear light: the lowest values, up to 10, lie on the straight
        // part of the curve and the rest on the power part.
        static double Light(byte part) => part <= 10 ? part / 255.0 / 12.92 : Math.Pow((part / 255.0 + 0.055) / 1.055, 2.4);
    }
}
