using System.Text.Json.Serialization;

namespace MorlenConnector;

/// <summary>All threads of the player, without their messages.</summary>
public sealed class CacheableChatThreadOverviewList : CachedResponse
{
    [JsonPropertyName("chatThreadsStripped")]
    public List<ChatThreadStripped>? ChatThreads { get; set; }

    [JsonIgnore]
    public override object CacheIdentifier => GetCachedIdentifier();

    public static string GetCachedIdentifier() => "myChatThreadsList";
}

public sealed class ChatThreadStripped
{
    [JsonPropertyName("chatThreadId")]
    public long ChatThreadId { get; set; }

    [JsonPropertyName("threadMemberUserIds")]
    public List<long>? ThreadMemberUserIdsList { get; set; }

    [JsonPropertyName("type")]
    public string? Type { get; set; }

    /// <summary>Milliseconds since 1970 in UTC. The thread itself calls the same time "lastUpdate".</summary>
    [JsonPropertyName("lastUpdated")]
    public long LastUpdated { get; set; }
}
