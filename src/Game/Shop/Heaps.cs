namespace Game.Shop;

/// <summary>Several of one picture, lying in a box that is about as high as one of them.</summary>
internal static class Heaps
{
    // Size, x and y of each piece, the hindmost first.
    private static readonly (float Size, float X, float Y)[][] Shapes =
    [
        [(66, 0, 0)],
        [(54, -20, -2), (50, 22, -6)],
        [(50, 0, 16), (50, -26, -14), (50, 26, -14)],
        [(42, -16, 24), (42, 18, 22), (44, -34, -12), (44, 34, -12), (56, 0, -10)],
        [(38, 0, 30), (40, -24, 14), (40, 24, 14), (42, -38, -16), (42, 38, -16), (58, 0, -12)],
    ];

    /// <param name="size">From 1, a single piece, to 5.</param>
    public static IEnumerable<SceneObject> Of(string picture, int size) => Shapes[Math.Clamp(size, 1, Shapes.Length) - 1]
        .Select(piece => House.Picture(picture, Box.Sized(piece.Size, piece.Size, piece.X, piece.Y)));
}
