/*
 * Builds the collection page for its template path. The tile and the button are made with the
 * slide, which drives them, and the same two objects are then placed in the page.
 */
namespace Game.Collections;

internal static class CollectionsLook
{
    /// <summary>
    /// Rises and falls by 10 within 3 seconds and ends where it began, so the loop has no jump. The
    /// empty path moves the very object that plays it.
    /// </summary>
    private static readonly Clip Float = new("Collection_Float", 3, loops: true)
    {
        ClipTrack.ShiftY("", (0, 0), (1.5f, 10, Ease.InOutSine), (3, 0, Ease.InOutSine)),
    };

    private static readonly Fill Morning = Fill.Down(
        (0, SKColor.Parse("#8FD3F7")), (0.33f, SKColor.Parse("#D9F2FF")), (0.67f, SKColor.Parse("#FFF3D0")));

    [Template("Prefabs/Slides/Collection")]
    public static SceneObject Make()
    {
        var slide = new CollectionsSlide
        {
            EquippedTile = TileLook.Spinnable(Box.Around(new(375, 526), 310), 4),
            InventoryButton = Buttons.Primary("tiles_hub_inventory"),
        };
        slide.InventoryButton.Font = Fonts.ButtonLarge;
        // Parts are listed from back to front: sky, rays, stage and pedestal have to come before
        // the tile that stands on them.
        return PageLook.Make(
            slide,
            null,
            new SceneObject("Sky") { new Panel { Fill = Morning } },
            Rays.Make(Box.Around(new(375, 560), 3800)),
            House.Picture("own/collection-stage", Box.Fill),
            House.Picture("own/collection-pedestal", Box.At(30, 215, 690, 690)),
            House.Label("collections_title", Box.At(24, 90, 702, 80), Fonts.Title),
            slide.EquippedTile.Object.Playing(Float),
            House.Label("collections_equipped", Box.At(24, 922, 702, 48), Fonts.Subheading),
            new SceneObject("AllTiles", Box.At(145, 1018, 460, 116)) { slide.InventoryButton });
    }
}
