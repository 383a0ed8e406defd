/*
 * Builds the object trees for the two kinds of entry in the tiles hub: a wide album card and a
 * small inventory tile. Each factory first creates the component with its required parts, then
 * nests those parts in a tree that also holds the component, and returns the component alone. No
 * tile data is known here; it arrives when the slide calls Initialize on the result. TilesHubLook
 * hands both factories to TilesHubSlide, which runs them once for each entry it spawns.
 */
namespace Game.Collections;

/// <summary>What the hub's two lists hold.</summary>
internal static class HubEntryLook
{
    /// <summary>
    /// The tracks find their targets by object name, so "Tile" and "Selected" must match the names
    /// given in Inventory(). The tile rises 26 by 0.15 s, lands at 0.3 s, bounces 6 and is back at
    /// 0 by 0.45 s, so a finished hop leaves it where it started.
    /// </summary>
    private static readonly Clip Hop = new("Inventory_Hop", 0.45f)
    {
        ClipTrack.ShiftY("Tile", (0, 0), (0.15f, 26, Ease.OutQuad), (0.3f, 0, Ease.InSine), (0.37f, 6, Ease.OutQuad), (0.45f, 0)),
        ClipTrack.Scale("Selected", (0, 0), (0.35f, 1, Ease.OutBack)),
    };

    public static TileAlbumItem Album()
    {
        // Held in a local because it is used twice in the initializer below, as the Pack property
        // and as a child of FindCardsInPacks, and an object's own properties can't be read there.
        var pack = new Picture { TakesHits = false };
        var item = new TileAlbumItem
        {
            Button = new Button { Radius = Radii.Sheet, Side = 6, Shadow = Shadows.Card },
            TileNameTitle = new Text { Font = Fonts.Heading, Align = Align.Left, ShrinkTo = 0.65f },
            TileItem = TileLook.Tile(Box.Around(new(101, 86), 136), 4),
            Background = new() { TakesHits = false },
            RarityIcon = new RarityMark(22, onPill: true),
            EpicEffect = TileLook.Stars((20, 30, 26), (184, 44, 20), (182, 150, 26), (18, 140, 16)),
            Animator = new ClipPlayer(TileLook.IdleSpin),
            Pack = pack,
            FindCardsInPacks = new("InPacks", Box.At(456, 18, 226, 44))
            {
                new Row { Along = Place.End, Spacing = 8 },
                new SceneObject("Pack", Box.Sized(34, 44)) { pack },
                new SceneObject("Words") { new Text { Key = "tiles_hub_in_card_packs", Font = Fonts.Note, Colour = Colours.TextSoft } },
            },
            EventButton = Buttons.Quiet("tile_album_go_to_event"),
            Cards = TileCardLook.SmallRow(Box.At(226, 78, 456, 132), 100, 114),
        };
        (item.EventButton.Font, item.EventButton.IconSize, item.EventButton.Text.ShrinkTo) = (Fonts.Label, 36, 0.7f);
        item.TileItem.Object.Add(item.Animator);
        // The tree needs no variable: the item is added to it, and the slide reaches it through
        // item.Object. FindCardsInPacks (x 456 to 682) and GoToEvent (x 458 to 686) share the
        // upper right corner, which works because TileAlbumItem.Initialize turns on just one of
        // them.
        _ = new SceneObject("Album", Box.Sized(702, 232))
        {
            new SceneObject("Face")
            {
                item.Button,
                new SceneObject("Art", Box.At(10, 10, 202, 212))
                {
                    new Mask { Radius = Radii.ActionButton },
                    item.Background,
                    Rays.Make(Box.Sized(300, 300)),
                    item.EpicEffect,
                    item.TileItem.Object,
                    new SceneObject("Rarity", Box.At(0, 170, 202, 34)) { item.RarityIcon },
                },
                new SceneObject("Name", Box.At(232, 16, 220, 48)) { item.TileNameTitle },
                item.FindCardsInPacks,
                item.Cards.Object,
                new SceneObject("GoToEvent", Box.At(458, 14, 228, 48)) { item.EventButton },
            },
            item,
        };
        return item;
    }

    public static InventoryTileItem Inventory()
    {
        var item = new InventoryTileItem
        {
            Button = new Button { Radius = Radii.MatchCard, Side = 6, Sound = "" },
            NameText = new Text { Font = Fonts.Chip, ShrinkTo = 0.6f },
            RarityImage = new RarityMark(22, onPill: false),
            TileItem = TileLook.Tile(Box.Around(new(83, 70), 110)),
            LockedGround = new("Flat") { new Panel { Fill = Colours.SurfaceQuiet, Radius = Radii.MatchCard } },
            LockedState = House.Picture("own/padlock", Box.Around(new(138, 28), 48)),
            SelectedState = new("Selected", Box.Around(new(142, 24), 50)) { new Ellipse(), House.Tick(Box.Inset(3, 3, 3, 3)) },
            Hop = new ClipPlayer(Hop),
        };
        // Renamed because the hop's shift track looks for "Tile".
        item.TileItem.Object.Name = "Tile";
        // The size equals the grid cell set in TilesHubLook, so change both together. Hop sits in
        // "Face", the parent of both objects that its clip moves.
        _ = new SceneObject("Entry", Box.Sized(166, 204))
        {
            new SceneObject("Face")
            {
                item.Button,
                item.LockedGround,
                item.TileItem.Object,
                new SceneObject("Name", Box.At(13, 141, 140, 32)) { item.NameText },
                new SceneObject("Rarity", Box.At(0, 172, 166, 24)) { item.RarityImage },
                item.LockedState,
                item.SelectedState,
                item.Hop,
            },
            item,
        };
        return item;
    }
}
