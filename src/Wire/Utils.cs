using System.Text.Json;
using Base;

namespace MorlenConnector;

/// <summary>Clock readings, key-value lists and JSON streams, as all messages use them.</summary>
public static class Utils
{
    private static ReadOnlySpan<byte> ByteOrderMark => [0xEF, 0xBB, 0xBF];

    /// <summary>Milliseconds since 1970 in UTC.</summary>
    public static long GetEpochTimestamp() => SinceEpoch(Clock.Current.UtcNow);

    /// <summary>Milliseconds since 1970 on the wall clock of this device.</summary>
    public static long GetLocalEpochTimestamp()
    {
        var now = Clock.Current.UtcNow;
        return SinceEpoch(now.AddTicks(GetUtcOffset(now)));
    }

    /// <summary>How far the device's zone is from UTC at that moment, in ticks.</summary>
    public static long GetUtcOffset(DateTime utcDateTime) => Clock.Current.Zone.GetUtcOffset(utcDateTime).Ticks;

    public static List<KeyValue>? ToKeyValueArray(IReadOnlyDictionary<string, string?>? map) =>
        map?.Select(entry => new KeyValue(entry.Key, entry.Value)).ToList();

    /// <summary>Of two equal keys the later one counts.</summary>
    public static Dictionary<string, string?>? ToDictionary(IEnumerable<KeyValue>? list)
    {
        if (list == null)
        {
            return null;
        }

        var map = new Dictionary<string, string?>();
        foreach (var entry in list)
        {
            map[entry.key ?? ""] = entry.value;
        }

        return map;
    }

    /// <summary>Writes JSON text behind a byte-order mark.</summary>
    public static void SerializeToStream(object? input, Stream output, JsonSerializerOptions serializer)
    {
        output.Write(ByteOrderMark);
        JsonSerializer.Serialize(output, input, input?.GetType() ?? typeof(object), serializer);
    }

    /// <summary>Reads JSON text with or without a byte-order mark.</summary>
    public static T? DeserializeFromStream<T>(Stream input, JsonSerializerOptions serializer) =>
        JsonSerializer.Deserialize<T>(input, serializer);

    public static bool IsServerError(Error? error, string errorMessage) =>
        error is ServerError { ServerMessage: { } message } && message == errorMessage;

    private static long SinceEpoch(DateTime time) => (time.Ticks - DateTime.UnixEpoch.Ticks) / TimeSpan.TicksPerMillisecond;
}
