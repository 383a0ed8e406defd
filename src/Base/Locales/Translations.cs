namespace Base;

/// <summary>The texts of the player's language by term, for code that cannot see the text tables.</summary>
public sealed class Translations
{
    /// <summary>Set by whoever reads the tables; null for a term that has no text.</summary>
    public Func<string, string?> Source { get; set; } = _ => null;

    /// <summary>The term's text in the current language, or the term itself where there is none.</summary>
    public static string Get(string term) => Find(term) ?? Missing(term);

    /// <summary>The term's text in the current language, or null.</summary>
    public static string? Find(string term) => World.Current.Get<Translations>().Source(term);

    /// <summary>What is shown for a term that has no text.</summary>
    public static string Missing(string term)
    {
        if (term != "")
        {
            Log.Miss($"[Texts] There is no term '{term}'.");
        }

        return term;
    }
}
