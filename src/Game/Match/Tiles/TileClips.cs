namespace MatchMain;

/// <summary>What a tile does where it lies.</summary>
internal static class TileClips
{
    private const string Face = "Face";

    /// <summary>Out of the bag; the tile flies to its place meanwhile.</summary>
    public static readonly Clip Dealt = new("TileDealt", 0.32f)
    {
        ClipTrack.Scale(Face, (0, 0.4f), (0.32f, 1, Ease.OutBack)),
        ClipTrack.Opacity(Face, (0, 0), (0.06f, 1)),
    };

    public static readonly Clip DealtFast = new("TileDealt_Fast", 0.18f)
    {
        ClipTrack.ShiftY(Face, (0, 60), (0.18f, 0, Ease.OutQuart)),
        ClipTrack.Scale(Face, (0, 0.6f), (0.18f, 1, Ease.OutQuart)),
        ClipTrack.Opacity(Face, (0, 0), (0.12f, 1)),
    };

    public static readonly Clip Disintegrate = new("TileDisintegrate", 0.2f)
    {
        ClipTrack.Scale(Face, (0, 1), (0.2f, 0.6f, Ease.InCubic)),
        ClipTrack.Angle(Face, (0, 0), (0.2f, 12, Ease.InCubic)),
        ClipTrack.Opacity(Face, (0, 1), (0.2f, 0, Ease.InCubic)),
        { 0.2f, nameof(TileSprite.DestroyAfterDisintegrate) },
    };

    public static readonly Clip Glint = new("TileGlint", 0.5f)
    {
        ClipTrack.Of("Glint", "Face/Glint", (scene, way) => scene.Get<TileGlint>()!.Way = way, (0, 0), (0.5f, 1)),
    };

    /// <summary>The moment in which a tile touches down on the card.</summary>
    public static readonly Clip Land = new("TileLand", 0.14f)
    {
        ClipTrack.Scale(Face, (0, 1.12f), (0.14f, 1, Ease.SoftBack)),
    };
}
