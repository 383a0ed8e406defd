using Engine;
using Game.Look;
using Game.Match.Card;
using Game.Match.Head;
using Game.Match.Tiles;
using MatchMain;

namespace Game.Match;

/// <summary>
/// The match's screen, from back to front. Its pieces find each other with getInstance once all have woken. The
/// controller starts last and then calls all others, so they must be ready when their own start ends.
/// </summary>
internal static class MatchLook
{
    [Template("Scenes/MatchMain")]
    public static SceneObject Make() => new("MatchMain")
    {
        new Panel { Fill = Colours.Sky },
        ScoreCardLook.Make(),
        MatLook.Make(),
        HeadLook.Make(),
        MeterLook.Make(),
        TilesLook.Make(),
        TopLook.Make(),
        new SceneObject("Match") { new Controller() },
    };
}
