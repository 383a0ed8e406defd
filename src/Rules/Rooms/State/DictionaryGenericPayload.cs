using System.Text.Json;
using System.Text.Json.Nodes;

namespace MorlenMultiplayer;

/// <summary>One JSON object that the room's rules understand.</summary>
public interface IGenericPayload
{
    bool Empty { get; }

    /// <summary>Compact text; null when the payload is empty.</summary>
    string? Json { get; }

    /// <summary>Shared by all who ask for this type: nobody may change it.</summary>
    T GetPayload<T>();

    T? GetPayloadOrNull<T>();

    Dictionary<string, object?> GetPayloadDictionary();
}

public interface IMutableGenericPayload : IGenericPayload
{
    void SetPayload(object record);
}

public sealed class DictionaryGenericPayload : IMutableGenericPayload
{
    private Dictionary<Type, object>? decoded;

    public DictionaryGenericPayload()
    {
    }

    public DictionaryGenericPayload(Dictionary<string, object?> values) => SetPayload(values);

    public string? Json { get; private set; }

    public bool Empty => Json == null;

    private string Text => Json ?? throw new InvalidOperationException("The payload is empty.");

    public static DictionaryGenericPayload Of(object record)
    {
        var payload = new DictionaryGenericPayload();
        payload.SetPayload(record);
        return payload;
    }

    /// <summary>The text must be a JSON object, or null.</summary>
    public static DictionaryGenericPayload FromJson(string? json) => new() { Json = json };

    public void SetPayload(object record)
    {
        Json = JsonSerializer.Serialize(record, PayloadJson.For(record.GetType()));
        decoded = null;
    }

    public T GetPayload<T>()
    {
        decoded ??= [];
        if (!decoded.TryGetValue(typeof(T), out var record))
        {
            decoded[typeof(T)] = record = JsonSerializer.Deserialize<T>(Text, PayloadJson.For(typeof(T)))
                ?? throw new JsonException($"The payload holds no {typeof(T).Name}.");
        }

        return (T)record;
    }

    public T? GetPayloadOrNull<T>() => Empty ? default : GetPayload<T>();

    public Dictionary<string, object?> GetPayloadDictionary() =>
        JsonNode.Parse(Text)!.AsObject().ToDictionary(member => member.Key, member => Untyped(member.Value));

    private static object? Untyped(JsonNode? node) => node?.GetValueKind() switch
    {
        JsonValueKind.String => node.GetValue<string>(),
        JsonValueKind.True or JsonValueKind.False => node.GetValue<bool>(),
        JsonValueKind.Number when node.AsValue().TryGetValue<long>(out var whole) => whole,
        JsonValueKind.Number => node.GetValue<double>(),
        _ => (object?)node,
    };
}
