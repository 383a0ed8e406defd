using System.Text.Json;
using System.Text.Json.Serialization;

namespace MorlenMultiplayer;

/// <summary>Base64, or null when empty.</summary>
internal sealed class BytePayloadConverter : JsonConverter<IPayload>
{
    public override IPayload Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
        new ByteArrayPayload(JsonSerializer.Deserialize<byte[]>(ref reader, options));

    public override void Write(Utf8JsonWriter writer, IPayload value, JsonSerializerOptions options) =>
        JsonSerializer.Serialize(writer, value.Empty ? null : value.GetByteArray(), options);
}

/// <summary>The object itself, or null when empty.</summary>
internal sealed class DictionaryPayloadConverter : JsonConverter<IGenericPayload>
{
    public override IGenericPayload Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
        reader.TokenType == JsonTokenType.StartObject
            ? DictionaryGenericPayload.FromJson(JsonElement.ParseValue(ref reader).GetRawText())
            : throw new JsonException("A dictionary payload must be an object.");

    public override void Write(Utf8JsonWriter writer, IGenericPayload value, JsonSerializerOptions options) =>
        writer.WriteRawValue(value.Json ?? "null");
}
