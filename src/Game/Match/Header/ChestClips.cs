/*
 * Holds the clips that PvPChestMeter plays on the chest. An empty path moves the object that
 * carries the clip player, "Icon" its child of that name.
 */
namespace MatchMain;

internal static class ChestClips
{
    public static readonly Clip Spawn = new("pvpChest_spawn", 0.4f)
    {
        ClipTrack.Scale("", (0, 0.3f), (0.4f, 1, Ease.OutBack)),
        ClipTrack.Opacity("", (0, 0), (0.15f, 1)),
    };

    public static readonly Clip PointsAwarded = new("pvpChest_pointsAwarded", 0.45f)
    {
        ClipTrack.Scale("Icon", (0, 1), (0.12f, 1.18f, Ease.OutQuad), (0.45f, 1, Ease.OutBack)),
    };

    /// <summary>
    /// The icon stops rocking at 0.65 s, before the chest shrinks back from 0.7 s.
    /// </summary>
    public static readonly Clip Full = new("pvpChest_full", 0.9f)
    {
        ClipTrack.Scale("", (0, 1), (0.25f, 1.3f, Ease.OutBack), (0.7f, 1.3f), (0.9f, 1, Ease.InOutSine)),
        ClipTrack.Angle("Icon", (0.1f, 0), (0.2f, 10), (0.35f, -10), (0.5f, 8), (0.65f, 0)),
    };
}
