/*
 * Lets a field declared as a list be read from either a JSON array or a bare element. The
 * serializer asks the factory about a type, the factory builds a ListOf for its element type, and
 * that reads or writes each element with the same options.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace MorlenConnector;

/// <summary>Reads a list that may arrive as its only element. Always writes an array.</summary>
public sealed class SingleOrArrayConverter : JsonConverterFactory
{
    /// <summary>
    /// Matches List&lt;T&gt; itself only; arrays, interfaces and classes derived from it keep the
    /// serializer's own handling.
    /// </summary>
    public override bool CanConvert(Type typeToConvert) =>
        typeToConvert.IsGenericType && typeToConvert.GetGenericTypeDefinition() == typeof(List<>);

    public override JsonConverter CreateConverter(Type typeToConvert, JsonSerializerOptions options) =>
        (JsonConverter)Activator.CreateInstance(typeof(ListOf<>).MakeGenericType(typeToConvert.GetGenericArguments()))!;

    private sealed class ListOf<T> : JsonConverter<List<T>>
    {
        public override List<T> Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
        {
            // JSON null doesn't get here, as the serializer sets the list to null itself. Nested
            // lists come back through the factory, so [1,2] read as List<List<int>> gives
            // [[1],[2]].
            if (reader.TokenType != JsonTokenType.StartArray)
            {
                return [JsonSerializer.Deserialize<T>(ref reader, options)!];
            }

            var list = new List<T>();
            // Deserialize leaves the reader on an element's last token, so each Read steps to the
            // next element or the closing bracket, where a converter has to stop.
            while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
            {
                list.Add(JsonSerializer.Deserialize<T>(ref reader, options)!);
            }

            return list;
        }

        public override void Write(Utf8JsonWriter writer, List<T> value, JsonSerializerOptions options)
        {
            writer.WriteStartArray();
            foreach (var element in value)
            {
                JsonSerializer.Serialize(writer, element, options);
            }

            writer.WriteEndArray();
        }
    }
}
