using Game.Maps;

/// <summary>The sky behind a map. Clouds, far islands and specks pass at half the speed of the way.</summary>
public sealed class JourneyDecoration : SceneComponent
{
    private const float Pace = 0.5f;
    private const int SpecksAScreen = 34;
    private const float CloudEvery = 215;
    private const float CloudReach = 125;

    private readonly SceneObject distance = Scenery.Spot("Distance", 0, 0);
    private Specks? specks;
    private SideIslets? islets;

    public required ScrollView Scroll { get; init; }

    public required Panel Sky { get; init; }

    /// <summary>Hides the map where it passes behind the header.</summary>
    public required Panel Veil { get; init; }

    public void Init(Scenery scenery, float mapHeight, SeededRandom random)
    {
        var top = scenery.Theme["skyTop"];
        (Sky.Fill, Veil.Fill) = (scenery.Theme.Sky, Fill.Down((0.03f, top), (0.187f, top.WithAlpha(0))));
        var side = 1;
        for (var y = 380f; y < Stage.Height + (mapHeight - Stage.Height) * Pace + CloudEvery; y += CloudEvery, side = -side)
        {
            var opacity = scenery.Theme.IsDark ? random.Range(0.4f, 0.55f) : random.Range(0.55f, 0.9f);
            var scale = random.Range(3, 5) / 4f;

            // Wholly on the canvas: a wide window would show it cut off.
            var x = MapPlan.Middle - side * random.Range(180, MapPlan.Middle - CloudReach * scale);
            distance.Add(scenery.Shape("cloud", x, y, scale, opacity: opacity));
            distance.Add(scenery.Shape("far", MapPlan.Middle + side * random.Range(70, 330), y + 60, 0.2f, opacity: 0.42f));
        }

        Object.Add(new SceneObject("Sides") { (islets = new SideIslets(scenery.Theme) { TakesHits = false }) });
        Object.Add(distance);
        Object.Add(new SceneObject("Specks") { (specks = new Specks(scenery.Theme, SpecksAScreen)) });
    }

    protected override void LateFrame()
    {
        var lift = Scroll.Scrolled.Y * Pace;
        distance.Box.Shift = new Vector2(0, lift);
        specks?.Lift = lift;
        islets?.Lift = lift;
    }
}
