/*
 * Checks how the bag of letters is mixed, both its exact sequence of random draws and what happens
 * when vowels run short. LowestRandom takes the place of SeededRandom in the world and has to be
 * set before the shuffle asks for numbers. Letters builds the small language settings that the
 * shuffle works from.
 */
using Base;
using Global;

namespace Rules.Tests.Words;

public class LetterShuffleTests
{
    /// <summary>Two players shuffle for themselves, so this order can never change.</summary>
    [Fact]
    public void Draws_come_in_a_fixed_order()
    {
        using var world = new World().Enter();
        var draws = new LowestRandom();
        world.Set<SeededRandom>(draws);
        Assert.Equal("ABACDEFGEH", string.Concat(LetterShuffleHelper.GetShuffledLetterPot(Letters("A2 B1 C1 D1 E2 F1 G1 H1"))));
        // The upper bounds are compared as well as the letters. One draw more, less or in another
        // place would shift those after it and give another bag for the same seed.
        Assert.Equal([4, 3, 2, 10, 4, 6, 3, 5, 4, 2, 3, 2, 1, 1], draws.Asked);
    }

    [Fact]
    public void A_bag_with_too_few_vowels_is_still_dealt_whole()
    {
        using var world = new World().Enter();
        var letters = LetterShuffleHelper.GetShuffledLetterPot(Letters("A1 E1 B7"));
        Assert.Equal("ABBBBBBBE", string.Concat(letters.Order()));
        // Two vowels and four consonants are mixed, as the log line tells. The other 7 - 4 = 3
        // consonants are put at the end and not dropped.
        Assert.Equal(["B", "B", "B"], letters[^3..]);
        Assert.Contains(world.Get<Log>().Recent, line => line.Text.EndsWith("(V:2/2 C:4/7)"));
    }

    /// <summary>
    /// "A2 B1" becomes "en none AE A2/1 B1/1", so A and E are the vowels whatever letters are
    /// given.
    /// </summary>
    private static BoardLanguageSettings Letters(string letters) =>
        BoardLanguageSettings.Parse("en none AE " + string.Join(' ', letters.Split(' ').Select(letter => letter + "/1")));

    private sealed class LowestRandom : SeededRandom
    {
        public List<int> Asked { get; } = [];

        public override int Range(int min, int max)
        {
            Asked.Add(max);
            return min;
        }
    }
}
