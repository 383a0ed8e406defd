namespace Game.Collections;

internal static class CollectionsLook
{
    private static readonly Clip Float = new("Collection_Float", 3, loops: true)
    {
        ClipTrack.ShiftY("", (0, 0), (1.5f, 10, Ease.InOutSine), (3, 0, Ease.InOutSine)),
    };

    [Template("Prefabs/Slides/Collection")]
    public static SceneObject Make()
    {
        var slide = new CollectionsSlide
        {
            EquippedTile = TileLook.Spinnable(Box.Around(new(375, 526), 310), 4),
            InventoryButton = Buttons.Primary("tiles_hub_inventory"),
        };
        slide.InventoryButton.Font = Fonts.ButtonLarge;
        return PageLook.Make(
            slide,
            null,
            House.Picture("own/collection-stage", Box.Fill),
            House.Label("collections_title", Box.At(24, 90, 702, 80), Fonts.Title),
            slide.EquippedTile.Object.Playing(Float),
            House.Label("collections_equipped", Box.At(24, 922, 702, 48), Fonts.Subheading),
            new SceneObject("AllTiles", Box.At(145, 1018, 460, 116)) { slide.InventoryButton });
    }
}
