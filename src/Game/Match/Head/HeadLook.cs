/*
 * Builds the match head as one object with two components.
 */
using Engine;
using MatchMain;

namespace Game.Match.Head;

internal static class HeadLook
{
    [Template("Match/Head")]
    public static SceneObject Make() => new("Head") { new MainCanvasScript(), new PvPChestMeter() };
}
