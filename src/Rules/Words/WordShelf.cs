/*
 * Keeps loaded graphs and caches in a concurrent dictionary, where Put replaces an entry with the
 * same key and Find gives null without one.
 */
using System.Collections.Concurrent;
using System.Text.Json;

namespace Global;

/// <summary>Loaded languages, for games that run in one program: loading takes long, and words never change.</summary>
public sealed class WordShelf
{
    private readonly ConcurrentDictionary<string, (DAWGDictionary Graph, WordCaches Caches)> languages = new();

    internal (DAWGDictionary Graph, WordCaches Caches)? Find(DictionaryCode code, DictionaryFilters filters) =>
        languages.TryGetValue(Key(code, filters), out var loaded) ? loaded : null;

    internal void Put(DictionaryCode code, DictionaryFilters filters, DAWGDictionary graph, WordCaches caches) =>
        languages[Key(code, filters)] = (graph, caches);

    /// <summary>
    /// Built from the excluded words themselves, so separate filter objects with equal lists share
    /// an entry, while a changed or reordered list gets another.
    /// </summary>
    private static string Key(DictionaryCode code, DictionaryFilters filters) =>
        JsonSerializer.Serialize(Enum.GetValues<WordListType>().Select(type => filters.Exclude.GetFilter(type, code).Words)) + code;
}
