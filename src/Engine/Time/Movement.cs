/*
 * Builds tweens that carry an object's position, scale, angle or opacity from its present value to
 * another. Those movements go through From, which reads the start value when the tween first shows
 * itself, and on to Count, which adds the tween to the list of the owner's stage or, without one,
 * of the current stage. The tween is returned, so a caller can still chain an ease, a delay or a
 * callback to it.
 */
using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>The movements that screens use most. Each begins where its object is by then, also after a delay.</summary>
public static class Movement
{
    /// <summary>Calls back with every value between two numbers.</summary>
    public static Tween Count(this SceneObject owner, float from, float to, float seconds, Action<float> step) =>
        (owner.Stage ?? Stage.Current).Tweens.Add(owner, seconds, part => step(from + (to - from) * part));

    public static Tween MoveTo(this SceneObject owner, Vector2 place, float seconds) => owner.From(
        () => owner.Box.Position, seconds, (from, part) => owner.Box.Position = Vector2.Lerp(from, place, part));

    /// <summary>Moves at an even pace on a smooth line through all places to the last.</summary>
    public static Tween MoveThrough(this SceneObject owner, float seconds, params Vector2[] places) => owner.From(
        () => SmoothLine([owner.Box.Position, .. places]), seconds, (line, part) =>
        {
            // Equal parts cover equal lengths of the line, which keeps the pace even. From part 1
            // on the last place itself is used, so an ease that overshoots doesn't carry the
            // object past it.
            var place = line.GetPosition(part * line.Length);
            owner.Box.Position = part < 1 ? new Vector2(place.X, place.Y) : places[^1];
        });

    public static Tween ScaleTo(this SceneObject owner, float scale, float seconds) => owner.From(
        () => owner.Box.Scale, seconds, (from, part) => owner.Box.Scale = Vector2.Lerp(from, new Vector2(scale), part));

    /// <summary>Swings around the present scale, less and less.</summary>
    public static Tween Punch(this SceneObject owner, float by, float seconds, int swings = 10) => owner.From(
        () => owner.Box.Scale, seconds, (from, part) => owner.Box.Scale = from * (1 + by * (1 - part) * MathF.Sin(part * swings * MathF.PI)));

    /// <summary>
    /// Goes by the plain difference, not the shorter way round: from 350 to 10 it turns back
    /// through 340 degrees.
    /// </summary>
    public static Tween TurnTo(this SceneObject owner, float degrees, float seconds) => owner.From(
        () => owner.Box.Angle, seconds, (from, part) => owner.Box.Angle = from + (degrees - from) * part);

    public static Tween FadeTo(this SceneObject owner, float opacity, float seconds) => owner.From(
        () => owner.Opacity, seconds, (from, part) => owner.Opacity = from + (opacity - from) * part);

    private static Tween From<T>(this SceneObject owner, Func<T> start, float seconds, Action<T, float> step)
    {
        // The default is overwritten before step first reads it, because a tween calls OnStart
        // ahead of its first value, also when it is finished early.
        T from = default!;
        return owner.Count(0, 1, seconds, part => step(from, part)).OnStart(() => from = start());
    }

    private static SKPathMeasure SmoothLine(Vector2[] places)
    {
        using var path = new SKPathBuilder();
        path.MoveTo(places[0].X, places[0].Y);
        for (var i = 1; i < places.Length; i++)
        {
            var (from, to) = (places[i - 1], places[i]);
            // Control points lie a sixth of the distance between a place's two neighbours away
            // from it, on both sides, so the line has no corner there. With x at 0, 60 and 120 the
            // first piece gets 0 + 60 / 6 = 10 and 60 - 120 / 6 = 40. At either end the end place
            // serves as its own neighbour.
            var leaving = from + (to - places[Math.Max(0, i - 2)]) / 6;
            var arriving = to - (places[Math.Min(i + 1, places.Length - 1)] - from) / 6;
            path.CubicTo(leaving.X, leaving.Y, arriving.X, arriving.Y, to.X, to.Y);
        }

        return new SKPathMeasure(path.Detach());
    }
}
