using System.Text.Json;
using Base;

namespace Engine;

/// <summary>
/// The shipped text tables: one file an area in "texts", each a list of terms with their texts by language.
/// </summary>
public sealed class TextTables
{
    internal const string English = "en";

    private static readonly Lazy<TextTables> All = new(() =>
    {
        var tables = new TextTables();
        foreach (var file in Content.List("texts", "*.json"))
        {
            tables.Add(file, Content.Read(file) ?? []);
        }

        return tables;
    });

    private readonly Dictionary<string, Dictionary<string, string>> terms = [];

    public static TextTables Shipped => All.Value;

    /// <summary>The languages that every term has. American texts are kept only where they differ.</summary>
    public static IReadOnlyList<string> Languages { get; } =
        [English, "sv", "de", "fr", "it", "es", "da", "no", "nl", "pt"];

    public IReadOnlyDictionary<string, Dictionary<string, string>> Terms => terms;

    /// <summary>Adds a file. One that can't be read is left out, which the log tells.</summary>
    internal void Add(string file, byte[] json)
    {
        try
        {
            var read = JsonSerializer.Deserialize<Dictionary<string, Dictionary<string, string>>>(json);
            foreach (var (term, texts) in read ?? [])
            {
                if (!terms.TryAdd(term, texts ?? []))
                {
                    Log.Error($"[Texts] '{file}' has the term '{term}', which another file has too.");
                }
            }
        }
        catch (JsonException error)
        {
            Log.Error($"[Texts] Can't read the text table '{file}': {error.Message}");
        }
    }

    /// <summary>A term's text, in English where the language lacks it.</summary>
    internal string? Find(string term, string language)
    {
        if (!terms.TryGetValue(term, out var texts))
        {
            return null;
        }

        return texts.GetValueOrDefault(language) ?? texts.GetValueOrDefault(English);
    }
}
