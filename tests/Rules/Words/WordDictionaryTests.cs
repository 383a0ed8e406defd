/*
 * Checks lookup by word, by beginning and by length in a WordDictionary read from four words in
 * sorted order. The text mixes both kinds of line ending and ends with one, which must add no
 * word.
 */
using System.Text;
using Base;
using Global;

namespace Rules.Tests.Words;

public class WordDictionaryTests
{
    private readonly WordDictionary words = WordDictionary.Read(Encoding.UTF8.GetBytes("AL\nALSO\r\nBEE\nÖL\n"));

    /// <summary>
    /// A whole word counts as its own beginning. BE is only a beginning and has no index, and ÖLE
    /// would sort after the last word, where a search must not run off the end.
    /// </summary>
    [Theory]
    [InlineData("AL", 0, true)]
    [InlineData("BE", -1, true)]
    [InlineData("ÖL", 3, true)]
    [InlineData("ALT", -1, false)]
    [InlineData("ÖLE", -1, false)]
    public void Finds_words_and_beginnings(string text, int index, bool isBeginning)
    {
        Assert.Equal(index, words.indexOf(text));
        Assert.Equal(isBeginning, words.WordExistsBeginningWith(text));
    }

    [Fact]
    public void Draws_words_of_a_length()
    {
        using var world = new World().Enter();
        var drawn = Enumerable.Range(0, 100).Select(_ => words.GetRandomWord(3)).Distinct();
        // The length is an upper limit: AL and ÖL come up for 3, ALSO does not. The draws are lazy
        // and happen here, while the world is still open.
        Assert.Equal(["AL", "BEE", "ÖL"], drawn.Order(StringComparer.Ordinal));
    }
}
