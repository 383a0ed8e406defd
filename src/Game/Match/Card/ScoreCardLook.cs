using Engine;
using MatchMain;

namespace Game.Match.Card;

internal static class ScoreCardLook
{
    [Template("Match/ScoreCard")]
    public static SceneObject Make() => new("ScoreCard") { new ScoreCardCanvasScript() };
}
