using System.Globalization;
using System.Text.Json.Serialization;

namespace MorlenConnector;

/// <summary>A thread with all its messages, the newest last.</summary>
public sealed class CacheableChatThread : CachedResponse
{
    [JsonPropertyName("chatThreadId")]
    public long ChatThreadId { get; set; }

    /// <summary>Milliseconds since 1970 in UTC. The list of threads calls the same time "lastUpdated".</summary>
    [JsonPropertyName("lastUpdate")]
    public long LastUpdated { get; set; }

    [JsonPropertyName("type")]
    public string? Type { get; set; }

    [JsonPropertyName("members")]
    public List<long>? MembersList { get; set; }

    [JsonPropertyName("messages")]
    public List<ChatThreadMessage>? MessagesList { get; set; }

    [JsonIgnore]
    public override object CacheIdentifier => GetCachedIdentifier(ChatThreadId);

    public static string GetCachedIdentifier(long chatThreadId) =>
        "chatThread_" + chatThreadId.ToString(CultureInfo.InvariantCulture);
}

public sealed class ChatThreadMessage
{
    [JsonPropertyName("message")]
    public string? Message { get; set; }

    [JsonPropertyName("senderUserId")]
    public long SenderUserId { get; set; }

    /// <summary>Milliseconds since 1970 in UTC.</summary>
    [JsonPropertyName("timestamp")]
    public long Timestamp { get; set; }

    [JsonPropertyName("seenByRequestingUser")]
    public bool SeenByRequestingUser { get; set; }
}
