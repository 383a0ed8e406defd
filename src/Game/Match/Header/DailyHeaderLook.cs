using MatchMain;

namespace Game.Match.Header;

/// <summary>What a daily challenge has in place of players and points.</summary>
internal static class DailyHeaderLook
{
    public static StreakHeader Streak()
    {
        var day = new Text { Font = Fonts.Score, Align = Align.Left, Marks = true, ShrinkTo = 0.5f };
        var rounds = new RoundMarks { Colour = Colours.Orange };
        var sun = House.Sun(Box.At(266, 40, 80, 80), rim: 10);
        var header = new StreakHeader { Sun = sun, Day = day, Rounds = rounds };
        _ = new SceneObject("Streak")
        {
            sun,
            new SceneObject("Day", Box.At(360, 46, 128, 56)) { day },
            new SceneObject("Rounds", Box.At(360, 102, 96, 8)) { rounds },
            header,
        };
        return header;
    }

    /// <summary>Says what is special about a daily challenge, where other matches have the full card's blossom.</summary>
    public static SceneObject Tip() => new("DailyTip", Box.At(494, 188, 212, 166))
    {
        new Panel { Fill = Colours.SurfaceQuiet, Radius = 32, TakesHits = false },
        new SceneObject("Bag", Box.At(45, -34, 122, 122)) { OpenBag.Make(122, OpenBag.Awake) },
        new SceneObject("Words", Box.At(10, 86, 192, 70))
        {
            new Text { Key = "match_daily_tip", Font = Fonts.Name, Wraps = true, MaxLines = 2 },
        },
    };
}
