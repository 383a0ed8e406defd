/*
 * Builds the ring, icon, click area and clip player of the chest and hands them to a
 * PvPChestMeter. That meter sits on the outer object, so it stays active while it switches the
 * chest off and on.
 */
using MatchMain;

namespace Game.Match.Header;

/// <summary>A ring around the chest that the match fills.</summary>
internal static class ChestMeterLook
{
    public static SceneObject Make()
    {
        var (gauge, icon, info) = (new ChestGauge(), new Picture { Name = "own/chest", TakesHits = false }, new ClickArea());
        var clips = new ClipPlayer(ChestClips.Spawn, ChestClips.PointsAwarded, ChestClips.Full);
        // The clips rely on this layout: the player must sit on the chest itself, and the child
        // must be called "Icon".
        var chest = new SceneObject("Chest", Box.At(637, 465, 72, 72))
        {
            gauge,
            new SceneObject("Icon", Box.Inset(17, 17, 17, 17)) { icon },
            info,
            clips,
        };
        return new SceneObject("ChestMeter")
        {
            chest,
            new PvPChestMeter { Chest = chest, Gauge = gauge, Icon = icon, InfoButton = info, Clips = clips },
        };
    }
}
