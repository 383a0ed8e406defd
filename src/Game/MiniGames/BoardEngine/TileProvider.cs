/*
 * Makes a tile or an element from its template as a child of the given object, and relies on the
 * template carrying the matching view.
 */
namespace BoardEngine;

/// <summary>Makes the objects of tiles and of their elements.</summary>
public static class TileProvider
{
    public static TileView GetTile(TileTypeBase type, SceneObject parent) =>
        Templates.Make(TileLibrary.GetTileTemplate(type), parent)!.Get<TileView>()!;

    public static TileElementView GetTileElement(int motif, SceneObject parent)
    {
        var element = Templates.Make(TileLibrary.ElementTemplate, parent)!.Get<TileElementView>()!;
        // The template starts with motif 1.
        element.Tile.Motif = motif;
        return element;
    }
}
