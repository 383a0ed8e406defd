/*
 * Builds a fixed stack of pale panels: a ring with a crown, a row of empty letter slots, faint
 * pictures with captions, and a button for a new game. Make puts the whole tree together and takes
 * no player data, so nothing here has to be filled later. Letter and Faint supply the repeated
 * pieces, and their places follow from their index.
 */
using Game.Home;
using static Game.Statistics.StatsParts;

namespace Game.Statistics;

/// <summary>The own page before the first match: places for what will stand there.</summary>
internal static class FiguresToCome
{
    /// <summary>
    /// Slots stand 92 apart from 35 on, so the seventh covers 587 to 667. More letters would need a
    /// smaller step in Letter.
    /// </summary>
    private const int Letters = 7;

    private static readonly SKColor Place = SKColor.Parse("#E6F0FA");

    /// <summary>
    /// The order is the order on the page, in steps of 170: the fourth entry covers 521 to 691. The
    /// steps don't shrink when an entry is added.
    /// </summary>
    private static readonly (string Picture, string Term)[] More =
        [("memo", "stats_average_word"), ("bullseye", "stats_best_match"), ("rocket", "stats_your_curve"), ("military-medal", "stats_medals")];

    public static SceneObject Make()
    {
        return Stack(
            "FiguresToCome",
            Sheet(
                "Results",
                214,
                new SceneObject("Ring", Box.Around(new(128, 107), 174)) { new Ring { Fill = Place, Thickness = 42 }, Faint("crown", Box.Sized(62, 62)) },
                House.Label("stats_first_win", Box.At(250, 62, 430, 50), Fonts.Button, Align.Left),
                House.Label("stats_first_win_desc", Box.At(250, 106, 430, 40), Fonts.Body, Align.Left)),
            Sheet(
                "BestWord",
                230,
                Heading("stats_best_word"),
                new SceneObject("Letters") { Enumerable.Range(0, Letters).Select(Letter) },
                House.Label("stats_best_word_to_come", Box.At(26, 166, 650, 44))),
            new SceneObject("More", Box.Sized(Width, 196))
            {
                new Panel { Fill = SKColors.White.WithAlpha(190), Radius = Radii.Sheet },
                More.Select((known, place) => new SceneObject("Number", Box.At(11 + 170 * place, 20, 170, 120))
                {
                    new SceneObject("Disc", Box.Around(new(85, 40), 72)) { new Ellipse { Fill = Colours.Track }, Faint(known.Picture, Box.Sized(46, 46)) },
                    Caption(known.Term, Box.At(9, 80, 152, 34), Align.Centre),
                }),
                House.Label("stats_more_to_come", Box.At(26, 140, 650, 42)),
            },
            new SceneObject("Start", Box.Sized(Width, 140)) { new SceneObject("Play", Box.At(141, 16, 420, 104)) { NewGameLook.Make() } });
    }

    /// <summary>
    /// The slot is 80 wide in a step of 92, which leaves a gap of 12.
    /// </summary>
    private static SceneObject Letter(int place) =>
        new("Letter", Box.At(35 + 92 * place, 74, 80, 80)) { new Panel { Fill = Place, Radius = Radii.Slot } };

    /// <summary>
    /// Takes the bare picture name and adds the folder itself, so callers must leave the folder
    /// out.
    /// </summary>
    private static SceneObject Faint(string picture, Box box)
    {
        var thing = House.Picture("objects/" + picture, box);
        thing.Opacity = 0.5f;
        return thing;
    }
}
