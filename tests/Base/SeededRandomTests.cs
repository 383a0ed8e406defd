/*
 * Checks that SeededRandom repeats its draws for a given seed and keeps to its ranges. For whole
 * numbers the upper bound is excluded.
 */
namespace Base.Tests;

public class SeededRandomTests
{
    /// <summary>These draws are stored in players' matches: a change here changes running matches.</summary>
    [Fact]
    public void A_seed_gives_the_same_draws_for_ever()
    {
        var random = new SeededRandom(20261226);
        Assert.Equal(Expected, Enumerable.Range(0, 8).Select(_ => random.Range(0, 100)));
    }

    [Fact]
    public void Draws_stay_in_their_range_and_reach_both_ends()
    {
        var random = new SeededRandom(-1);
        // The range from -2 to 3 gives -2 to 2. The seed is fixed, so reaching both ends isn't
        // left to luck.
        var draws = Enumerable.Range(0, 1000).Select(_ => random.Range(-2, 3)).ToHashSet();
        Assert.Equal([-2, -1, 0, 1, 2], draws.Order());
        Assert.All(Enumerable.Range(0, 1000), _ => Assert.InRange(random.Range(0.5f, 0.6f), 0.5f, 0.6f));
    }

    private static readonly int[] Expected = [99, 44, 40, 79, 49, 53, 35, 46];
}
