namespace Game.Widgets;

/// <summary>How a thing first shows itself.</summary>
public static class Entrances
{
    /// <summary>It isn't there until somebody activates it.</summary>
    public static SceneObject Hidden(this SceneObject thing)
    {
        thing.Active = false;
        return thing;
    }

    /// <summary>It plays the clip each time it is shown.</summary>
    public static SceneObject Playing(this SceneObject thing, Clip clip)
    {
        thing.Add(new ClipPlayer(clip) { PlaysAtOnce = true });
        return thing;
    }

    /// <summary>Grows from nothing, after a while.</summary>
    public static Tween PopIn(this SceneObject thing, float delay = 0, float seconds = 0.35f)
    {
        thing.Box.Scale = Vector2.Zero;
        return thing.ScaleTo(1, seconds).With(Ease.OutBack).Delay(delay);
    }
}
