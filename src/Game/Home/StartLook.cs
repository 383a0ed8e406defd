/*
 * Lays out the start screen: sky and ground, balances, title, buttons and the language choice.
 * Each control is made first, then placed in a box and also given to StartScreen, so the script
 * works on the very objects that are seen. The friends and the letters come from two tables, whose
 * order also sets when each one's clip begins.
 */
namespace Game.Home;

internal static class StartLook
{
    /// <summary>
    /// Each entry of Letters takes the character at its own index, so the title needs at least as
    /// many characters as that table has rows: seven now.
    /// </summary>
    private const string Title = "QUINTLE";

    // The letters stand on a hill; the friends look over them.
    private static readonly (float X, float Y, float Turn)[] Letters =
    [
        (85, 417, 6), (182, 404, 3), (279, 395, 2.2f), (375, 392, -0.5f), (472, 395, -2), (569, 403, -4), (665, 416, -5.5f),
    ];

    /// <summary>
    /// The name serves twice, for the scene object and for its picture: "panda" shows
    /// "objects/panda". X and Y are the middle of the picture.
    /// </summary>
    private static readonly (string Name, float X, float Y, float Size)[] Friends =
    [
        ("rabbit-face", 116, 333, 120), ("panda", 252, 320, 126), ("fox", 375, 295, 130), ("koala", 510, 317, 120), ("frog", 638, 337, 116),
    ];

    [Template(SceneNames.Folder + SceneNames.Home)]
    public static SceneObject Make()
    {
        var portrait = new Portrait { Ring = 6, Shadow = Shadows.Toast };
        var name = new Text { Font = Fonts.Heading, Colour = Colours.Text, Align = Align.Left, Fits = true };
        var tickets = new Balance { Icon = "own/ticket" };
        var gems = new Balance { Icon = "own/gem" };
        var coins = new Balance { Icon = "own/coin" };
        var play = new Button { Kind = ButtonKind.Primary, Font = Fonts.ButtonLarge, Text = { Key = "start_play" } };
        var challenge = new Button
        {
            Kind = ButtonKind.OnBlue,
            Icon = "objects/sun-with-face",
            IconSize = 48,
            Text = { Key = "start_daily_challenge" },
        };
        var sound = new Button { IconSize = 30 };
        var language = new DropDown();
        // Holds nothing but the row at first; StartScreen receives it along with the controls.
        var matches = new SceneObject("Matches", Box.At(24, 942, 702, 190)) { new Row { Along = Place.Middle, Spacing = 12 } };
        // The friends are added before the title, so that the letters can cover them until they
        // peek out.
        return new SceneObject(SceneNames.Home)
        {
            new Panel { Fill = Colours.HomeSky },
            new Picture { Name = "own/home-ground", Fit = PictureFit.Cover },
            new SceneObject("Portrait", Box.At(20, 20, 116, 116)) { portrait },
            new SceneObject("PlayerName", Box.At(164, 84, 480, 48)) { name },
            new SceneObject("Tickets", Box.At(164, 25, 158, 50)) { tickets },
            new SceneObject("Gems", Box.At(333, 25, 158, 50)) { gems },
            new SceneObject("Coins", Box.At(502, 25, 158, 50)) { coins },
            new SceneObject("Sound", Box.At(671, 22, 56, 56)) { sound },
            new SceneObject("Friends", Box.At(0, 44, 750, 500)) { Friends.Select(MakeFriend) },
            new SceneObject("Title", Box.At(0, 44, 750, 500)) { Letters.Select(MakeLetter) },
            new SceneObject("Motto", Box.At(75, 552, 600, 50)) { new Text { Key = "start_motto", Font = Fonts.Heading, Colour = Colours.Text } },
            new SceneObject("Play", Box.At(165, 640, 420, 116)) { play },
            new SceneObject("DailyChallenge", Box.At(165, 792, 420, 84)) { challenge },
            matches,
            new SceneObject("Language", Box.At(235, 1222, 280, 64)) { language },
            new StartScreen
            {
                Portrait = portrait,
                PlayerName = name,
                Tickets = tickets,
                Gems = gems,
                Coins = coins,
                Play = play,
                DailyChallenge = challenge,
                Sound = sound,
                Language = language,
                Matches = matches,
            },
        };
    }

    /// <summary>
    /// Each friend starts 0.07 seconds after the one before: the first at 0.45, the fifth at 0.45 +
    /// 4 × 0.07 = 0.73, done at 1.13.
    /// </summary>
    private static SceneObject MakeFriend((string Name, float X, float Y, float Size) friend, int index) =>
        new(friend.Name, Box.Around(new(friend.X, friend.Y), friend.Size))
        {
            new Picture { Name = "objects/" + friend.Name },
            new ClipPlayer(PeekOut(0.45f + 0.07f * index)) { PlaysAtOnce = true },
        };

    /// <summary>
    /// The letters follow each other by 0.05 seconds. The seventh starts at 0.3 and lies still at
    /// 0.62, when the first friends are already on their way.
    /// </summary>
    private static SceneObject MakeLetter((float X, float Y, float Turn) place, int index)
    {
        var tile = new SceneObject("Letter", Box.Around(new(place.X, place.Y), 92))
        {
            // Only the Q at index 0 is worth 10 points; the other letters show 1. Another title
            // would need other numbers.
            new LetterTile { Letter = Title[index].ToString(), Points = index == 0 ? 10 : 1, HasShadow = true },
            new ClipPlayer(Deal(0.05f * index)) { PlaysAtOnce = true },
        };
        // Box.Around is given only the middle and the size, so the tilt is set afterwards.
        tile.Box.Angle = place.Turn;
        return tile;
    }

    /// <summary>
    /// The clip's length includes the delay, so it ends just as the tile reaches full size. Until
    /// then the scale starts from 0, which keeps a waiting letter out of sight.
    /// </summary>
    private static Clip Deal(float at) => new("Deal", at + 0.32f)
    {
        ClipTrack.Scale("", (at, 0), (at + 0.32f, 1, Ease.OutBack)),
    };

    /// <summary>The letters hide them at first.</summary>
    private static Clip PeekOut(float at) => new("PeekOut", at + 0.4f)
    {
        ClipTrack.ShiftY("", (at, -70), (at + 0.4f, 0, Ease.OutBack)),
        ClipTrack.Scale("", (at, 0.3f), (at + 0.4f, 1, Ease.OutBack)),
        ClipTrack.Opacity("", (at, 0), (at + 0.05f, 1)),
    };
}
