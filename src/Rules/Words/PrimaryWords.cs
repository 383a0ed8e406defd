/// <summary>The words that a player may lay: a language's graph, and what was added and taken out since.</summary>
internal sealed class PrimaryWords(DAWGDictionary graph, IEnumerable<string> includes, IEnumerable<string> excludes)
{
    private readonly HashSet<string> included = new(includes, StringComparer.OrdinalIgnoreCase);
    private readonly HashSet<string> excluded = new(excludes, StringComparer.OrdinalIgnoreCase);

    public bool Contains(string word) =>
        included.Contains(word) || (!excluded.Contains(word) && graph.ContainsWord(word));
}
