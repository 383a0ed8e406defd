/*
 * Checks the two searches that work on a list of word candidates: which words a set of letters can
 * form, and which letters to draw to complete a long word. Both are called directly on
 * DictionaryUtil with a short list from Cache, so each expected result can be worked out by hand.
 */
using Base;
using Global;

namespace Rules.Tests.Words;

public class WordSearchTests
{
    /// <summary>
    /// NEAN and ANNA need a second N, and the single letter A is left out though it would fit.
    /// Accented letters do not stand in for plain ones, and hits keep the order of the list.
    /// </summary>
    [Theory]
    [InlineData("AEN", "ANE NEAN EN A ANNA", "ANE EN")]
    [InlineData("GIA", "ÇA GÁI GAI", "GAI")]
    [InlineData("ÑA", "ÅA AÑ ÜA", "AÑ")]
    public void Words_need_each_letter_as_often_as_they_have_it(string letters, string list, string expected) =>
        Assert.Equal(expected.Split(' '), DictionaryUtil.FindDisplayAllMatchingWords(letters, Cache(list)));

    /// <summary>
    /// With RAT and two new letters, TRAIN needs IN and EXTRA needs EX, while TARTAN and TRACED
    /// need three. RATS would work but is shorter. In TREE the hand covers only one E, so R and E
    /// are missing.
    /// </summary>
    [Theory]
    [InlineData("rat", 2, 5, "TARTAN RAT TRAIN EXTRA TRACED RATS", "IN EX")]
    [InlineData("RAT", 1, 5, "TRAIN RAT RATS", "S")]
    [InlineData("RAT", 0, 7, "TART", "")]
    [InlineData("", 4, 7, "TRAIN RAT RATS", "RATS")]
    [InlineData("LET", 2, 4, "TREE", "RE")]
    public void A_nice_swap_brings_a_longest_word(string hand, int letters, int line, string list, string expected)
    {
        using var world = new World().Enter();
        // Equally long words are chosen between at random, so twenty tries are gathered to see
        // each of them.
        var swaps = Enumerable.Range(0, 20)
            .Select(_ => string.Concat(DictionaryUtil.FindNiceSwap(hand, letters, [line, 7], Cache(list), false)));
        Assert.Equal(expected.Split(' ').Order(), swaps.Distinct().Order());
    }

    [Fact]
    public void A_full_card_needs_no_swap() => Assert.Empty(DictionaryUtil.FindNiceSwap("A", 6, [], Cache("AB"), false));

    private static List<WordCandidate> Cache(string words) => [.. words.Split(' ').Select(word => new WordCandidate(word))];
}
