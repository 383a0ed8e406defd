/*
 * Checks how loose text becomes a GameId or a Locale. Both parsers answer unusable text, empty or
 * null included, with a default, Unknown or English, instead of throwing. Comparing a Locale with
 * an object of a wrong type does throw.
 */
using Kov.Core;

namespace Base.Tests.Locales;

/// <summary>The names that games and their shared content go by.</summary>
public class SharedNamesTests
{
    /// <summary>
    /// Spaces and capitals are ignored, but a tab or an additional letter makes the name unknown.
    /// </summary>
    [Theory]
    [InlineData("quin tle", "QuinTle")]
    [InlineData("QUINTLE", "QuinTle")]
    [InlineData("Quin Tle X", "Unknown")]
    [InlineData("Quin\tTle", "Unknown")]
    [InlineData("", "Unknown")]
    [InlineData(null, "Unknown")]
    public void A_game_is_found_whatever_its_spaces_and_capitals(string? text, string expected) =>
        Assert.Equal(expected, GameId.ParseGameIdString(text).ToString());

    /// <summary>
    /// Two games with the same id would merge in the set and lower the count; adding a game means
    /// raising the number here.
    /// </summary>
    [Fact]
    public void Every_game_has_an_id_of_its_own() =>
        Assert.Equal(10, GameId.All.Append(new GameId("QUINTLE", "", "", "", "")).ToHashSet().Count);

    /// <summary>
    /// The part before the first dash or underscore decides. "nb" is served as "no", and "default"
    /// stays a value of its own.
    /// </summary>
    [Theory]
    [InlineData("en-GB", "en")]
    [InlineData("pt_BR", "pt")]
    [InlineData("sv_SE-x", "sv")]
    [InlineData("nb-NO", "no")]
    [InlineData("EL", "el")]
    [InlineData("default", "default")]
    [InlineData("zh-Hant_TW", "en")]
    [InlineData("", "en")]
    [InlineData(null, "en")]
    public void Content_comes_in_a_language_that_is_served(string? text, string expected) =>
        Assert.Equal(expected, Locale.Parse(text).ToString());

    [Fact]
    public void A_locale_equals_its_text_and_refuses_anything_else()
    {
        Assert.True(Locale.English.Equals("EN"));
        // Values that are equal must have equal hashes, or sets and dictionaries would miss them;
        // so the hash has to ignore capitals as well.
        Assert.Equal(Locale.English.GetHashCode(), new Locale("EN").GetHashCode());
        var error = Assert.Throws<ArgumentException>(() => Locale.English.Equals(1));
        Assert.Equal("The provided value '1' is not a valid Locale or a string", error.Message);
    }
}
