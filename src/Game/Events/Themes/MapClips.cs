namespace Game.Maps;

/// <summary>How things move on a map.</summary>
public static class MapClips
{
    /// <summary>A prize is taken: it hops, and is gone.</summary>
    public static readonly Clip Collect = new("MapCollect", 0.7f)
    {
        ClipTrack.ShiftY("", (0, 0), (0.2f, 34, Ease.OutQuad), (0.38f, 0, Ease.InSine), (0.7f, 60, Ease.OutQuad)),
        ClipTrack.Scale("", (0, 1), (0.38f, 1), (0.7f, 1.35f, Ease.OutBack)),
    };

    private static readonly Clip Bob = new("MapBob", 1, loops: true)
    {
        ClipTrack.ShiftY("", (0, 0), (0.5f, 6, Ease.InOutSine), (1, 0, Ease.InOutSine)),
    };

    /// <param name="seconds">For one way up and down.</param>
    public static SceneObject Bobbing(this SceneObject thing, float seconds)
    {
        thing.Add(new ClipPlayer(Bob) { PlaysAtOnce = true, Speed = 1 / seconds });
        return thing;
    }
}
