/// <summary>A smooth curve through keys with slopes. Without keys it is the straight line from 0 to 1.</summary>
public sealed class SerializableAnimationCurve
{
    private const int Loop = 2;
    private const int PingPong = 4;

    /// <summary>What comes before the first key: 2 repeats the curve, 4 mirrors it, all else holds the key's value.</summary>
    public int PreWrapMode { get; set; }

    public int PostWrapMode { get; set; }

    public SerializableKeyFrame?[]? Keys { get; set; }

    public float Evaluate(float time)
    {
        // Null entries are dropped and the keys sorted, because the search below and the first and
        // last key rely on rising times.
        var keys = (Keys ?? []).OfType<SerializableKeyFrame>().OrderBy(key => key.Time).ToList();
        if (keys.Count == 0)
        {
            return time;
        }

        time = Wrap(time, keys[0].Time, keys[^1].Time);
        // The key must lie strictly after the time, so Between never gets a span of zero, even
        // when two keys share a time.
        var next = keys.FindIndex(key => key.Time > time);
        return next switch
        {
            0 => keys[0].Value,
            < 0 => keys[^1].Value,
            _ => Between(keys[next - 1], keys[next], time),
        };
    }

    private static float Between(SerializableKeyFrame from, SerializableKeyFrame to, float time)
    {
        var span = to.Time - from.Time;
        var t = (time - from.Time) / span;
        var rest = 1 - t;
        // Cubic Hermite blend; slopes are per unit of time, hence the factor span. From 0 to 1
        // with flat slopes, t = 0.25 gives 0.0625 × 2.5 ≈ 0.16.
        return rest * rest * ((1 + 2 * t) * from.Value + t * span * from.OutTangent)
            + t * t * ((3 - 2 * t) * to.Value - rest * span * to.InTangent);
    }

    private float Wrap(float time, float first, float last)
    {
        var span = last - first;
        var mode = time < first ? PreWrapMode : time > last ? PostWrapMode : 0;
        // A single key has no span to repeat, and the division below needs one above zero.
        if (span <= 0 || mode is not (Loop or PingPong))
        {
            return time;
        }

        var laps = (time - first) / span;
        var within = laps - MathF.Floor(laps);
        // Odd laps run backwards: with keys from 0 to 1, 1.25 becomes 0.75. For -0.25 the lap is
        // -1, whose remainder is -1, hence the test against zero; it becomes 0.25.
        var isBackwards = mode == PingPong && (int)MathF.Floor(laps) % 2 != 0;
        return first + span * (isBackwards ? 1 - within : within);
    }
}

public sealed class SerializableKeyFrame
{
    public float Time { get; set; }

    public float Value { get; set; }

    public float InTangent { get; set; }

    public float OutTangent { get; set; }
}
