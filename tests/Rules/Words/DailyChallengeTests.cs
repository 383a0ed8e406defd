/*
 * Checks how the daily challenge picks its seven letters from a word list and a date. The search
 * gets its word test and its clock as delegates, is started with SelectDailyChallengeWord and then
 * driven by repeated Update calls until IsSearching turns false. The chosen letters arrive through
 * the OnChooseWordComplete event.
 */
using Base;
using Global;

namespace Rules.Tests.Words;

public class DailyChallengeTests
{
    /// <summary>PLANETS begins with a word, SLATHER ends with one, CATTLES hides too few.</summary>
    private const string Words =
        "PLANETS PLANET PLATE PLANT PANEL SLATHER LATHER EARTH HEART HATER CATTLES CASTLE LATTE SCALE "
        + "STAINER GRANITE RETAIN TRAIN STAIN RESIN TIGER GIANT";

    /// <summary>
    /// Only STAINER and GRANITE fit, so they take turns from day to day, and noon still belongs to
    /// its day. CATTLES is taken when nothing better exists, and a list without a seven-letter word
    /// gives null.
    /// </summary>
    [Theory]
    [InlineData("2021-02-07", Words, "STAINER")]
    [InlineData("2021-02-08T12:00", Words, "GRANITE")]
    [InlineData("2021-02-09", Words, "STAINER")]
    [InlineData("2021-02-06", Words, "GRANITE")]
    [InlineData("2021-02-06", "CATTLES CASTLE LATTE SCALE", "CATTLES")]
    [InlineData("2021-02-06", "LATTE SCALE", null)]
    public void The_day_decides_which_fitting_word_it_is(string day, string list, string? expected)
    {
        using var world = new World().Enter();
        var words = list.Split(' ').ToList();
        var cache = words.ConvertAll(word => new WordCandidate(word));
        var search = new DailyChallengeThreadManager(words.Contains, () => DateTime.Parse(day));
        string? letters = null;
        search.OnChooseWordComplete += (_, found) => letters = found;
        search.SelectDailyChallengeWord(new WordCaches { DCCache = cache, DCCacheSeven = cache.FindAll(word => word.Length == 7) });
        SpinWait.SpinUntil(() =>
        {
            search.Update();
            return !search.IsSearching;
        }, TimeSpan.FromSeconds(30));
        // Both sides are sorted, because the letters may come in another order than in the word.
        Assert.Equal(expected?.Order(), letters?.Order());
    }
}
