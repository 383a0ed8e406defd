/*
 * Builds the scenes of the notes that explain tile cards, each registered under a prefab path.
 * Each method makes its button first, passes it to Sheet for the shared layout, and then gives the
 * same button to the popup component, so the popup hears the button that is shown. Sheet puts the
 * note's own pictures after the common rays and stars.
 */
namespace Game.Rewards;

internal static class TileNotesLook
{
    /// <summary>
    /// The order counts: Card gives the first three a common card and the fourth a rare one.
    /// </summary>
    private static readonly string[] Fruit = ["strawberry", "blueberries", "cherries", "shortcake"];

    [Template("Prefabs/Popups/TilesOverviewPopup")]
    public static SceneObject Overview()
    {
        var ok = Buttons.Primary("popup_ok");
        return Sheet(
                "about_tiles_title",
                "tiles_overview_desc",
                ok,
                [
                    House.Picture("own/card-pack-common", Box.At(26, 44, 124, 150)),
                    House.Picture("signs/arrow-right-bold", Box.At(160, 96, 44, 44)),
                    .. Fruit.Select(Card),
                    House.Picture("signs/arrow-right-bold", Box.At(394, 96, 44, 44)),
                    ShownTile.Make('A', Box.At(456, 50, 124, 124), -6, TileStyle.Named("Berry")),
                ])
            .Close()
            .Build(new NoticePopup { ContinueButton = ok });
    }

    [Template("Prefabs/Popups/TilesMigrationIntroPopup")]
    public static SceneObject Migration()
    {
        var next = Buttons.Primary("button_continue");
        // The picture is fixed at three rare shards, whatever rewards the popup is later
        // initialized with. Unlike Overview, this sheet gets no Close().
        return Sheet(
            "tiles_migration_title", "tiles_migration_desc", next,
            PrizePicture.Make(Box.Sized(180, 180), new(EventCurrencies.ShardRare, 3)))
            .Build(new TilesMigrationPopup { ContinueButton = next });
    }

    [Template("Prefabs/Popups/TilesMigrationInProgressGiftPopup")]
    public static SceneObject MigrationGift()
    {
        var next = Buttons.Primary("button_continue");
        return Sheet(
            "tiles_migration_gift_title", "tiles_migration_gift_desc", next,
            House.Picture("own/gift-coins-closed", Box.Sized(200, 200)))
            .Build(new NoticePopup { ContinueButton = next });
    }

    private static PopupBuilder Sheet(string title, string body, Button button, params IEnumerable<SceneObject> things)
    {
        // The ground comes from the rare rarity for each note, whatever cards it shows.
        var colours = new RarityUiData(Rarity.Rare).Ground;
        return new PopupBuilder()
            .Art(
                new Panel { Fill = Fill.Round((0, colours[0]), (1, colours[1])) },
                234,
                [PrizeClips.TurningRays(Box.Sized(700, 700)), House.Star(520, 26, 26), House.Star(28, 204, 24), .. things])
            .Title(title)
            .Body(body)
            .Button(button, width: 380);
    }

    private static SceneObject Card(string fruit, int i)
    {
        // Two columns, 68 apart, and rows 88 apart: index 3 lands at 232 + 68 = 300 and 30 + 88 =
        // 118.
        var card = House.Picture(i < 3 ? "own/tile-card-common" : "own/tile-card-rare", Box.At(232 + i % 2 * 68, 30 + i / 2 * 88, 64, 84));
        card.Add(new SceneObject("Disc", Box.At(8, 9, 48, 48)) { new Ellipse(), House.Picture("objects/" + fruit, Box.Inset(3, 3, 3, 3)) });
        return card;
    }
}
