namespace Global;

/// <summary>The word lists of a language, ready to be searched. Never changed once handed over.</summary>
public sealed class WordCaches
{
    /// <summary>All words of up to seven letters, in the graph's order.</summary>
    public List<WordCandidate> PrimaryCache { get; init; } = [];

    /// <summary>Everyday words, commonest first.</summary>
    public List<WordCandidate> BotCache { get; init; } = [];

    /// <summary>Words for the daily challenge.</summary>
    public List<WordCandidate> DCCache { get; init; } = [];

    /// <summary>Those of the daily challenge that fill a rack.</summary>
    public List<WordCandidate> DCCacheSeven { get; init; } = [];
}
