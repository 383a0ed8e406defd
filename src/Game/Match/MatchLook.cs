using Game.Chat;
using Game.Match.Card;
using Game.Match.Header;
using Game.Match.Messages;
using Game.Match.Tiles;

namespace Game.Match;

/// <summary>
/// The match's screen, from back to front. Its pieces find each other with getInstance once all have woken. The
/// controller starts last and then calls all others, so they must be ready when their own start ends.
/// </summary>
internal static class MatchLook
{
    [Template(SceneNames.Folder + SceneNames.Match)]
    public static SceneObject Make()
    {
        var card = ScoreCardLook.Make();
        return new SceneObject(SceneNames.Match)
        {
            new Panel { Fill = Colours.Sky },
            House.SideBlossoms(),
            new SceneObject("EventGround") { new MatchMain.MatchGround() },
            card,
            MatLook.Make(),
            HeadLook.Make(),
            MeterLook.Make(),

            // It lies over the blossom in the header.
            card.Find("RoundLabel")!,
            TilesLook.Make(),
            LineNoteLook.Make(),
            ChatButtonLook.Make(),
            TopLook.Make(),
            new SceneObject("Match") { new MatchScreen() },
        };
    }
}
