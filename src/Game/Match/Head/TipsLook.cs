/*
 * Builds the scene object for the template "Match/Tips" around a QuickTipController.
 */
using Engine;

namespace Game.Match.Head;

internal static class TipsLook
{
    [Template("Match/Tips")]
    public static SceneObject Make() => new("Tips") { new QuickTipController() };
}
