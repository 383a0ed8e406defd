namespace MorlenConnector;

/// <summary>A small generator that gives the same draws for the same seed on every machine.</summary>
public sealed class MorlenRandom(long seed)
{
    private const uint A = 1664525;
    private const uint C = 1013904223;
    private const double S = 1.0 / uint.MaxValue;

    private uint state = unchecked((uint)seed);

    public long Next() => Step();

    /// <summary>From 0 to 1, both included.</summary>
    public double NextSample() => Step() * S;

    /// <summary>From 0 up to, not including, <paramref name="maxValue"/>.</summary>
    public int NextInt(int maxValue) => maxValue > 0
        ? (int)(Step() % (uint)maxValue)
        : throw new ArgumentOutOfRangeException(nameof(maxValue), $"maxValue has to be greater than 0, got {maxValue}");

    public void Shuffle<T>(IList<T> list)
    {
        for (var left = list.Count; left > 1; left--)
        {
            var drawn = NextInt(left);
            (list[drawn], list[left - 1]) = (list[left - 1], list[drawn]);
        }
    }

    private uint Step() => state = unchecked(state * A + C);
}
