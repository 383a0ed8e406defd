namespace BoardEngine;

/// <summary>The templates of tiles, and the pictures of their motifs.</summary>
public static class TileLibrary
{
    public const string Folder = "TileLibrary/";
    public const string ElementTemplate = Folder + "Element";

    // Those that are easiest to tell apart come first, and early levels use only them.
    private static readonly string[] Motifs =
    [
        "strawberry", "four-leaf-clover", "droplet", "carrot", "grapes", "star", "tulip", "honeybee", "mushroom", "avocado",
        "fish", "snail", "cherries", "rainbow", "sunflower", "butterfly", "pretzel", "cupcake", "umbrella", "baby-chick",
    ];

    public static string GetTileTemplate(TileTypeBase type) => Folder + type.Name;

    /// <summary>Motifs count from 1, and begin anew after the last.</summary>
    public static string GetSprite(int motif) => "objects/" + Motifs[Math.Abs((motif - 1) % Motifs.Length)];
}
