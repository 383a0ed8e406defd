namespace Base;

/// <summary>
/// The generator that two players must agree on: the same seed gives the same draws on every machine, for ever.
/// Never change its arithmetic; running matches would change their letters.
/// </summary>
public class SeededRandom
{
    private ulong state;

    public SeededRandom() : this(Luck.Current.Random.Next())
    {
    }

    public SeededRandom(int seed) => Reseed(seed);

    /// <summary>The game's shared stream. Effects and other things that need not agree draw from <see cref="Random"/>.</summary>
    public static SeededRandom Shared => World.Current.Get<SeededRandom>();

    public void Reseed(int seed) => state = unchecked((uint)seed) * 0x9E3779B97F4A7C15UL + 0x2545F4914F6CDD1DUL;

    /// <summary>A whole number from <paramref name="min"/> up to, not including, <paramref name="max"/>.</summary>
    public virtual int Range(int min, int max)
    {
        if (max <= min)
        {
            return min;
        }

        var count = (ulong)((long)max - min);
        return (int)(min + (long)((Next() * count) >> 32));
    }

    /// <summary>A number from <paramref name="min"/> to <paramref name="max"/>, both included.</summary>
    public float Range(float min, float max) => min + (max - min) * ((Next() >> 8) / 16777215f);

    // SplitMix64; the upper half of each draw is used.
    private ulong Next()
    {
        unchecked
        {
            state += 0x9E3779B97F4A7C15UL;
            var mixed = state;
            mixed = (mixed ^ (mixed >> 30)) * 0xBF58476D1CE4E5B9UL;
            mixed = (mixed ^ (mixed >> 27)) * 0x94D049BB133111EBUL;
            return (mixed ^ (mixed >> 31)) >> 32;
        }
    }
}
