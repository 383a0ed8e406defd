using System.Text.Json;
using System.Text.Json.Serialization;

namespace MorlenConnector;

/// <summary>Reads a list that may arrive as its only element. Always writes an array.</summary>
public class SingleOrArrayConverter<T> : JsonConverter<List<T>>
{
    public override List<T>? Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
    {
        if (reader.TokenType == JsonTokenType.StartArray)
        {
            return JsonSerializer.Deserialize<List<T>>(ref reader, options);
        }

        return [JsonSerializer.Deserialize<T>(ref reader, options)!];
    }

    public override void Write(Utf8JsonWriter writer, List<T> value, JsonSerializerOptions options) =>
        JsonSerializer.Serialize(writer, value, options);
}
