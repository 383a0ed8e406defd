/*
 * Lays out the page on which a player picks an instant or a classic match. Both buttons are made
 * first, so that StartGameSlide can listen to the same ones that Choice places on the cards.
 */
namespace Game.Home;

internal static class StartGameLook
{
    [Template("Prefabs/Slides/CreateGame")]
    public static SceneObject Make()
    {
        var (now, later) = (Buttons.Primary("start_play"), Buttons.Quiet("start_play"));
        // The last box lies exactly over the second card's button: 24 + 472 = 496 across and 744 +
        // 414 = 1158 down, 200 by 84. Move the card or the button in it, and this box must follow.
        return PageLook.Make(
            new StartGameSlide { RandomRecordingMatchButton = now, RandomAsyncMatchButton = later },
            "new_game",
            Choice("RightNow", TutorialTerms.TAG_AREA_INSTANT_GAME_BUTTON, PageLook.Top, "new_game_instant", now, "own/start-right-now",
                House.Picture("objects/stopwatch", Box.At(42, 34, 96, 96)),
                Mirrored("objects/rabbit", Box.At(120, 100, 240, 240)),
                ShownTile.Make('G', Box.At(368, 118, 120, 120), 8),
                ShownTile.Make('O', Box.At(494, 96, 120, 120), -7)),
            Choice("AtYourPace", TutorialTerms.TAG_AREA_RANDOM_OPPONENT_ITEM, 744, "new_game_classic", later, "own/start-at-your-pace",
                ShownTile.Make('Z', Box.At(298, 46, 80, 80), -7),
                ShownTile.Make('A', Box.At(290, 130, 94, 94), 3),
                Mirrored("objects/turtle", Box.At(213, 123, 250, 250))),
            RandomMatchmakerHandler.Over(Box.At(496, 1158, 200, 84)));
    }

    private static SceneObject Mirrored(string picture, Box box)
    {
        // A negative horizontal scale turns the picture left to right; its height stays.
        box.Scale = new(-1, 1);
        return House.Picture(picture, box);
    }

    /// <summary>
    /// The term names two texts, so "new_game_instant" also needs "new_game_instant_desc".
    /// Positions inside are relative to the card; only y places it on the page.
    /// </summary>
    private static SceneObject Choice(
        string name, string tag, float y, string term, Button play, string ground, params SceneObject[] things)
    {
        play.Font = Fonts.Answer;
        var button = new SceneObject(name, Box.At(472, 414, 200, 84)) { play };
        button.Tag = tag;
        return new SceneObject("Choice", Box.At(24, y, 702, 530))
        {
            House.Card(),
            new SceneObject("Art", Box.At(12, 12, 678, 376)) { new Picture { Name = ground, Radius = Radii.MatchCard }, things },
            House.Label(term, Box.At(36, 408, 424, 56), Fonts.PopupTitle, Align.Left),
            House.Label(term + "_desc", Box.At(36, 460, 424, 36), Fonts.Body, Align.Left),
            button,
        };
    }
}
