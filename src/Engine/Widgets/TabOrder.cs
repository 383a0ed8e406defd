namespace Engine;

/// <summary>Moves the keyboard through what can be reached on the screen, line by line.</summary>
internal static class TabOrder
{
    // Things in one line rarely have their middles at exactly the same height.
    private const float LineHeight = 40;

    public static void Move(Stage stage, bool back)
    {
        var stops = stage.Root.FindAll<ITakesKeys>()
            .Where(taker => taker.IsTabStop)
            .Cast<SceneComponent>()
            .Where(stop => stop.IsOn && IsReachable(stage, stop))
            .OrderBy(stop => Line(Window(stop) ?? stop))
            .ThenBy(stop => (Window(stop) ?? stop).Box.CanvasMiddle.X)
            .ThenBy(Line)
            .ThenBy(stop => stop.Box.CanvasMiddle.X)
            .ToList();
        if (stops.Count == 0)
        {
            return;
        }

        var here = stage.Keys.Holder == null ? -1 : stops.IndexOf(stage.Keys.Holder);
        var next = stops[here < 0 ? (back ? stops.Count - 1 : 0) : (here + (back ? -1 : 1) + stops.Count) % stops.Count];
        Window(next)?.Reveal(next.Object);
        stage.Keys.Give(next);
    }

    /// <summary>What a popup covers is out of reach for the keyboard as well; what was scrolled away is not.</summary>
    public static bool IsReachable(Stage stage, SceneComponent stop)
    {
        var place = stop.Box.CanvasMiddle;
        var seen = Window(stop) is { } window && !window.Box.CoversCanvasPoint(place) ? window : stop;
        return stage.Input.Under(seen.Box.CanvasMiddle).FirstOrDefault()?.IsWithin(seen.Object) == true;
    }

    /// <summary>The list that shows only a part of what it holds, the stop among it.</summary>
    private static ScrollView? Window(SceneComponent stop) => stop.Object.FindAbove<ScrollView>();

    private static float Line(SceneComponent stop) => MathF.Round(-stop.Box.CanvasMiddle.Y / LineHeight);
}
