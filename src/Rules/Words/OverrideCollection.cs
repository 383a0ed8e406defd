namespace Global;

/// <summary>One list of words for each word list and language.</summary>
public sealed class OverrideCollection
{
    public LanguageOverride[]? Primary { get; init; }

    public LanguageOverride[]? DailyChallenge { get; init; }

    public LanguageOverride[]? Bot { get; init; }

    /// <summary>The words for this list in this language; empty when there are none.</summary>
    public LanguageOverride GetFilter(WordListType type, DictionaryCode dictionaryCode)
    {
        var overrides = type switch
        {
            WordListType.bot => Bot,
            WordListType.dailyChallenge => DailyChallenge,
            _ => Primary,
        };
        var code = LocaleUtil.GetDictionaryCodeAsString(dictionaryCode);
        return overrides?.FirstOrDefault(one => one.DictionaryCode == code) ?? new LanguageOverride();
    }
}

public sealed class LanguageOverride
{
    public string? DictionaryCode { get; init; }

    /// <summary>In lower case.</summary>
    public List<string> Words { get; init => field = value ?? []; } = [];
}
