/*
 * Builds the scene object for "Match/Top", whose TopCanvasScript registers itself on waking.
 */
using Engine;
using MatchMain;

namespace Game.Match.Head;

internal static class TopLook
{
    [Template("Match/Top")]
    public static SceneObject Make() => new("Top") { new TopCanvasScript() };
}
