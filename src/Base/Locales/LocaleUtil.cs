namespace Global;

/// <summary>The languages a player can choose, and what each is called elsewhere.</summary>
public static class LocaleUtil
{
    /// <summary>Stored in the player's preferences as numbers.</summary>
    public enum LOCALE
    {
        none = 0,
        en_GB = 1,
        sv = 2,
        de = 3,
        fr = 4,
        it = 5,
        es = 6,
        da = 7,
        no = 8,
        nl = 9,
        pt = 10,
        en_US = 11,
    }

    /// <summary>The languages on offer. Portuguese has texts and words but is not suggested yet.</summary>
    public static readonly IReadOnlyList<LOCALE> SUPPORTED_LOCALES =
    [
        LOCALE.en_GB, LOCALE.sv, LOCALE.de, LOCALE.fr, LOCALE.it,
        LOCALE.es, LOCALE.da, LOCALE.no, LOCALE.nl, LOCALE.en_US,
    ];

    /// <summary>The language to start in, from what the device calls its own.</summary>
    public static LOCALE GetSuggestedFirstRunLocale(string? suggestion)
    {
        var locale = ConvertSupportedStringToLocale(suggestion ?? "");
        return SUPPORTED_LOCALES.Contains(locale) ? locale : LOCALE.en_GB;
    }

    public static LOCALE ConvertSupportedStringToLocale(string suggestion)
    {
        bool Has(string part) => suggestion.Contains(part, StringComparison.Ordinal);

        if (suggestion.Contains("us", StringComparison.OrdinalIgnoreCase))
        {
            return LOCALE.en_US;
        }

        // The order decides what a mixed text such as "fr-CA" or "es-ES" gives.
        return Has("en") ? LOCALE.en_GB
            : Has("sv") ? LOCALE.sv
            : Has("de") ? LOCALE.de
            : Has("fr") ? LOCALE.fr
            : Has("it") ? LOCALE.it
            : Has("es") ? LOCALE.es
            : Has("da") ? LOCALE.da
            : Has("no") || Has("nb") ? LOCALE.no
            : Has("nl") ? LOCALE.nl
            : Has("pt") ? LOCALE.pt
            : LOCALE.en_GB;
    }

    /// <summary>The language's name in the text tables.</summary>
    public static string GetSpreadsheetLanguageName(LOCALE locale) => Names(locale).Sheet;

    /// <summary>The language's code in the text tables.</summary>
    public static string GetSpreadsheetLanguageCode(LOCALE locale) => Names(locale).SheetCode;

    /// <summary>The culture that writes dates for this player.</summary>
    public static string GetCultureCode(LOCALE locale) => Names(locale).Culture;

    public static DictionaryCode GetDictionaryCodeForLocale(LOCALE locale) => Names(locale).Words;

    public static string GetDictionaryCodeForLocaleAsString(LOCALE locale) =>
        GetDictionaryCodeAsString(GetDictionaryCodeForLocale(locale));

    /// <summary>English for anything that is not exactly a code.</summary>
    public static DictionaryCode GetDictionaryCodeForString(string? code) =>
        Enum.GetValues<DictionaryCode>().FirstOrDefault(one => one.ToString() == code, DictionaryCode.en);

    /// <summary>English for anything but a single language.</summary>
    public static string GetDictionaryCodeAsString(DictionaryCode code) =>
        Enum.IsDefined(code) ? code.ToString() : nameof(DictionaryCode.en);

    private static (string Sheet, string SheetCode, string Culture, DictionaryCode Words) Names(LOCALE locale) =>
        locale switch
        {
            LOCALE.en_GB => ("English", "en", "en-GB", DictionaryCode.en),
            LOCALE.sv => ("Swedish", "sv", "sv", DictionaryCode.sv),
            LOCALE.de => ("German", "de", "de", DictionaryCode.de),
            LOCALE.fr => ("French", "fr", "fr", DictionaryCode.fr),
            LOCALE.it => ("Italian", "it", "it", DictionaryCode.it),
            LOCALE.es => ("Spanish", "es", "es", DictionaryCode.es),
            LOCALE.da => ("Danish", "da", "da", DictionaryCode.da),
            LOCALE.no => ("Norwegian", "no", "no", DictionaryCode.no),
            LOCALE.nl => ("Dutch", "nl", "nl", DictionaryCode.nl),
            LOCALE.pt => ("Portuguese", "pt", "pt", DictionaryCode.pt),
            LOCALE.en_US => ("American", "en-US", "en-US", DictionaryCode.en),
            _ => ("English", "en", "en", DictionaryCode.en),
        };
}
