/*
 * Turns a category's word into a coloured disc with a small picture on it. Make picks colour and
 * picture, and Disc puts them together at a fixed place.
 */
namespace KovCenterTool;

/// <summary>The picture before a category's name. The service names it with a word, never with a file.</summary>
internal static class CategoryDiscLook
{
    /// <summary>
    /// Starts 20 past the disc, which ends at 16 + 76 = 92.
    /// </summary>
    public static Box RoomBeside => Box.Inset(112, 4, 72, 6);

    /// <summary>
    /// Null and unknown words both end in the last case, so there is a disc for any input.
    /// </summary>
    public static SceneObject Make(string? picture) => picture switch
    {
        "tile" => Disc(Colours.Pale, ShownTile.Make('A', Box.Sized(46, 46, 0, 3))),
        "shop" => Disc(Colours.OwnRow, Thing("objects/shopping-bags")),
        "friends" => Disc(Colours.Pastels[3], Thing("objects/waving-hand")),
        "key" => Disc(Colours.Pastels[1], Thing("objects/key")),
        _ => Disc(Colours.Pale, Thing("objects/blossom")),
    };

    private static SceneObject Thing(string name) => House.Picture(name, Box.Sized(52, 52));

    private static SceneObject Disc(SKColor colour, SceneObject thing) =>
        new("Disc", Box.At(16, 14, 76, 76)) { new Ellipse { Fill = colour, TakesHits = false }, thing };
}
