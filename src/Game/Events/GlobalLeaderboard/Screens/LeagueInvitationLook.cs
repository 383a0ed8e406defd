/*
 * Builds the league's invitation: podium, panels, prize bands and a foot with the play button.
 * Make fills a LeagueInvitation with these parts and then hangs the same objects in one tree, so
 * that the component's Show switches what is on screen.
 */
namespace Game.Events;

internal static class LeagueInvitationLook
{
    // Where such a list begins on the canvas.
    private const float Top = 424;

    /// <summary>
    /// Shared by the three steps, so that they stand on one line whatever their heights.
    /// </summary>
    private const float PodiumFoot = 348;
    private const float FootTop = 752;

    /// <summary>Placed from the upper left corner of a list on the league's page.</summary>
    public static SceneObject Make()
    {
        var start = Buttons.Primary("map_play").Large();
        // Without a home screen the click does nothing.
        start.Clicked += () => HomeScreen.getInstance()?.ShowCreateGame();
        var invitation = new LeagueInvitation
        {
            Podium =
            [
                LeaderboardLook.Step(1, 259, 206, 100, PodiumFoot),
                LeaderboardLook.Step(2, 25, 184, 88, PodiumFoot),
                LeaderboardLook.Step(3, 493, 168, 88, PodiumFoot),
            ],
            PodiumIsWaiting = RankingArt.PodiumIsWaiting(Box.At(24, 378, 702, 116), "league_empty_desc"),
            FirstHere = RankingArt.FirstHere(Box.At(24, 378, 702, 236), Colours.Surface),
            Bands = new SceneObject("Bands", Box.At(24, 508, 702, 300)) { new Column { Spacing = 10 } },
        };
        // The floor is shifted up by Top, so it begins at 424 - 424 = 0 on the canvas. Reverse
        // adds the third step first and leaves Podium's own order untouched.
        return new SceneObject("Invitation")
        {
            new SceneObject("Floor", Box.At(0, -Top, Stage.Width, Stage.Height)) { new Picture { Name = "own/league-floor", Fit = PictureFit.Cover, TakesHits = false } },
            invitation.Podium.Reverse().Select(step => step.Object),
            invitation.PodiumIsWaiting,
            invitation.FirstHere,
            invitation.Bands,
            new SceneObject("Foot", Box.At(0, FootTop, 750, 194))
            {
                new Panel { Radius = Radii.Panel, Shadow = Shadows.Card with { Down = -6 } },
                new SceneObject("Play", Box.At(165, 22, 420, 104)) { start },
            },
            invitation,
        };
    }
}
