using Engine;
using MatchMain;

namespace Game.Match.Tiles;

internal static class TilesLook
{
    [Template("Match/Tiles")]
    public static SceneObject Make() => new("Tiles") { new TileCanvasScript() };
}
