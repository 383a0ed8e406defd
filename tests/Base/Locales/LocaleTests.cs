/*
 * Checks the choice of a first language, the codes of word lists, the stored form of dates and the
 * text of countdowns. Most cases are plain conversions that need no setup. The countdown is
 * different: it takes its templates from the Translations of the current World, so one has to be
 * entered first.
 */
using System.Text.Json;
using Global;
using LuneroCommon;
using static Global.LocaleUtil;

namespace Base.Tests.Locales;

public class LocaleTests
{
    /// <summary>
    /// Dash and underscore both separate language and region. The region can decide, as "es-US"
    /// gives American English, while a language not on offer, an empty text and null give British
    /// English.
    /// </summary>
    [Theory]
    [InlineData("en-US", LOCALE.en_US)]
    [InlineData("es-US", LOCALE.en_US)]
    [InlineData("en_GB", LOCALE.en_GB)]
    [InlineData("EN", LOCALE.en_GB)]
    [InlineData("de-DE", LOCALE.de)]
    [InlineData("fr-CA", LOCALE.fr)]
    [InlineData("nb-NO", LOCALE.no)]
    [InlineData("pt-BR", LOCALE.en_GB)]
    [InlineData("", LOCALE.en_GB)]
    [InlineData(null, LOCALE.en_GB)]
    public void The_first_run_starts_in_a_language_on_offer(string? device, LOCALE expected) =>
        Assert.Equal(expected, GetSuggestedFirstRunLocale(device));

    [Fact]
    public void Word_lists_are_found_by_their_exact_code()
    {
        foreach (var code in Enum.GetValues<DictionaryCode>())
        {
            Assert.Equal(code, GetDictionaryCodeForString(GetDictionaryCodeAsString(code)));
        }

        // Capitals and numbers don't match, though Enum.Parse would accept the text of a number;
        // both fall back to "en".
        Assert.Equal(DictionaryCode.en, GetDictionaryCodeForString("NL"));
        Assert.Equal(DictionaryCode.en, GetDictionaryCodeForString("256"));
        Assert.Equal("en", GetDictionaryCodeAsString(DictionaryCode.sv | DictionaryCode.nl));
        Assert.Equal("en", GetDictionaryCodeForLocaleAsString((LOCALE)12));
        Assert.Equal("no", GetDictionaryCodeForLocaleAsString(LOCALE.no));
    }

    [Fact]
    public void A_date_survives_storage_to_the_second()
    {
        // The day comes first in the stored text, so 1 March is 01/03, and the 450 milliseconds
        // are lost.
        var stored = JsonSerializer.Serialize(new SerializableDateTime { Date = new DateTime(2024, 3, 1, 9, 5, 7, 450) });
        Assert.Equal("""{"m_dateString":"01/03/2024 09:05:07"}""", stored);
        Assert.Equal(new DateTime(2024, 3, 1, 9, 5, 7), Read(stored).Date);

        Assert.Equal("""{"m_dateString":null}""", JsonSerializer.Serialize(new SerializableDateTime()));
        Assert.Null(Read("""{"m_dateString":""}""").Date);
        // An empty text reads as no date, but a wrong one throws: with the day first, 25 would
        // have to be a month.
        Assert.Throws<InvalidCastException>(() => Read("""{"m_dateString":"13/25/2024 00:00:00"}""").Date);

        static SerializableDateTime Read(string json) => JsonSerializer.Deserialize<SerializableDateTime>(json)!;
    }

    /// <summary>
    /// Smaller parts are cut off, not rounded: 0:59:59 stays "59m 59s". A second part of zero is
    /// still shown.
    /// </summary>
    [Theory]
    [InlineData("1.03:20:10", "1d 3h")]
    [InlineData("1:00:00", "1h 0m")]
    [InlineData("0:59:59", "59m 59s")]
    [InlineData("0:00:00", "0m 0s")]
    public void A_countdown_shows_its_two_largest_parts(string left, string expected)
    {
        using var world = new World().Enter();
        // The unit letters in the result show which term was asked for.
        world.Get<Translations>().Source = term => term switch
        {
            "time_days_hours" => "{0}d {1}h",
            "time_hours_minutes" => "{0}h {1}m",
            "time_minutes_seconds" => "{0}m {1}s",
            _ => null,
        };
        Assert.Equal(expected, TimeUtil.GetTimeRemainingText(TimeSpan.Parse(left)));
    }
}
