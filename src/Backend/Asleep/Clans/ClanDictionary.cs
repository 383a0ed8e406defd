using MorlenConnector;

namespace BrastelApi.Clans;

/// <summary>A JSON object of a clan, read when it is first needed.</summary>
public sealed class ClanDictionary
{
    private string? payload;
    private Dictionary<string, object?>? dictionary;

    /// <summary>No text counts as an empty object.</summary>
    public void UpdateDictionary(string? text)
    {
        if (text != payload)
        {
            (payload, dictionary) = (text, null);
        }
    }

    public Dictionary<string, object?> ReadDictionary() =>
        dictionary ??= string.IsNullOrEmpty(payload) ? [] : WireJson.ReadOrNew<Dictionary<string, object?>>(payload);

    public bool ContainsKey(string key) => ReadDictionary().ContainsKey(key);

    public object? GetValue(string key) => ReadDictionary()[key];
}
