/*
 * Builds the scene object for the template "Match/Meter", which carries one QuintleMeterScript.
 */
using Engine;
using MatchMain;

namespace Game.Match.Head;

internal static class MeterLook
{
    [Template("Match/Meter")]
    public static SceneObject Make() => new("Meter") { new QuintleMeterScript() };
}
