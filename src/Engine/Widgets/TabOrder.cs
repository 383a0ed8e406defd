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
            .OrderBy(stop => MathF.Round(-stop.Box.CanvasMiddle.Y / LineHeight))
            .ThenBy(stop => stop.Box.CanvasMiddle.X)
            .ToList();
        if (stops.Count == 0)
        {
            return;
        }

        var here = stage.Keys.Holder == null ? -1 : stops.IndexOf(stage.Keys.Holder);
        var next = here < 0 ? (back ? stops.Count - 1 : 0) : (here + (back ? -1 : 1) + stops.Count) % stops.Count;
        stage.Keys.Give(stops[next]);
    }

    /// <summary>What a popup covers is out of reach for the keyboard as well.</summary>
    private static bool IsReachable(Stage stage, SceneComponent stop) =>
        stage.Input.Under(stop.Box.CanvasMiddle).FirstOrDefault()?.IsWithin(stop.Object) == true;
}
