/*
 * Chooses a text in the wanted language from the entries in the remote settings. GetText tries
 * that language, then the fallback language, then a built-in key, and ends with an empty string,
 * so it never returns null. MultipleParagraphsConfig holds several such texts and asks them by
 * index.
 */
namespace KovCenterTool;

/// <summary>A text of a screen that the remote settings describe, in as many languages as they give.</summary>
public class TextConfig : ColorConfig
{
    /// <summary>
    /// A null from the settings becomes an empty list, so GetText can walk it unchecked.
    /// </summary>
    public List<LocalisationConfig> localisation { get; set => field = value ?? []; } = [];

    public string GetText(Language language, Language fallbackLanguage, string? fallbackKey)
    {
        // The count of entries before the first match is also its index; without a match it equals
        // the list's length and the lookup gives null.
        var before = localisation.TakeWhile(entry => entry.GetLanguage() != language).ToList();
        var text = localisation.ElementAtOrDefault(before.Count)?.value;
        if (text.IsNullOrEmpty())
        {
            KovLogger.LogWarning($"Localisation for {language} not found. Falling back to {fallbackLanguage}", this);
            text = before.FindLast(entry => entry.GetLanguage() == fallbackLanguage)?.value;
        }

        if (text.IsNullOrEmpty() && !fallbackKey.IsNullOrEmpty())
        {
            KovLogger.LogWarning(
                $"Localisation for {fallbackLanguage} not found. Falling back to built-in localisation with key: {fallbackKey}", this);
            text = Localisation.GetString(fallbackKey);
        }

        if (text.IsNullOrEmpty())
        {
            KovLogger.LogError("All localisation fallbacks failed!", this);
        }

        return text ?? "";
    }
}

public sealed class LocalisationConfig
{
    /// <summary>As in "pt-br".</summary>
    public string? language { get; set; }

    public string? value { get; set; }

    /// <summary>
    /// A missing or unknown code counts as EN_US.
    /// </summary>
    public Language GetLanguage() => CultureName.GetLanguage(language);
}

public sealed class MultipleParagraphsConfig : ColorConfig
{
    public TextConfig[] paragraphs { get; set => field = value ?? []; } = [];

    public bool HasParagraph(int index) => index < paragraphs.Length;

    /// <summary>
    /// An index past the end goes straight to the built-in text.
    /// </summary>
    public string GetParagraphText(int index, Language language, Language fallbackLanguage, string fallbackKey) =>
        paragraphs.ElementAtOrDefault(index)?.GetText(language, fallbackLanguage, fallbackKey) ?? Localisation.GetString(fallbackKey);
}
