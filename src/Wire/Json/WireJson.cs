using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace MorlenConnector;

/// <summary>How all messages and stored records are written: declared names, nulls included, enumerations as numbers.
/// A list may arrive as its only element.</summary>
public static class WireJson
{
    public static JsonSerializerOptions Options { get; } = Make();

    public static string Write(object? value) =>
        JsonSerializer.Serialize(value, value?.GetType() ?? typeof(object), Options);

    public static T? Read<T>(string text) => JsonSerializer.Deserialize<T>(text, Options);

    /// <summary>For documents that may not exist yet.</summary>
    public static T ReadOrNew<T>(string? text) where T : new() => (text == null ? default : Read<T>(text)) ?? new T();

    private static JsonSerializerOptions Make()
    {
        var options = new JsonSerializerOptions
        {
            PropertyNameCaseInsensitive = true,
            NumberHandling = JsonNumberHandling.AllowReadingFromString,
            Converters = { new SingleOrArrayConverter() },
            Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        };
        options.MakeReadOnly(populateMissingResolver: true);
        return options;
    }
}
