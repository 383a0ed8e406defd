namespace Game.Match.Tiles;

/// <summary>The blue mat with the sunk places for rack and tray.</summary>
internal static class MatLook
{
    // The mat's lower corners can't be seen, also when a long message in the chat pushes it up.
    private const float BelowCanvas = 400;

    private static readonly Shadow Upwards = new(-10, 8, Shadows.ScoreCard.Colour);

    private static readonly (float X, float Y, float Radius)[] Stars =
        [(70, 900, 10), (196, 912, 7), (676, 880, 12), (560, 920, 7), (636, 1010, 8), (110, 1050, 9)];

    [Template("Match/Mat")]
    public static SceneObject Make()
    {
        var message = new Text { Font = Fonts.Button, Colour = SKColors.White };
        var dusk = new SceneObject("Dusk")
        {
            Ground(MatchColours.DuskEdge, MatchColours.Dusk, null),
            Stars.Select(star => Blossom.Cloud(star, 0x66)),
        };
        var ground = Ground();
        var rackArea = new SceneObject("RackArea", Box.At(24, 706, 702, 124)) { Tag = TutorialTerms.TAG_AREA_RACK };
        var tilesArea = new SceneObject("TilesArea", Box.At(22, 704, 706, 450)) { Tag = TutorialTerms.TAG_AREA_RACK_AND_TRAY };
        return new SceneObject("Mat")
        {
            ground,
            TilesLook.TrayPlaces.Select(Place),
            dusk,
            new SceneObject("Rack", Box.At(24, 706, 702, 124))
            {
                MatchColours.RackWell(),
                new SceneObject("Message", Box.Inset(30, 0, 30, 0)) { message },
            },
            rackArea,
            tilesArea,
            new Mat { Dusk = dusk, Message = message, Edge = ground.Find("Edge")!.Get<Panel>()!, Top = ground.Find("Top")!.Get<Panel>()! },
        };
    }

    public static SceneObject Ground() => Ground(MatchColours.MatEdge, MatchColours.Day, Upwards);

    private static SceneObject Ground(SKColor edge, (SKColor Top, SKColor Bottom) ground, Shadow? shadow) =>
        new("Ground", Box.At(0, 684, 750, 650))
        {
            new SceneObject("Edge", Box.Inset(0, 0, 0, -BelowCanvas)) { new Panel { Fill = edge, Radius = Radii.Mat, Shadow = shadow } },
            new SceneObject("Top", Box.Inset(0, 6, 0, -BelowCanvas)) { new Panel { Fill = Down(ground), Radius = Radii.Mat } },
        };

    /// <summary>A gradient that ends with the canvas, not with the panel.</summary>
    private static Fill Down((SKColor Top, SKColor Bottom) ground) =>
        Fill.Down((0, ground.Top), (650f / (650 + BelowCanvas), ground.Bottom));

    private static SceneObject Place(SKPoint corner, int number) => new($"Place{number}", Box.At(corner.X + 4, corner.Y + 6, 122, 122))
    {
        MatchColours.TileWell(),
    };
}
