/*
 * Runs the same demands against each language: known words, word data that matches the source
 * lists, a playable bag of letters and a daily word. Three of the theories take their languages
 * from All and so cover a new DictionaryCode by themselves, while the everyday words need a row
 * written by hand. Apart from the comparison of lists, which reads the content directly, the tests
 * go through a loaded GameWords.
 */
using Base;
using Global;

namespace Rules.Tests.Words;

/// <summary>What every shipped language must be able to do.</summary>
public class LanguagesTests
{
    /// <summary>
    /// Refused in each language tested: names, strings without vowels, a single letter even where
    /// it is a word, as "a" is in French, and anything with a hyphen.
    /// </summary>
    private const string NoWords = "Toronto Johanna Andreas xqzt qwrt hzk a ab-c";

    /// <summary>
    /// Accents are left out where the language does not count them as letters of their own, as in
    /// "ete", "perche" and "coracao". Letters such as å, ö, ü, ñ and ø are written out.
    /// </summary>
    [Theory]
    [InlineData(DictionaryCode.en, "house running went better quickly the of", "hosue runing goed bettur")]
    [InlineData(DictionaryCode.sv, "hus själ åka öl flickan bättre gick barnen", "hsu sjel flikan betre")]
    [InlineData(DictionaryCode.fr, "maison ete garcon etre mange belles vu tres", "maizon garcom mangge bellez")]
    [InlineData(DictionaryCode.de, "haus häuser für schöner ging kinder und über", "huas heuser shöner kintern")]
    [InlineData(DictionaryCode.it, "casa perche andato belle mangia figli sono piu", "kasa perke andatto manjia")]
    [InlineData(DictionaryCode.es, "casa niño año mejor comido hijos fue mas", "kasa ninio mehor komido")]
    [InlineData(DictionaryCode.da, "hus æble øl går pigen bedre børn og", "hsu ebel pigenn bedrre")]
    [InlineData(DictionaryCode.no, "hus være øl går jenta bedre barna og", "hsu vrære jennta bedrre")]
    [InlineData(DictionaryCode.nl, "huis huizen beter ging kind meisje en van", "huiss huisen beterr meisie")]
    [InlineData(DictionaryCode.pt, "casa coracao melhor comido filhos foi mais muito", "kasa corasao melior komido")]
    public void Everyday_words_count_and_others_do_not(DictionaryCode language, string words, string noWords)
    {
        using var game = GameWords.Loaded(language);
        // The word is passed on as the message, so a failure names it.
        Assert.All(words.Split(' '), word => Assert.True(game.Dictionary.InPrimaryDictionary(word), word));
        Assert.All($"{noWords} {NoWords}".Split(' '), word => Assert.False(game.Dictionary.InPrimaryDictionary(word), word));
    }

    /// <summary>Fails when a list was changed and the word data not built again.</summary>
    [Theory]
    [MemberData(nameof(All))]
    public void The_shipped_words_are_those_of_the_lists(DictionaryCode language)
    {
        var lists = WordDictionary.Read(Content.Read($"words/sources/{language}.txt")!);
        // Single fails if no graph or more than one is shipped for the language, for instance when
        // an old build was left beside the new one.
        var graph = DAWGDictionary.Read(Content.Read(Assert.Single(Content.List("words/dawg", language + "-*")))!)!;
        var shipped = new HashSet<string>();
        var words = new WordIterator(graph);
        while (words.Next() is { } word)
        {
            shipped.Add(word);
        }

        // This is the difference in both directions, words missing from the graph and words only
        // the graph has, so a failure lists the culprits.
        Assert.Empty(lists.words.Except(shipped).Union(shipped.Except(lists.words)));
    }

    [Theory]
    [MemberData(nameof(All))]
    public void Letters_spread_evenly_and_make_words(DictionaryCode language)
    {
        using var game = GameWords.Loaded(language);
        var setup = game.Dictionary.CurrentBoardLanguageSetting!;
        Assert.Equal(language, setup.GetDictionaryCode());
        Assert.All(setup.GetVowels(), vowel => Assert.True(setup.GetScoreForLetter(vowel) > 0));

        var bag = game.Dictionary.GetShuffledLetterPot();
        var vowels = bag.Count(setup.GetVowels().Contains);
        Assert.Equal(setup.GetLetters().Sum(letter => letter.m_count), bag.Count);
        // There must be at least as many consonants as vowels and at most twice as many: 40 vowels
        // allow 40 to 80 consonants.
        Assert.InRange(bag.Count - vowels, vowels, 2 * vowels);
        Assert.DoesNotContain(game.Logged, line => line.Contains("invalid"));

        // A bot that looks at a first hand finds something to lay.
        Assert.NotEmpty(game.Dictionary.FindDisplayAllMatchingWords(string.Concat(bag.Take(7)), WordListType.bot));
        // An empty hand with room for seven letters must get all seven, so there has to be a
        // seven-letter word for the longest line.
        Assert.Equal(7, game.Dictionary.FindNiceSwap("", 7, [7, 6], WordListType.bot, false).Count);
    }

    [Theory]
    [MemberData(nameof(All))]
    public void The_day_has_a_word_with_words_for_every_line(DictionaryCode language)
    {
        using var game = GameWords.Loaded(language);
        // The date is fixed before the search starts, so the test does not depend on the day it is
        // run.
        game.Dictionary.DailyChallengeResetDate = () => new DateTime(2026, 12, 27);
        game.Dictionary.SelectDailyChallengeWord(null);
        game.Finish(() => game.Dictionary.DailyChallengeLetters != null);

        var hidden = game.Dictionary.FindDisplayAllMatchingWords(
            game.Dictionary.DailyChallengeLetters!, WordListType.dailyChallenge);
        // Each length from 3 to 7 must occur at least once among the hidden words. Words of two
        // letters are allowed but do not count.
        Assert.Equal([3, 4, 5, 6, 7], hidden.Select(word => word.Length).Where(length => length > 2).Distinct().Order());
    }

    public static TheoryData<DictionaryCode> All() => [.. Enum.GetValues<DictionaryCode>()];
}
