namespace Game.Rewards;

/// <summary>What screens share on which something is opened. All of it is placed on the whole canvas.</summary>
public static class ChestStage
{
    /// <summary>The mat's height; it slides in from so far below.</summary>
    public const float MatHeight = 502;

    private const float Step = 136;
    private const int MostInRow = 5;

    private static readonly SKPoint Light = new(375, 520);

    /// <summary>A sunset with turning rays.</summary>
    public static SceneObject Ground() => new("Ground")
    {
        new Mask(),
        new Panel { Fill = Fill.Down((0, SKColor.Parse("#8E5BC0")), (0.34f, SKColor.Parse("#E77FB0")), (0.62f, SKColor.Parse("#FFB56B"))) },
        PrizeClips.TurningRays(Box.Around(Light, 3800)),
    };

    public static SceneObject Glow() => new("Glow", Box.Around(Light, 750))
    {
        new Ellipse
        {
            Fill = Fill.Round((0, SKColor.Parse("#FFFBE3")), (0.35f, SKColor.Parse("#D9FFE48F")), (1, SKColor.Parse("#00FFD35C"))),
            TakesHits = false,
        },
    };

    /// <summary>The blue mat with its sunk tray.</summary>
    /// <param name="things">Placed from the mat's upper left corner.</param>
    public static SceneObject Mat(params IEnumerable<SceneObject> things) =>
        new("Mat", Box.At(0, Stage.Height - MatHeight, Stage.Width, MatHeight))
        {
            new TableTop(),
            Tray(Box.At(24, 30, 702, 234)),
            things,
        };

    public static SceneObject Tray(Box box) =>
        new("Tray", box) { new Panel { Fill = SKColor.Parse("#3F86C6"), Radius = Radii.Rack, Shadow = Shadows.Groove } };

    /// <summary>The large button below the tray.</summary>
    public static SceneObject Button(Button button, string name) => new(name, Box.At(165, 1141, 420, 116)) { button.Large() };

    /// <summary>Where one of so many prizes lies on the tray, and how large. More than five make two smaller rows.</summary>
    public static (Vector2 Place, float Scale) TrayPlace(int index, int count)
    {
        if (count <= MostInRow)
        {
            return (new Vector2((index - (count - 1) / 2f) * Step, -284), 1);
        }
        var first = (count + 1) / 2;
        var (column, inRow, y) = index < first ? (index, first, -236) : (index - first, count - first, -350);
        var scale = Math.Min(0.66f, (float)MostInRow / first);
        return (new Vector2((column - (inRow - 1) / 2f) * Step * Math.Min(1, (float)MostInRow / first), y), scale);
    }
}
