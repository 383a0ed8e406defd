/*
 * Turns the share of time that has passed into the share of the way covered. An ease wraps one
 * function, reached through At, which holds the input within 0 to 1 but leaves the result free, so
 * a curve may overshoot. Simple shapes are formulas, while Bezier and Through work out their value
 * anew at each call.
 */
namespace Engine;

/// <summary>How a movement is spread over its time: from 0 at its start to 1 at its end.</summary>
public sealed class Ease
{
    private readonly Func<float, float> curve;

    private Ease(Func<float, float> curve) => this.curve = curve;

    public static Ease Linear { get; } = new(t => t);

    public static Ease InSine { get; } = new(t => 1 - MathF.Cos(t * MathF.PI / 2));

    public static Ease OutSine { get; } = new(t => MathF.Sin(t * MathF.PI / 2));

    public static Ease InOutSine { get; } = new(t => (1 - MathF.Cos(t * MathF.PI)) / 2);

    public static Ease OutQuad { get; } = Bezier(0.5f, 1, 0.89f, 1);

    public static Ease InOutQuad { get; } = new(t => t < 0.5f ? 2 * t * t : 1 - MathF.Pow(2 - 2 * t, 2) / 2);

    public static Ease InCubic { get; } = Bezier(0.32f, 0, 0.67f, 0);

    public static Ease OutQuart { get; } = Bezier(0.25f, 1, 0.5f, 1);

    public static Ease InOutQuart { get; } = Bezier(0.76f, 0, 0.24f, 1);

    public static Ease InOutExpo { get; } = Bezier(0.87f, 0, 0.13f, 1);

    public static Ease SoftBack { get; } = Bezier(0.34f, 1.3f, 0.64f, 1);

    public static Ease OutBack { get; } = Bezier(0.34f, 1.56f, 0.64f, 1);

    /// <summary>A curve from (0, 0) to (1, 1) with these two control points.</summary>
    public static Ease Bezier(float x1, float y1, float x2, float y2) => new(t =>
    {
        // Halving 16 times finds the parameter at which the curve's x is t; y is then read there.
        // This needs an x that never falls, as x1 and x2 within 0 to 1 ensure.
        var (low, high) = (0f, 1f);
        for (var i = 0; i < 16; i++)
        {
            var middle = (low + high) / 2;
            if (Cubic(x1, x2, middle) < t)
            {
                low = middle;
            }
            else
            {
                high = middle;
            }
        }

        return Cubic(y1, y2, (low + high) / 2);
    });

    /// <summary>Straight lines through drawn points, which may leave 0 to 1.</summary>
    public static Ease Through(params (float Time, float Value)[] points) => new(t =>
    {
        for (var i = 1; i < points.Length; i++)
        {
            var (from, to) = (points[i - 1], points[i]);
            if (t <= to.Time)
            {
                // With points in order of time, only a first pair at the same time could divide by
                // zero; it gives its second value.
                var part = to.Time > from.Time ? (t - from.Time) / (to.Time - from.Time) : 1;
                return from.Value + (to.Value - from.Value) * part;
            }
        }

        return points[^1].Value;
    });

    public float At(float t) => curve(Math.Clamp(t, 0, 1));

    private static float Cubic(float a, float b, float t)
    {
        // The ends 0 and 1 are built in. OutBack's y at parameter 0.5 is 0.375 * 1.56 + 0.375 * 1
        // + 0.125 = 1.085, past its goal.
        var rest = 1 - t;
        return 3 * rest * rest * t * a + 3 * rest * t * t * b + t * t * t;
    }
}
