/*
 * Checks loading and reloading of dictionaries: word filters, missing data, a change of language
 * under way and damaged cache files. The tests swap the ReadFilters and ReadAsset delegates of the
 * DictionaryManager, then load through GameWords, which runs frames until the dictionary is ready.
 * A delegate has to be in place before the load that is meant to use it.
 */
using System.Text.Json;
using Base;
using Global;

namespace Rules.Tests.Words;

public class DictionaryManagerTests
{
    [Fact]
    public void Words_can_be_let_in_and_taken_out_from_afar()
    {
        using var game = new GameWords();
        game.Dictionary.ReadFilters = () => JsonSerializer.Deserialize<DictionaryFilters>("""
            {
              "Include": { "Primary": [{ "DictionaryCode": "en", "Words": ["zzz", "tree"] }], "Bot": null },
              "Exclude": {
                "Primary": [{ "DictionaryCode": "sv", "Words": ["the"] }, { "DictionaryCode": "en", "Words": ["tree", "house"] }],
                "Bot": [{ "DictionaryCode": "en", "Words": ["the"] }],
                "DailyChallenge": [{ "DictionaryCode": "en", "Words": null }]
              }
            }
            """);
        game.Load(DictionaryCode.en);

        // TREE is both included and excluded, and the inclusion wins. THE stays because its
        // exclusion from the primary list is for Swedish only.
        Assert.True(game.Dictionary.InPrimaryDictionary("ZZZ"));
        Assert.True(game.Dictionary.InPrimaryDictionary("TREE"));
        Assert.False(game.Dictionary.InPrimaryDictionary("HOUSE"));
        Assert.True(game.Dictionary.InPrimaryDictionary("THE"));
        // HOUSE was taken out of the primary list alone, yet it is gone from the daily challenge
        // too. THE is kept from the bot only, which leaves HE and EH.
        Assert.DoesNotContain("HOUSE", game.Dictionary.FindDisplayAllMatchingWords("HOUSE", WordListType.dailyChallenge));
        Assert.Equal(["HE", "EH"], game.Dictionary.FindDisplayAllMatchingWords("THE", WordListType.bot));
    }

    [Fact]
    public void Filters_that_come_later_count_when_the_language_is_asked_for_again()
    {
        using var game = GameWords.Loaded(DictionaryCode.en);
        var house = new LanguageOverride { DictionaryCode = "en", Words = ["house"] };
        game.Dictionary.ReadFilters = () => new DictionaryFilters { Exclude = new() { Primary = [house] } };
        // English is already loaded, so asking for the current language must not be a shortcut
        // that skips the filters.
        game.Load(DictionaryCode.en);
        Assert.False(game.Dictionary.InPrimaryDictionary("HOUSE"));
        Assert.DoesNotContain("HOUSE", game.Dictionary.FindDisplayAllMatchingWords("HOUSE", WordListType.bot));
    }

    [Fact]
    public void A_missing_language_is_told_and_can_be_asked_for_again()
    {
        using var game = GameWords.Loaded(DictionaryCode.en);
        var read = game.Dictionary.ReadAsset;
        game.Dictionary.ReadAsset = name => name.StartsWith("dawg/sv") ? null : read(name);
        // Called directly, because Load would wait in vain for readiness. The failure shows at
        // once, without a frame being run, and English no longer counts as ready.
        game.Dictionary.InitializeDictionary(DictionaryCode.sv);
        Assert.True(game.Dictionary.DictionaryFailed);
        Assert.False(game.Dictionary.DictionaryReady);

        game.Dictionary.ReadAsset = read;
        game.Load(DictionaryCode.sv);
        Assert.True(game.Dictionary.InPrimaryDictionary("FLICKA"));
    }

    [Fact]
    public void The_newest_language_wins()
    {
        using var game = new GameWords();
        // English is started but not waited for. Whenever its background work ends, it must not
        // replace the Swedish words or letter values.
        game.Dictionary.InitializeDictionary(DictionaryCode.en);
        game.Load(DictionaryCode.sv);
        Assert.True(game.Dictionary.InPrimaryDictionary("FLICKA"));
        Assert.False(game.Dictionary.InPrimaryDictionary("QUICKLY"));
        Assert.Equal(4, game.Dictionary.GetLetterValue("å", 1));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(100_000)]
    [InlineData(100_003)]
    public void A_damaged_cache_is_made_anew(int length)
    {
        using var game = GameWords.Loaded(DictionaryCode.en);
        // Loading one language leaves exactly one file in the fresh data folder. It must be longer
        // than the largest length tried, or the slice below throws.
        var file = Assert.Single(Directory.GetFiles(App.Current.DataFolder));
        var whole = File.ReadAllBytes(file);
        File.WriteAllBytes(file, whole[..length]);
        var old = Path.Combine(App.Current.DataFolder, "en-0123abcd_cache.bytes");
        File.Copy(file, old);

        // Going by way of Swedish makes the manager read the English cache again. The file has to
        // come back byte for byte, and the English one with another name has to go.
        game.Load(DictionaryCode.sv);
        game.Load(DictionaryCode.en);
        Assert.Equal(whole, File.ReadAllBytes(file));
        Assert.False(File.Exists(old));
        Assert.Equal(["A"], game.Dictionary.FindNiceSwap("ZEBR", 1, [5], WordListType.primary, false));
    }
}
