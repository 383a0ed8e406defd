/*
 * Builds the menu's scene as one tree and gives InGameMenuScript the very buttons, texts and
 * portraits that lie in it. Make creates these parts first, as both the tree and the script need
 * them, and then places them. Art sets the standing and the clock on SkyArt's clouds. Of the two
 * Row methods, one makes a bare button and the other lays out a row around it.
 */
using MatchMain;

namespace Game.Match.Menu;

/// <summary>The match's menu: how it stands, and three ways to go on.</summary>
internal static class MenuLook
{
    /// <summary>
    /// Has no offset and no colour, so the rows' buttons lie flat on the paper.
    /// </summary>
    private static readonly Shadow Flat = new(0, 0, SKColors.Transparent);

    [Template("Match/Menu")]
    public static SceneObject Make()
    {
        var (player, opponent) = (new Portrait { Ring = 8 }, new Portrait { Ring = 8 });
        var score = new Text { Font = Fonts.Points, ShrinkTo = 0.7f };
        // The three share the sky's width of 616: 54 + 142 + 4 + 216 + 4 + 142 + 54. Whoever
        // changes one must adjust the others, or the score leaves the middle.
        var standing = new SceneObject("Standing")
        {
            new SceneObject("Player", Box.At(54, 30, 142, 142)) { player },
            new SceneObject("Opponent", Box.At(420, 30, 142, 142)) { opponent },
            new SceneObject("Score", Box.At(200, 70, 216, 60)) { score },
        };
        var clock = new Chip { Icon = "signs/clock-bold", IconSize = 26, Font = Fonts.Name };
        var keepPlaying = new Button { Kind = ButtonKind.Primary, Font = Fonts.ButtonLarge };
        keepPlaying.Text.Key = "match_keep_playing";
        var (skip, resign, leave) = (Row(), Row(), Row());
        var paper = new PopupFrame();
        // Starts at 460, between the end of KeepPlaying at 304 + 116 = 420 and the rows at 474. As
        // the paper's last child it lies over the rows and leaves KeepPlaying free.
        var shield = new SceneObject("Shield", Box.Inset(0, 460, 0, 0)) { new ClickArea() };
        var ground = new Dim();
        // The rows have to stand above the script in this initializer: building them assigns
        // skipNote and resignNote, which the script takes further down. Gap adds to the column's
        // spacing, so 30 + 40 + 30 = 100 separate Skip from Resign.
        return new SceneObject("Menu")
        {
            new Layer { Level = Levels.MatchMenu },
            ground,
            new SceneObject("Paper", Box.Sized(640, 826, 0, 19))
            {
                paper,
                Art(standing, clock),
                new SceneObject("KeepPlaying", Box.At(110, 304, 420, 116)) { keepPlaying },
                new SceneObject("Rows", Box.Inset(40, 474, 40, 0))
                {
                    new Column { Spacing = 30 },
                    Row("Leave", leave, "signs/house-fill", "match_home", "match_home_note", out _),
                    Row("Skip", skip, "signs/skip-forward-fill", "match_skip", null, out var skipNote),

                    // It ends the match at one click, so no slip may lead there.
                    new SceneObject("Gap", Box.Sized(560, 40)),
                    Row("Resign", resign, "signs/flag-fill", "match_give_up", null, out var resignNote),
                },
                shield,
            },
            new InGameMenuScript
            {
                Paper = paper,
                Ground = ground,
                KeepPlayingButton = keepPlaying,
                SkipButton = skip,
                SkipNote = skipNote,
                ResignButton = resign,
                LeaveButton = leave,
                Shield = shield,
                ResignNote = resignNote,
                Standing = standing,
                Player = player,
                Opponent = opponent,
                Score = score,
                Clock = clock,
            },
        };
    }

    /// <summary>A piece of sky with clouds, as wide as a popup's panel.</summary>
    public static SceneObject SkyArt(float height) => new("Art", Box.At(12, 12, 616, height))
    {
        new Panel { Fill = Colours.Sky, Radius = 40, TakesHits = false },
        new Mask { Radius = 40 },
        Blossom.Cloud((70, 40, 85), 102),
        Blossom.Cloud((28, 100, 50), 76),
        Blossom.Cloud((330, 12, 44), 114),
        Blossom.Cloud((552, 200, 88), 114),
    };

    private static SceneObject Art(SceneObject standing, Chip clock)
    {
        var art = SkyArt(260);
        art.Add(standing);
        art.Add(new SceneObject("Clock", Box.At(248, 188, 120, 46)) { clock });
        return art;
    }

    private static Button Row() => new() { Kind = ButtonKind.Quiet, Radius = 42, Side = 8, Shadow = Flat };

    /// <summary>
    /// The button comes first, so that disc, picture and texts lie on it. The note is handed out
    /// because Skip and Resign pass no term for it and leave it to the script; Leave has a fixed
    /// term and drops it.
    /// </summary>
    private static SceneObject Row(string name, Button button, string sign, string term, string? noteTerm, out Text note)
    {
        note = new Text { Key = noteTerm, Align = Align.Left };
        return new SceneObject(name, Box.Sized(560, 100))
        {
            button,
            new SceneObject("Disc", Box.At(24, 20, 60, 60)) { new Ellipse { TakesHits = false } },
            House.Picture(sign, Box.At(34, 30, 40, 40)),
            new SceneObject("Title", Box.At(104, 12, 436, 44)) { new Text { Key = term, Font = Fonts.Button, Align = Align.Left } },
            new SceneObject("Note", Box.At(104, 50, 436, 36)) { note },
        };
    }
}
