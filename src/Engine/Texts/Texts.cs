using System.Globalization;
using Base;

namespace Engine;

/// <summary>Every word that a player sees, in the player's language.</summary>
public sealed class Texts
{
    private readonly TextTables tables;
    private string language = TextTables.English;

    public Texts() : this(TextTables.Shipped) { }

    internal Texts(TextTables tables)
    {
        this.tables = tables;
        World.Current.Get<Translations>().Source = term => Find(term);
    }

    public static Texts Current => World.Current.Get<Texts>();

    /// <summary>Labels that show a term follow by themselves.</summary>
    public event Action? LanguageChanged;

    /// <summary>The language as the text tables call it, as in "en-US" or "sv".</summary>
    public string Language
    {
        get => language;
        set
        {
            if (language != value)
            {
                language = value;
                Culture = CultureOf(value);
                LanguageChanged.Raise("[Texts] change of language");
            }
        }
    }

    /// <summary>How the player's language writes numbers, dates and capitals.</summary>
    public CultureInfo Culture { get; private set; } = CultureOf(TextTables.English);

    /// <summary>A term's text with values for {0}, {1} and so on. A term without a text shows itself.</summary>
    public static string Get(string term, params object[] values) => Current.Find(term, values) ?? Translations.Missing(term);

    /// <summary>A whole number with its thousands set apart, as in "12,480".</summary>
    public static string Number(double number) => number.ToString("N0", Current.Culture);

    /// <summary>The same in few characters from ten thousand on, as in "98.4K" and "12.35M".</summary>
    public static string ShortNumber(double number) => number switch
    {
        <= 10_000 => Number(number),
        > 1_000_000 => Math.Round((decimal)number / 1_000_000, 2).ToString("0.##M", Current.Culture),
        _ => Math.Round((decimal)number / 1000, 1).ToString("0.#K", Current.Culture),
    };

    /// <summary>As in "60%", which many languages write with a space.</summary>
    public static string Percent(double percent, int decimals = 0) => (percent / 100).ToString("P" + decimals, Current.Culture);

    /// <summary>
    /// The term's text, or null where there is none. Where the first value is a count of one, the term with "_one" after
    /// it is taken, if there is such a term.
    /// </summary>
    public string? Find(string term, params object[] values)
    {
        var text = (IsSingular(values) ? tables.Find(term + "_one", language) : null) ?? tables.Find(term, language);
        if (text == null || values.Length == 0)
        {
            return text;
        }

        try
        {
            return string.Format(Culture, text, values);
        }
        catch (FormatException)
        {
            Log.Error($"[Texts] '{term}' asks for a value that it doesn't get in '{language}'.");
            return text;
        }
    }

    /// <summary>Capitals as the player's language writes them.</summary>
    public string Upper(string text) => text.ToUpper(Culture);

    /// <summary>French speaks of none as of one.</summary>
    private bool IsSingular(object[] values) => values is [1 or 1L, ..] || (language == "fr" && values is [0 or 0L, ..]);

    private static CultureInfo CultureOf(string language) =>
        CultureInfo.GetCultureInfo(language switch { "en" => "en-GB", "no" => "nb", _ => language });
}
