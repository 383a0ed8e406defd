using System.Text.Json;

namespace MorlenMultiplayer;

/// <summary>Records as byte payloads: JSON in UTF-8, with their members' names as declared.</summary>
public static class BytePayloadUtil
{
    public static byte[] ToJson(object? value) => JsonSerializer.SerializeToUtf8Bytes(value, PayloadJson.AsDeclared);

    public static T FromJson<T>(IPayload payload) =>
        JsonSerializer.Deserialize<T>(payload.GetByteArray(), PayloadJson.AsDeclared)
        ?? throw new JsonException($"The payload holds no {typeof(T).Name}.");
}
