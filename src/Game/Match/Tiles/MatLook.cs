namespace Game.Match.Tiles;

/// <summary>The blue mat with the sunk places for rack and tray.</summary>
internal static class MatLook
{
    // The mat's lower corners can't be seen, also when a long message in the chat pushes it up.
    private const float BelowCanvas = 400;

    private static readonly SKColor Sunk = SKColor.Parse("#3314468C");
    private static readonly SKColor SunkRack = SKColor.Parse("#5914468C");
    private static readonly Shadow LowGroove = new(4, 3.5f, SKColor.Parse("#400A2864"), Inner: true);
    private static readonly Shadow Upwards = new(-10, 8, Shadows.ScoreCard.Colour);
    private static readonly Fill DuskFill = Down("#4B96D3", "#27569B");

    private static readonly (float X, float Y, float Radius)[] Stars =
        [(70, 900, 10), (196, 912, 7), (676, 880, 12), (560, 920, 7), (636, 1010, 8), (110, 1050, 9)];

    [Template("Match/Mat")]
    public static SceneObject Make()
    {
        var message = new Text { Font = Fonts.Button, Colour = SKColors.White };
        var dusk = new SceneObject("Dusk") { Ground(SKColor.Parse("#7FC0EA"), DuskFill, null), Stars.Select(star => Blossom.Cloud(star, 0x66)) };
        var ground = Ground();
        return new SceneObject("Mat")
        {
            ground,
            TilesLook.TrayPlaces.Select(Place),
            dusk,
            new SceneObject("Rack", Box.At(24, 706, 702, 124))
            {
                new Panel { Fill = SunkRack, Radius = Radii.Rack, Shadow = Shadows.Groove },
                new SceneObject("Message", Box.Inset(30, 0, 30, 0)) { message },
            },
            new Mat { Dusk = dusk, Message = message, Edge = ground.Find("Edge")!.Get<Panel>()!, Top = ground.Find("Top")!.Get<Panel>()! },
        };
    }

    public static SceneObject Ground() => Ground(SKColor.Parse("#9AD8FA"), Down("#62BAEF", "#3787CD"), Upwards);

    /// <summary>A gradient that ends with the canvas, not with the panel.</summary>
    private static Fill Down(string top, string bottom) =>
        Fill.Down((0, SKColor.Parse(top)), (650f / (650 + BelowCanvas), SKColor.Parse(bottom)));

    private static SceneObject Ground(SKColor edge, Fill fill, Shadow? shadow) => new("Ground", Box.At(0, 684, 750, 650))
    {
        new SceneObject("Edge", Box.Inset(0, 0, 0, -BelowCanvas)) { new Panel { Fill = edge, Radius = Radii.Mat, Shadow = shadow } },
        new SceneObject("Top", Box.Inset(0, 6, 0, -BelowCanvas)) { new Panel { Fill = fill, Radius = Radii.Mat } },
    };

    private static SceneObject Place(SKPoint corner, int number) => new($"Place{number}", Box.At(corner.X + 4, corner.Y + 6, 122, 122))
    {
        new Panel { Fill = Sunk, Radius = 28, Shadow = LowGroove },
    };
}
