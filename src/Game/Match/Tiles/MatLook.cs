/*
 * Builds the mat: the ground, a well for each place in the tray, the dusk that fades over them,
 * and the rack with its message line. The Mat component gets the dusk, message, petals and table,
 * and changes them during play. Children that come later lie above earlier ones, so their order
 * matters.
 */
namespace Game.Match.Tiles;

/// <summary>The blue mat with the sunk places for rack and tray.</summary>
internal static class MatLook
{
    private static readonly Shadow Upwards = new(-10, 8, Shadows.ScoreCard.Colour);

    private static readonly (float X, float Y, float Radius)[] Stars =
        [(70, 900, 10), (196, 912, 7), (676, 880, 12), (560, 920, 7), (636, 1010, 8), (110, 1050, 9)];

    // One after the other.
    private static readonly Clip Twinkle = new("Twinkle", 1.2f, loops: true)
    {
        ClipTrack.Opacity("Petal0", (0, 1), (0.4f, 0.5f), (1, 0.5f), (1.2f, 1)),
        ClipTrack.Opacity("Petal1", (0, 0.5f), (0.2f, 0.5f), (0.4f, 1), (0.8f, 0.5f), (1.2f, 0.5f)),
        ClipTrack.Opacity("Petal2", (0, 0.5f), (0.6f, 0.5f), (0.8f, 1), (1.2f, 0.5f)),
    };

    [Template("Match/Mat")]
    public static SceneObject Make()
    {
        var message = new Text { Font = Fonts.Button, Colour = SKColors.White };
        // Uses the same Ground box as the daylight table and so covers it exactly; fading it in
        // recolours the mat.
        var dusk = new SceneObject("Dusk")
        {
            Ground(new TableTop { Edge = MatchColours.DuskEdge, Ground = MatchColours.Dusk }),
            Stars.Select(star => Blossom.Cloud(star, 0x66)),
        };
        // Three petals of 20, set 38 apart, fill the width of 96, and 303 to the left centres them
        // in the rack's 702.
        var petals = new SceneObject("Petals", Box.At(303, 84, 96, 20)) { Enumerable.Range(0, 3).Select(Petal) }.Playing(Twinkle);
        var table = new TableTop { Shadow = Upwards };
        // Has the same box as the rack but no content. It only carries the tag by which the area
        // can be found.
        var rackArea = new SceneObject("RackArea", Box.At(24, 706, 702, 124)) { Tag = TutorialTerms.TAG_AREA_RACK };
        var tilesArea = new SceneObject("TilesArea", Box.At(22, 704, 706, 450)) { Tag = TutorialTerms.TAG_AREA_RACK_AND_TRAY };
        // The rack follows the dusk, so that its message stays bright while the ground darkens.
        return new SceneObject("Mat")
        {
            Ground(table),
            TilesLook.TrayPlaces.Select(Place),
            dusk,
            new SceneObject("Rack", Box.At(24, 706, 702, 124))
            {
                MatchColours.RackWell(),
                new SceneObject("Message", Box.Inset(30, 0, 30, 0)) { message },
                petals,
            },
            rackArea,
            tilesArea,
            new Mat { Dusk = dusk, Message = message, Petals = petals, Table = table },
        };
    }

    public static SceneObject Ground() => Ground(new TableTop { Shadow = Upwards });

    private static SceneObject Ground(TableTop table) => new("Ground", Box.At(0, 684, 750, 650)) { table };

    /// <summary>
    /// Twinkle finds the petals by these names, so name and number must match its tracks.
    /// </summary>
    private static SceneObject Petal(int number) => new($"Petal{number}", Box.At(38 * number, 0, 20, 20))
    {
        new Blossom { Colour = SKColors.White, TakesHits = false },
    };

    /// <summary>
    /// The well is set in from the corner: a corner at (100, 800) puts it at (104, 806).
    /// </summary>
    private static SceneObject Place(SKPoint corner, int number) => new($"Place{number}", Box.At(corner.X + 4, corner.Y + 6, 122, 122))
    {
        MatchColours.TileWell(),
    };
}
