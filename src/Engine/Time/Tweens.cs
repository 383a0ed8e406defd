using System.Numerics;

namespace Engine;

/// <summary>All values on their way.</summary>
public sealed class Tweens
{
    private readonly List<Tween> running = [];

    public int Count => running.Count;

    public Tween Add(SceneObject owner, float seconds, Action<float> step, bool realTime = false)
    {
        var tween = new Tween(owner, seconds, step, realTime);
        running.Add(tween);
        return tween;
    }

    public Tween After(SceneObject owner, float seconds, Action action, bool realTime = false)
    {
        var tween = new Tween(owner, seconds, null, realTime).Then(action);
        running.Add(tween);
        return tween;
    }

    public bool IsRunning(SceneObject owner) => running.Exists(tween => tween.Owner == owner && !tween.IsDone);

    /// <summary>Ends an object's tweens, on request with their end values and callbacks.</summary>
    public void StopAll(SceneObject owner, bool complete = false)
    {
        for (var i = 0; i < running.Count; i++)
        {
            if (running[i].Owner == owner)
            {
                End(running[i], complete);
            }
        }
    }

    public void StopAll()
    {
        for (var i = 0; i < running.Count; i++)
        {
            running[i].Stop();
        }
    }

    internal void Step()
    {
        var count = running.Count;
        for (var i = 0; i < count; i++)
        {
            running[i].Step();
        }

        running.RemoveAll(static tween => tween.IsDone);
    }

    private static void End(Tween tween, bool complete)
    {
        if (complete)
        {
            tween.Finish();
        }
        else
        {
            tween.Stop();
        }
    }
}

/// <summary>The movements that screens use most.</summary>
public static class Movement
{
    /// <summary>Calls back with every value between two numbers.</summary>
    public static Tween Count(this SceneObject owner, float from, float to, float seconds, Action<float> step) =>
        owner.Start(seconds, part => step(from + (to - from) * part));

    public static Tween MoveTo(this SceneObject owner, Vector2 place, float seconds)
    {
        var from = owner.Box.Position;
        return owner.Start(seconds, part => owner.Box.Position = Vector2.Lerp(from, place, part));
    }

    public static Tween ScaleTo(this SceneObject owner, float scale, float seconds)
    {
        var from = owner.Box.Scale;
        return owner.Start(seconds, part => owner.Box.Scale = Vector2.Lerp(from, new Vector2(scale), part));
    }

    public static Tween TurnTo(this SceneObject owner, float degrees, float seconds)
    {
        var from = owner.Box.Angle;
        return owner.Start(seconds, part => owner.Box.Angle = from + (degrees - from) * part);
    }

    public static Tween FadeTo(this SceneObject owner, float opacity, float seconds)
    {
        var from = owner.Opacity;
        return owner.Start(seconds, part => owner.Opacity = from + (opacity - from) * part);
    }

    private static Tween Start(this SceneObject owner, float seconds, Action<float> step) =>
        (owner.Stage ?? Stage.Current).Tweens.Add(owner, seconds, step);
}
