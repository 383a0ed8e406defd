namespace KovCenterTool;

/// <summary>The help centre's own languages; it has more than the game.</summary>
public enum Language
{
    EN_US = 0,
    PT_BR = 1,
    ES = 2,
    NO = 3,
    DE = 4,
    FR = 5,
    DA = 6,
    SV = 7,
    TR = 8,
    IT = 9,
    NL = 10,
    RU = 11,
    PL = 12,
    FI = 13,
    EL = 14,
}

public static class CultureName
{
    /// <summary>In the order of <see cref="Language"/>.</summary>
    public static readonly IReadOnlyList<string> LanguageCultureNames =
        ["en-us", "pt-br", "es", "no", "de", "fr", "da", "sv", "tr", "it", "nl", "ru", "pl", "fi", "el"];

    public static string GetCultureName(Language language) => LanguageCultureNames[(int)language];

    /// <summary>Of a locale such as "de_DE"; English for all that it doesn't know.</summary>
    public static Language GetLanguage(string? text)
    {
        var locale = (text ?? "").ToLowerInvariant();
        locale = locale.StartsWith("nb", StringComparison.Ordinal) ? "no" + locale[2..] : locale;
        return Enum.GetValues<Language>().FirstOrDefault(language => locale.StartsWith(GetCultureName(language), StringComparison.Ordinal));
    }
}
