/*
 * Builds the panels for one player's statistics together with the PlayerFigures that later fills
 * them. Make first creates the texts, rings, tiles and chart, hands them to PlayerFigures, and
 * then lays the same objects out in a stack. The plain numbers go another way: Number creates each
 * text during the layout and adds it to a list that PlayerFigures already holds. Because that list
 * belongs to the instance, each page needs an instance of its own.
 */
using BrastelApi;
using static Game.Statistics.StatsParts;

namespace Game.Statistics;

internal sealed class PlayerFiguresLook
{
    /// <summary>
    /// The index picks the picture, the caption and the player's count alike, so this order must
    /// match that of the medals in the player's document.
    /// </summary>
    private static readonly string[] Metals = ["gold", "silver", "bronze"];

    /// <summary>
    /// Handed to PlayerFigures while still empty and filled afterwards by Number; replacing the
    /// list instead of adding to it would leave the page without its numbers.
    /// </summary>
    private readonly List<(Text, Func<RegularStats, StatisticEntry>)> numbers = [];

    /// <summary>
    /// The caller keeps the title and fills it; here it is only placed. The result is already
    /// attached to the finished stack.
    /// </summary>
    public PlayerFigures Make(Text title)
    {
        var wins = new Ring { Fill = PeopleColours.You.Bar, Thickness = 46 };
        var losses = new Ring { Fill = PeopleColours.Losses, Thickness = 46 };
        var (score, rate) = (new Text { Font = Fonts.Heading, Align = Align.Right }, new Text { Font = Fonts.Score, Align = Align.Left });
        // Seven is the longest word that can be shown; PlayerFigures hides the tiles that a
        // shorter word leaves over.
        var tiles = Enumerable.Range(0, 7).Select(_ => new LetterTile { TakesHits = false }).ToList();
        var medals = Array.ConvertAll(Metals, _ => new Text { Font = Fonts.Points, Align = Align.Left });
        // Three labels also mean three days, since PlayerFigures asks for as many points as there
        // are labels. The last, for the newest day, has the larger font.
        var chart = new LineChart
        {
            Ground = SKColor.Parse("#FFFAEC"),
            GridColour = SKColor.Parse("#FBEDC6"),
            Labels = [new() { Font = Fonts.Name }, new() { Font = Fonts.Name }, new() { Font = Fonts.Heading }],
        };
        // Made before the layout, because its required parts must exist by now; Numbers receives
        // its entries only while the stack below is built.
        var figures = new PlayerFigures
        {
            Numbers = numbers,
            Wins = wins,
            Losses = losses,
            BestWordScore = score,
            BestWordTiles = tiles,
            Chart = chart,
            QuintleRate = rate,
            Medals = medals,
        };
        // Building these arguments runs Results, Scores, Quintles and Events, and with them each
        // call of Number. The component is added last, to the root of the finished stack.
        Stack(
            "Figures",
            new SceneObject("Title", Box.Sized(Width, 24)) { Words(title, Box.Sized(686, 48)) },
            Results(wins, losses),
            Sheet("BestWord", 190, Heading("stats_best_word"), Words(score, Box.At(376, 16, 300, 46)), Word(tiles)),
            Sheet("Average", 318, Heading("stats_average_score"), Period("stats_last_days"), Plot(chart)),
            Scores(),
            Quintles(rate),
            Sheet("Medals", 220, [Heading("stats_medals"), .. medals.Select(Medal)]),
            Events()).Add(figures);
        return figures;
    }

    /// <summary>
    /// Seven tiles of 86 with six gaps of 8 come to exactly 650, the width of this box, so larger
    /// tiles or gaps would not fit.
    /// </summary>
    private static SceneObject Word(List<LetterTile> tiles) => new("Word", Box.At(26, 70, 650, 90))
    {
        new Row { Along = Place.Middle, Spacing = 8 },
        tiles.Select(tile => new SceneObject("Tile", Box.Sized(86, 86)) { tile }),
    };

    /// <summary>
    /// The labels start without a size, as LineChart.Show gives each its box once the values are
    /// known. They must be placed in the chart's own object for those boxes to fit the points.
    /// </summary>
    private static SceneObject Plot(LineChart chart) =>
        new("Chart", Box.At(26, 72, 650, 220)) { chart, chart.Labels.Select(label => Words(label, Box.Sized(0, 0))) };

    /// <summary>
    /// Medals stand 220 apart from 36 on, so the third covers 476 to 686.
    /// </summary>
    private static SceneObject Medal(Text count, int place) => new("Medal", Box.At(36 + 220 * place, 70, 210, 124))
    {
        House.Picture("own/statistics-medal-" + Metals[place], Box.At(0, 0, 100, 124)),
        Words(count, Box.At(112, 38, 98, 58)),
        Caption("stats_medal_" + Metals[place], Box.At(112, 90, 98, 32)),
    };

    /// <summary>
    /// The pastel is an index into Colours.Pastels. The picture keeps 11 free on each side, which
    /// leaves 50 in a disc of 72.
    /// </summary>
    private static SceneObject Disc(string picture, int pastel, Box box) =>
        new("Disc", box) { new Ellipse { Fill = Colours.Pastels[pastel] }, House.Picture("objects/" + picture, Box.Inset(11, 11, 11, 11)) };

    /// <summary>
    /// Creates the text and registers it with the statistic it shows. A text made in another way is
    /// not written through Numbers and has to be handed to PlayerFigures by itself, like the score
    /// and the rate.
    /// </summary>
    private SceneObject Number(Func<RegularStats, StatisticEntry> of, Box box, Font font, Align align = Align.Left)
    {
        var text = new Text { Font = font, Align = align, ShrinkTo = 0.6f };
        numbers.Add((text, of));
        return Words(text, box);
    }

    /// <summary>
    /// The rings come in from Make because PlayerFigures animates them, while the three numbers
    /// register themselves.
    /// </summary>
    private SceneObject Results(Ring wins, Ring losses) => Sheet(
        "Results",
        240,
        new SceneObject("Ring", Box.Around(new(128, 120), 190)) { losses, wins, House.Picture("objects/crown", Box.Sized(66, 66, 0, 4)) },
        Number(stats => stats.TotalWins, Box.At(272, 24, 196, 72), Fonts.Title),
        Dot(PeopleColours.You.Bar, 281, 107),
        Caption("stats_wins", Box.At(298, 91, 170, 32)),
        Number(stats => stats.TotalLosses, Box.At(486, 24, 196, 72), Fonts.Title),
        Dot(PeopleColours.Losses, 495, 107),
        Caption("stats_losses", Box.At(512, 91, 170, 32)),
        new SceneObject("Streak", Box.At(262, 146, 414, 68))
        {
            new Panel { Fill = PeopleColours.You.Pill, Radius = Radii.Pill },
            House.Picture("objects/fire", Box.At(16, 12, 44, 44)),
            House.Label("stats_win_streak", Box.At(70, 14, 244, 40), Fonts.Name, Align.Left),
            Number(stats => stats.Winstreak, Box.At(314, 10, 74, 48), Fonts.Answer, Align.Right),
        });

    /// <summary>
    /// Three cards of 222 in steps of 240 leave gaps of 18, and the last ends at 702.
    /// </summary>
    private SceneObject Scores() => new("Scores", Box.Sized(Width, 200))
    {
        Score(0, "memo", 5, "stats_average_word", stats => stats.AverageWordScore),
        Score(1, "bullseye", 1, "stats_average_match", stats => stats.AverageGameScore),
        Score(2, "rocket", 2, "stats_best_match", stats => stats.HighestGameScore),
    };

    /// <summary>
    /// The place is an index from 0, not a position; the function is passed on to Number, which
    /// ties this card to its statistic.
    /// </summary>
    private SceneObject Score(int place, string picture, int pastel, string term, Func<RegularStats, StatisticEntry> of) => Sheet(
        "Score",
        Box.At(240 * place, 0, 222, 200),
        Disc(picture, pastel, Box.At(75, 20, 72, 72)),
        Number(of, Box.At(12, 96, 198, 58), Fonts.Points, Align.Centre),
        Caption(term, Box.At(12, 148, 198, 32), Align.Centre));

    /// <summary>
    /// The rate is worked out from several statistics, so it can't go through Number, which ties a
    /// text to a single entry. The blossom's filling is constant and doesn't follow the player's
    /// count.
    /// </summary>
    private SceneObject Quintles(Text rate) => Sheet(
        "Quintles",
        144,
        new SceneObject("Blossom", Box.At(28, 18, 108, 108))
        {
            new BlossomMeter { Filled = 5 },
            House.Picture("own/face-glad", Box.At(33, 33, 42, 42)),
        },
        Number(stats => stats.QuintlesAchieved, Box.At(170, 26, 230, 62), Fonts.Score),
        Caption("stats_quintles", Box.At(170, 82, 230, 32)),
        Words(rate, Box.At(420, 26, 256, 62)),
        Caption("stats_of_all_matches", Box.At(420, 82, 256, 32)));

    /// <summary>
    /// The best place on the leaderboards is the one number here that PlayerFigures turns into a
    /// dash when it is below 1. The second card starts at 360, 18 after the first ends at 342.
    /// </summary>
    private SceneObject Events() => new("Events", Box.Sized(Width, 204))
    {
        Event(
            0,
            "trophy",
            5,
            "stats_leaderboards",
            stats => stats.LeaderboardMatchesPlayed,
            "stats_best_place",
            stats => stats.LeaderboardHighestPlace),
        Event(
            360,
            "world-map",
            9,
            "stats_journeys",
            stats => stats.JourneyMatchesPlayed,
            "stats_completed",
            stats => stats.JourneyEventsCompleted),
    };

    /// <summary>
    /// Unlike the place in Score, x is the position itself. Both functions are registered through
    /// Number, first the matches played and then what was reached.
    /// </summary>
    private SceneObject Event(
        float x,
        string picture,
        int pastel,
        string title,
        Func<RegularStats, StatisticEntry> played,
        string term,
        Func<RegularStats, StatisticEntry> reached) =>
            Sheet(
        "Event",
        Box.At(x, 0, 342, 204),
        Disc(picture, pastel, Box.At(22, 20, 64, 64)),
        House.Label(title, Box.At(100, 30, 226, 44), Fonts.Subheading, Align.Left),
        Number(played, Box.At(28, 98, 140, 58), Fonts.Points),
        Caption("stats_matches", Box.At(28, 150, 140, 32)),
        Number(reached, Box.At(178, 98, 150, 58), Fonts.Points),
        Caption(term, Box.At(178, 150, 150, 32)));
}
