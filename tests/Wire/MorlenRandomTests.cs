/*
 * Pins the draws for seed 0; they form one sequence, so the shuffle's result depends on the two
 * Next calls before it.
 */
using MorlenConnector;

namespace Wire.Tests;

public sealed class MorlenRandomTests
{
    [Fact]
    public void The_same_seed_gives_the_same_draws_everywhere()
    {
        var random = new MorlenRandom(0);
        var letters = "abcdef".ToList();

        Assert.Equal([1013904223, 1196435762], [random.Next(), random.Next()]);
        random.Shuffle(letters);
        Assert.Equal("cfadeb", string.Concat(letters));
        // The bound is exclusive: 1 leaves only 0, and 0 leaves nothing to draw.
        Assert.Equal(0, random.NextInt(1));
        Assert.Throws<ArgumentOutOfRangeException>(() => random.NextInt(0));
    }
}
