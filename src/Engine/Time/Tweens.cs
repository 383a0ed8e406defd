using System.Numerics;
using SkiaSharp;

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
        // What a callback starts goes on.
        var count = running.Count;
        for (var i = 0; i < count; i++)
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

    /// <summary>Moves at an even pace on a smooth line through all places to the last.</summary>
    public static Tween MoveThrough(this SceneObject owner, float seconds, params Vector2[] places)
    {
        var line = SmoothLine([owner.Box.Position, .. places]);
        return owner.Start(seconds, part =>
        {
            var place = line.GetPosition(part * line.Length);
            owner.Box.Position = part < 1 ? new Vector2(place.X, place.Y) : places[^1];
        });
    }

    /// <summary>Swings around the present scale, less and less.</summary>
    public static Tween Punch(this SceneObject owner, float by, float seconds, int swings = 10)
    {
        var rest = owner.Box.Scale;
        return owner.Start(seconds, part => owner.Box.Scale = rest * (1 + by * (1 - part) * MathF.Sin(part * swings * MathF.PI)));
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

    private static SKPathMeasure SmoothLine(Vector2[] places)
    {
        using var path = new SKPathBuilder();
        path.MoveTo(places[0].X, places[0].Y);
        for (var i = 1; i < places.Length; i++)
        {
            var (from, to) = (places[i - 1], places[i]);
            var leaving = from + (to - places[Math.Max(0, i - 2)]) / 6;
            var arriving = to - (places[Math.Min(i + 1, places.Length - 1)] - from) / 6;
            path.CubicTo(leaving.X, leaving.Y, arriving.X, arriving.Y, to.X, to.Y);
        }

        return new SKPathMeasure(path.Detach());
    }

    private static Tween Start(this SceneObject owner, float seconds, Action<float> step) =>
        (owner.Stage ?? Stage.Current).Tweens.Add(owner, seconds, step);
}
