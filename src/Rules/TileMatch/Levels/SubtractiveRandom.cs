/*
 * Yields the same numbers for the same seed, from a ring of values in slots 1 to 55. The
 * constructor fills and mixes the ring; each draw then subtracts the entry 21 places ahead and
 * stores the result in place, which shapes later draws.
 */
namespace RuruVeze;

/// <summary>Knuth's subtractive generator. Never change its arithmetic: levels were proved winnable as it deals them.</summary>
public sealed class SubtractiveRandom
{
    private const int Big = int.MaxValue;
    private const int Seed = 161803398;
    private const int Length = 55;

    private readonly int[] state = new int[Length + 1];
    private int next;
    private int ahead = 21;

    public SubtractiveRandom(int seed)
    {
        // Math.Abs would throw for int.MinValue.
        var previous = state[Length] = Seed - (seed == int.MinValue ? Big : Math.Abs(seed));
        var current = 1;
        for (var i = 1; i < Length; i++)
        {
            // 21 and 55 share no factor, so slots 21, 42, 8 and so on are each filled once.
            state[21 * i % Length] = current;
            (current, previous) = (Wrap(previous - current), current);
        }

        for (var round = 0; round < 4; round++)
        {
            for (var i = 1; i <= Length; i++)
            {
                state[i] = Wrap(state[i] - state[1 + (i + 30) % Length]);
            }
        }
    }

    public int Next()
    {
        (next, ahead) = (next % Length + 1, ahead % Length + 1);
        // Lowering Big by one keeps the fraction in Next(count) below 1.
        var drawn = state[next] - state[ahead];
        return state[next] = Wrap(drawn == Big ? drawn - 1 : drawn);
    }

    /// <summary>From 0 up to, not including, the count.</summary>
    public int Next(int count) => (int)(Next() * (1.0 / Big) * count);

    private static int Wrap(int value) => value < 0 ? value + Big : value;
}
