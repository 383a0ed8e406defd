/*
 * Builds the panels for two rivals and the RivalryPanels that fills them. Make creates a RivalSide
 * for each player, and each call of its Face or Name both returns something to place and registers
 * it with that side. RivalryPanels.Show can thus reach the portraits and names in the header, the
 * legend and the table through the two sides alone. The chart, the rows and the badges are made
 * with the component first and then placed from it.
 */
using BrastelApi;
using static Game.Statistics.StatsParts;

namespace Game.Statistics;

internal static class RivalryPanelsLook
{
    /// <summary>
    /// The tracks name the objects made in Art, so a new name there needs the same change here. The
    /// two halves slide in from opposite sides by 0.4, while the wins stay at no size until 0.3 and
    /// have grown fully by 0.7.
    /// </summary>
    private static readonly Clip Appear = new("RivalsAppear", 0.7f)
    {
        ClipTrack.ShiftX("You", (0, -260), (0.4f, 0, Ease.OutQuart)),
        ClipTrack.ShiftX("Them", (0, 260), (0.4f, 0, Ease.OutQuart)),
        ClipTrack.Scale("Wins", (0, 0), (0.3f, 0), (0.7f, 1, Ease.OutBack)),
    };

    /// <summary>
    /// Their order is the order on the page, below the wins. Each function is applied to both
    /// sides' totals, so one entry is enough for a new row.
    /// </summary>
    private static readonly (string Term, Func<RivalStats, StatisticEntry> Of)[] Rows =
    [
        ("stats_best_match", stats => stats.HighestScore),
        ("stats_average_match", stats => stats.AverageGameScore),
        ("stats_longest_streak", stats => stats.HighestWinstreak),
        ("stats_win_streak", stats => stats.CurrentWinstreak),
        ("stats_total_score", stats => stats.TotalScore),
        ("stats_quintles", stats => stats.QuintleAchieved),
    ];

    /// <summary>
    /// The returned component already sits on the finished stack; the caller only has to fill it
    /// through Show.
    /// </summary>
    public static RivalryPanels Make()
    {
        var (you, them) = (new RivalSide(PeopleColours.You), new RivalSide(PeopleColours.Them));
        var headerWins = new Text { Font = Fonts.Title, ShrinkTo = 0.45f };
        var panels = new RivalryPanels
        {
            Header = Growing("Rivals", 296, Art(you, them, headerWins)),
            HeaderWins = headerWins,
            You = you,
            Them = them,
            Badges = BadgeShelfLook.Make(you, them),
            Chart = new LineChart { Ground = SKColor.Parse("#F0F8FE"), GridColour = SKColor.Parse("#DCEBF7") },
            Wins = new Comparison("stats_wins"),
            Comparisons = [.. Rows.Select(row => (new Comparison(row.Term), row.Of))],
        };
        // The player's legend has a fixed word, while the opponent's takes a name from their side
        // and so follows the user shown.
        var average = Sheet(
            "RivalAverage",
            352,
            Heading("stats_average_score"),
            Period("stats_last_weeks"),
            new SceneObject("Chart", Box.At(26, 70, 650, 196)) { panels.Chart },
            Legend(26, you, new Text { Key = "stats_you", Font = Fonts.Name, Align = Align.Left }),
            Legend(358, them, them.Name(Fonts.Name, Align.Left)));
        // The wins are put first for the layout only; in the component they stay apart, because
        // their values have another source.
        var rows = panels.Comparisons.Select(entry => entry.Row).Prepend(panels.Wins);
        Stack("Rivalry", panels.Header, panels.Badges.Object, average, Compared(you, them, rows)).Add(panels);
        return panels;
    }

    /// <summary>
    /// The names You, Them and Wins are what the clip moves, and the clip plays on this object,
    /// which holds all three.
    /// </summary>
    private static SceneObject Art(RivalSide you, RivalSide them, Text wins) => new SceneObject("Art", Box.At(8, 8, 686, 280))
    {
        new Mask { Radius = Radii.Rack },
        new Picture { Name = "own/statistics-head-rivals" },
        Half("You", you, 10),
        Half("Them", them, 436),
        new SceneObject("Wins", Box.At(243, 74, 200, 120))
        {
            new Panel { Radius = Radii.Sheet, Shadow = Shadows.Pill },
            Words(wins, Box.At(18, 8, 164, 72)),
            Caption("stats_wins", Box.At(12, 74, 176, 32), Align.Centre),
        },
    }.Playing(Appear);

    /// <summary>
    /// The name must be one that the clip knows, or this half would stand still. The face and the
    /// name are registered with the side as they are placed.
    /// </summary>
    private static SceneObject Half(string name, RivalSide side, float x) => new(name, Box.At(x, 0, 240, 280))
    {
        side.Face(Box.At(34, 28, 172, 172), ring: 6),
        Words(side.Name(Fonts.Button, Align.Centre), Box.At(0, 210, 240, 48)),
    };

    /// <summary>
    /// The side has only one Average text, so each side can have just one legend. The name is
    /// passed in because the two sides get theirs in different ways.
    /// </summary>
    private static SceneObject Legend(float x, RivalSide side, Text name) => new("Legend", Box.At(x, 280, 318, 52))
    {
        new Panel { Fill = side.Colours.Pill, Radius = Radii.Pill },
        Dot(side.Colours.Line, 27, 26),
        Words(name, Box.At(44, 6, 180, 40)),
        Words(side.Average, Box.At(226, 6, 70, 40)),
    };

    /// <summary>
    /// Rows stand 76 apart from 102 on. The wins and six comparisons make seven, the last ending at
    /// 616 of 654; an eighth would end at 692, so the sheet would have to grow.
    /// </summary>
    private static SceneObject Compared(RivalSide you, RivalSide them, IEnumerable<Comparison> rows) => Sheet(
        "HeadToHead",
        654,
        [
            you.Face(Box.At(22, 20, 68, 68)),
            Words(you.Name(Fonts.Name, Align.Left), Box.At(100, 34, 136, 40)),
            House.Label("stats_head_to_head", Box.At(240, 30, 222, 46), Fonts.Subheading),
            Words(them.Name(Fonts.Name, Align.Right), Box.At(466, 34, 136, 40)),
            them.Face(Box.At(612, 20, 68, 68)),
            .. rows.Select((row, place) => new SceneObject("Row", Box.At(26, 102 + 76 * place, 650, 58)) { row }),
        ]);
}
