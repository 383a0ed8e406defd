/*
 * Wraps a language code in a value that compares without regard to case. Parse is the way in from
 * outside texts and gives one of the locales in All, while the constructor takes any text
 * unchecked. Going back to a string is implicit and yields the bare code.
 */
namespace Kov.Core;

/// <summary>A language that shared content is served in.</summary>
public readonly struct Locale(string locale)
{
    public static readonly Locale Default = new("default");
    public static readonly Locale English = new("en");
    public static readonly Locale Swedish = new("sv");
    public static readonly Locale Norwegian = new("no");
    public static readonly Locale Danish = new("da");
    public static readonly Locale Finish = new("fi");
    public static readonly Locale German = new("de");
    public static readonly Locale Dutch = new("nl");
    public static readonly Locale Italian = new("it");
    public static readonly Locale Spanish = new("es");
    public static readonly Locale French = new("fr");
    public static readonly Locale Portuguese = new("pt");
    public static readonly Locale Greek = new("el");
    public static readonly Locale Turkish = new("tr");
    public static readonly Locale Russian = new("ru");
    public static readonly Locale Polish = new("pl");

    private readonly string _locale = locale;

    /// <summary>
    /// Must stay below the locales above, which are set in the order they are written. Parse knows
    /// only what is listed here.
    /// </summary>
    public static IReadOnlyList<Locale> All { get; } =
    [
        Default, English, Swedish, Norwegian, Danish, Finish, German, Dutch,
        Italian, Spanish, French, Portuguese, Greek, Turkish, Russian, Polish,
    ];

    /// <summary>
    /// Explicit because it can lose something: a language that is not served turns into English.
    /// </summary>
    public static explicit operator Locale(string text) => Parse(text);

    public static implicit operator string(Locale locale) => locale._locale;

    /// <summary>The language of a text such as "en-GB" or "pt_BR"; English for one that is not served.</summary>
    public static Locale Parse(string? text)
    {
        // Split returns at least one part, so the first exists even for an empty text. "pt_BR"
        // gives "pt"; null and "" give "", which matches no code and ends as English.
        var language = (text ?? "").Split('-', '_')[0];
        // "nb" is the code for Norwegian Bokmål, which All holds only as "no"; without this step
        // it would become English.
        if (Same(language, "nb"))
        {
            return Norwegian;
        }

        return All.FirstOrDefault(one => Same(one._locale, language), English);
    }

    /// <summary>Compares with another locale or with its text.</summary>
    public override bool Equals(object? obj) => obj switch
    {
        Locale other => Same(_locale, other._locale),
        string text => Same(_locale, text),
        _ => throw new ArgumentException($"The provided value '{obj}' is not a valid {nameof(Locale)} or a string"),
    };

    /// <summary>
    /// Ignores case as Same does, so that "EN" and "en", which are equal, also share a hash.
    /// </summary>
    public override int GetHashCode() => StringComparer.OrdinalIgnoreCase.GetHashCode(_locale);

    public override string ToString() => _locale;

    private static bool Same(string? one, string? other) => string.Equals(one, other, StringComparison.OrdinalIgnoreCase);
}
