namespace Game.Collections;

internal static class CollectionSamples
{
    private static readonly string[] Letters = ["Q", "Ä", "W", "Å", "É", "M", "Ö", "Ñ", "Ø"];

    /// <summary>Each with its name, and below all again with the hardest letters at the size of the score card.</summary>
    [Sample("TileStyles")]
    public static SceneObject TileStyles()
    {
        var tiles = GameData.Instance.RewardTable.Unlockables;
        return new SceneObject("TileStyles")
        {
            new Panel { Fill = Colours.Page },
            tiles.Select((tile, i) => new SceneObject(tile.UnlockableName, Box.At(15 + i % 5 * 144, 24 + i / 5 * 170, 144, 165))
            {
                new SceneObject("Tile", Box.At(14, 0, 116, 116))
                {
                    new LetterTile { Style = tile.Style, Letter = tile.TranslatedDisplayName[..1], Points = i % 10 + 1 },
                },
                Name(tile.TranslatedDisplayName, Box.At(0, 134, 144, 28)),
            }),
            tiles.Select((tile, i) => new SceneObject("Small", Box.At(12 + i % 9 * 81, 1056 + i / 9 * 90, 74, 74))
            {
                new LetterTile { Style = tile.Style, Letter = Letters[(i + i / 9) % Letters.Length], Points = 10, HasShadow = false },
            }),
        };
    }

    [Sample("AllCards")]
    public static SceneObject AllCards() => new("AllCards")
    {
        new Panel { Fill = Colours.Page },
        GameData.Instance.RewardTable.Shards.Select((card, i) => new SceneObject("Card", Box.At(7 + i % 8 * 92, 8 + i / 8 * 120, 92, 116))
        {
            new SceneObject("Ground", Box.At(9, 0, 74, 92)) { new Picture { Name = RewardUtil.GetRarityUiData(card.Rarity).Card2D_FullSprite } },
            new SceneObject("Picture", Box.At(20, 20, 52, 52)) { new Picture { Name = card.ConsumableImage } },
            Name(card.TranslatedDisplayName, Box.At(0, 92, 92, 24), 15),
        }),
    };

    private static SceneObject Name(string name, Box box, float size = 20) =>
        new("Name", box) { new Text { Content = name, Font = Fonts.Small with { Size = size } } };
}
