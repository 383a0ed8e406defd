/*
 * Builds a still picture of the home screen: nine match cards in three rows, three toasts and a
 * button, over a background. Make lists the scene's parts from back to front and gets cards and
 * toasts from Card and Toast. These turn plain values into a placed SceneObject and share no
 * state, so entries can be changed one at a time.
 */
namespace Game.Gallery;

/// <summary>Match cards in all moods, and toasts, where the home screen has them.</summary>
internal static class GalleryCards
{
    [Sample("GalleryCards")]
    [Template("Scenes/GalleryCards")]
    public static SceneObject Make() => new("GalleryCards")
    {
        new Panel { Fill = Colours.HomeSky },
        new Picture { Name = "own/home-ground", Fit = PictureFit.Cover },
        Card(0, 0, "Maya", "panda", MatchMood.YourMove, "Your move", (31, 28)),
        Card(1, 0, "Jonas", "owl", MatchMood.YourMove, "Your move", (112, 96)),
        Card(2, 0, "Tomás", "tiger-face", MatchMood.YourMove, "Your move", (5, 9)),
        Card(0, 1, "Noor", "cat-face", MatchMood.Challenge, "Accept", note: "Challenge!"),
        Card(1, 1, "Zoë", "frog", MatchMood.Suggestion, "Challenge", note: "Online now"),
        Card(2, 1, "Aiko", "unicorn", MatchMood.Suggestion, "Challenge", note: "At your pace"),
        Card(0, 2, "Léa", "rabbit-face", MatchMood.TheirMove, "Léa’s move", (74, 51)),
        Card(1, 2, "Kofi", "koala", MatchMood.TheirMove, "Kofi’s move", (203, 188)),
        Card(2, 2, "Ingrid", "polar-bear", MatchMood.TheirMove, "Ingrid’s move", (0, 12)),
        Toast(8, 462, "objects/bullseye", "3/5"),
        Toast(668, 462, "objects/trophy", "6d"),
        Toast(668, 576, "objects/party-popper", "9h"),
        new SceneObject("NewGame", Box.At(165, 1066, 420, 104))
        {
            new Button { Kind = ButtonKind.Primary, Label = "New game", Icon = "own/plus", IconSize = 42, IconGap = 14, Font = Fonts.ButtonLarge, Side = 12 },
        },
    };

    /// <summary>
    /// Column and row count from 0. The steps of 194 and 202 are the card's 182 by 190 plus a gap
    /// of 12, so Card(2, 1) stands at x 478, y 650 and ends at x 660, 8 short of the right toasts.
    /// </summary>
    private static SceneObject Card(
        int column, int row, string name, string portrait, MatchMood mood, string action, (int, int)? scores = null, string note = "")
    {
        var card = new MatchCard { Name = { Content = name }, Portrait = { Name = portrait }, Mood = mood, Action = { Label = action } };
        card.ShowNote(note);
        // The pattern fails on null, so cards made without scores skip ShowScores, while (0, 12)
        // still counts as scores.
        if (scores is var (own, theirs))
        {
            card.ShowScores(own, theirs);
        }

        return new SceneObject(name, Box.At(90 + 194 * column, 448 + 202 * row, 182, 190)) { card };
    }

    private static SceneObject Toast(float x, float y, string picture, string time)
    {
        var parts = new Home.ToastParts(picture);
        // The text is set by hand and no countdown is started, so the picture stays the same.
        parts.TimerText!.Content = time;
        return new SceneObject(picture, Box.At(x, y, 74, 74)) { parts.ActionButton, parts.Timer };
    }
}
