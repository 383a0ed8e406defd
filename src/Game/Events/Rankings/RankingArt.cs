namespace Game.Events;

/// <summary>Pictures and small pieces that the screens of all rankings share.</summary>
internal static class RankingArt
{
    private static readonly SKColor[] Paper =
        [SKColors.White, Colours.Purple, Colours.FireOrange, Bonus.DoubleWord.Fill, Bonus.TripleWord.Fill, Bonus.DoubleLetter.Fill];

    /// <summary>The "place", "medal" or "podium" of one of the first three places; nothing for the others.</summary>
    public static string Metal(string thing, int place) => place switch
    {
        1 => $"own/{thing}-gold",
        2 => $"own/{thing}-silver",
        3 => $"own/{thing}-bronze",
        _ => "",
    };

    /// <summary>A picture by its middle.</summary>
    public static SceneObject Thing(string picture, float x, float y, float size, float angle = 0)
    {
        var thing = House.Picture(picture, Box.Around(new(x, y), size));
        thing.Box.Angle = angle;
        return thing;
    }

    /// <summary>The golden one in front of the other two, some 200 wide.</summary>
    public static SceneObject[] Medals(float x, float y) =>
        [Thing("own/medal-silver", x - 62, y + 22, 84), Thing("own/medal-bronze", x + 62, y + 22, 84), Thing("own/medal-gold", x, y, 120)];

    /// <summary>Confetti that lies still: three blossoms, then three strips.</summary>
    public static SceneObject Sprinkles(params (float X, float Y)[] places) => new("Sprinkles")
    {
        places.Select((place, i) => i < 3
            ? new SceneObject("Blossom", Box.Around(new(place.X, place.Y), 30)) { new Blossom { Colour = Paper[i], TakesHits = false } }
            : Strip(place.X, place.Y, i)),
    };

    public static SceneObject Info(Button button, float x, float y)
    {
        button.Side = 5;
        return new SceneObject("Info", Box.At(x, y, 56, 56)) { button };
    }

    /// <summary>What a ranking shows to a player who hasn't entered it; 116 high.</summary>
    /// <param name="wayIn">Says which matches lead into it.</param>
    public static SceneObject PodiumIsWaiting(Box box, string wayIn = "ranking_empty_desc") => new("NoLeaderboard", box)
    {
        new Panel { Radius = Radii.Panel },
        Thing("objects/waving-hand", 62, 58, 68),
        House.Label("ranking_empty_title", Box.Inset(114, 20, 20, 54), Fonts.Heading, Align.Left),
        House.Label(wayIn, Box.Inset(114, 58, 20, 22), align: Align.Left),
    };

    /// <summary>Stands below a player who has the ranking to themselves, in place of empty rows; 236 high.</summary>
    public static SceneObject FirstHere(Box box, SKColor ground)
    {
        var invite = ground == Colours.Surface ? Buttons.Quiet("friends_invite") : Buttons.White("friends_invite");
        return new SceneObject("FirstHere", box)
        {
            new Panel { Fill = ground, Radius = Radii.Panel },
            Thing("objects/waving-hand", 62, 62, 68),
            House.Label("ranking_first_title", Box.Inset(114, 22, 20, 168), Fonts.Heading, Align.Left),
            House.Label("ranking_first_desc", Box.Inset(114, 66, 20, 130), align: Align.Left),
            new SceneObject("Invite", Box.Around(new(box.Width / 2, 164), 300, 80))
            {
                invite,
                new ExternalLinkItem { Button = invite, FromLocation = "Ranking" },
            },
        };
    }

    public static SceneObject Loading(Box box) =>
        new("Loading", box) { new Blossom { Centre = SKColors.White, TakesHits = false }, new Spinner() };

    private static SceneObject Strip(float x, float y, int number)
    {
        var box = Box.Around(new(x, y), 30, 15);
        box.Angle = 140 - 36 * number;
        return new SceneObject("Strip", box) { new Panel { Fill = Paper[number], Radius = 4, TakesHits = false } };
    }
}
