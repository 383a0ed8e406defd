/*
 * Builds the whole tiles hub page. Make creates the slide with its required parts, stacks banners,
 * tabs, sort row and both lists in one scrolling column, and sets the title and the tile in use
 * above it. The private factories build the banner strip and the two kinds of banner in it. Only
 * structure is decided here: TilesHubSlide attaches the handlers in Wake and fills in the content
 * in Initialise.
 */
namespace Game.Collections;

internal static class TilesHubLook
{
    /// <summary>
    /// Shared by the rows of the page. The inventory grid is fitted to it: four cells of 166 and
    /// three gaps of 12.66 make 701.98, so a wider cell or gap would no longer fit four across.
    /// </summary>
    private const float Width = 702;

    /// <summary>
    /// Letter, height and tilt for the four sample tiles on a set's banner; the outer two and the
    /// inner two each share a height.
    /// </summary>
    private static readonly (char Letter, float Y, float Angle)[] Word =
        [('W', -8, 10), ('O', 10, 3), ('R', 10, -3), ('D', -8, -10)];

    /// <summary>
    /// ShowInventory in SlidesScript asks for the TilesHub template by name, so a change here shows
    /// in that slide as well.
    /// </summary>
    [Template("Prefabs/Slides/TilesHub")]
    public static SceneObject Make()
    {
        // The entry factories are passed as delegates because the slide builds its entries anew on
        // each spawn.
        var hub = new TilesHubSlide
        {
            MakeAlbumItem = HubEntryLook.Album,
            MakeInventoryItem = HubEntryLook.Inventory,
            Banners = Banners(),
            InProgress = new("InProgress") { new Column { Spacing = 20 } },
            Inventory = new("Inventory") { new Grid { Cell = new(166, 204), Columns = 4, Spacing = 12.66f, RowSpacing = 16 } },
            AllCompleted = RewardsLook.AllDone(),
            Tabs = new(),
            SortingTypeText = new Text { Marks = true },
            PreviousSortButton = Buttons.Sign("caret-left-bold", 26),
            NextSortButton = Buttons.Sign("caret-right-bold", 26),
            AboutButton = Buttons.Sign("info-bold", 34),
            EquippedButton = new Button { Side = 5, Shadow = Shadows.Pill },
            EquippedTileItem = TileLook.Tile(Box.Around(new(194, 26), 90), -5),
        };
        // Placed inside the list, so the message goes away together with it when the player
        // switches to the inventory.
        hub.InProgress.Add(hub.AllCompleted);
        var list = new ScrollList(new Column { Spacing = 18, Padding = new Edges(24, 14, 24, 48) });
        // Both lists stand in the same column, and the slide keeps one of them inactive, so they
        // take turns below the sort row.
        list.Content.Add(
        [
            hub.Banners.Object,
            new SceneObject("Tabs", Box.Sized(Width, 72)) { hub.Tabs },
            new SceneObject("Sort", Box.Sized(Width, 58))
            {
                new SceneObject("PreviousSort", Box.Sized(54, 54, -218, 2)) { hub.PreviousSortButton },
                new SceneObject("Words", Box.Sized(370, 54)) { hub.SortingTypeText },
                new SceneObject("NextSort", Box.Sized(54, 54, 218, 2)) { hub.NextSortButton },
            },
            hub.InProgress,
            hub.Inventory,
        ]);
        // The list begins at y 208, below the title row, which ends at 186, and the tile in use,
        // which ends at 180.
        return PageLook.Make(
            hub,
            null,
            new SceneObject("List", Box.At(0, 208, Stage.Width, Stage.Height - 208)) { list },
            new SceneObject("Head", Box.At(32, 106, 430, 80))
            {
                new Row { Spacing = 22 },
                new SceneObject("Title") { new Text { Key = "tiles_hub_title", Font = Fonts.Title, ShrinkTo = 0.7f } },
                new SceneObject("AboutTiles", Box.Sized(56, 56)) { hub.AboutButton },
            },
            new SceneObject("InUse", Box.At(478, 112, 230, 68))
            {
                hub.EquippedButton,
                new SceneObject("Words", Box.At(14, 0, 128, 68)) { new Text { Key = "tile_in_use", Font = Fonts.Name, ShrinkTo = 0.7f } },
                hub.EquippedTileItem.Object,
            });
    }

    private static HubBanners Banners()
    {
        // Made first because the PageView needs it as its Pages and the row needs it as a child.
        var pages = new SceneObject("Pages");
        var banners = new HubBanners { MakeSetItem = Set, MakePreviewItem = Preview, Scroll = new PageView { Pages = pages, Step = 668 } };
        _ = new SceneObject("Banners", Box.Sized(Width, 180))
        {
            new SceneObject("Row", Box.Inset(0, 0, 50, 0)) { banners.Scroll, pages },
            banners,
        };
        return banners;
    }

    private static ThemedSetItem Set()
    {
        var button = new Button { Radius = Radii.Sheet, Side = 6 };
        // Tiles are centred at (i - 1.5) * 78, which gives -117, -39, 39 and 117. At 76 wide they
        // stand 2 apart before tilting. The 1.5 centres exactly four, so another letter count
        // needs another middle.
        var item = new ThemedSetItem
        {
            Banner = new(),
            Tiles =
            [
                .. Word.Select((tile, i) =>
                    TileLook.Tile(Box.Sized(76, 76, (i - 1.5f) * 78, tile.Y), tile.Angle, tile.Letter)),
            ],
            Buttons = [button],
        };
        // Both anchors sit on the middle of the right edge, so the tiles keep their distance from
        // it however wide the banner is. The last tile's centre lies at -192 + 117, or 75 from
        // that edge.
        var tiles = new Box { AnchorMin = new(1, 0.5f), AnchorMax = new(1, 0.5f), Offset = new(-192, 4) };
        _ = new SceneObject("SetBanner", Box.Inset(0, 0, 0, 8))
        {
            button,
            new SceneObject("Banner") { item.Banner },
            new SceneObject("Tiles", tiles) { item.Tiles.Select(tile => tile.Object) },
            item,
        };
        return item;
    }

    /// <summary>
    /// Has a plain panel where the set banner has a button.
    /// </summary>
    private static JourneysPreviewItem Preview()
    {
        var item = new JourneysPreviewItem { Banner = new() };
        _ = new SceneObject("JourneyBanner", Box.Inset(0, 0, 0, 8)) { new Panel { Radius = Radii.Sheet }, item.Banner, item };
        return item;
    }
}
