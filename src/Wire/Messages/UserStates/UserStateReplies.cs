/*
 * Brings players' documents back from the service, singly or as a batch, for reads and writes
 * alike. The documents travel as JSON text inside the JSON reply, so they are parsed separately,
 * when a caller asks for a typed object.
 */
using System.Text.Json.Serialization;

namespace MorlenConnector;

public sealed class UserStateResponse : Response
{
    /// <summary>The document as JSON text; null when there is none yet.</summary>
    public string? userStateData { get; set; }

    [JsonPropertyName("requestedUserId")]
    public long RequestedUserId { get; set; }

    /// <summary>
    /// The attribute keeps the wire name, which differs from the property's; renaming the property
    /// is harmless to the protocol, changing the attribute is not.
    /// </summary>
    [JsonPropertyName("userStateType")]
    public string? Type { get; set; }

    [JsonPropertyName("userStateNamespace")]
    public string? Namespace { get; set; }

    /// <summary>
    /// The result is detached from userStateData: changing it alters nothing here, and saving it
    /// takes a write request.
    /// </summary>
    public T GetUserState<T>() where T : new() => WireJson.ReadOrNew<T>(userStateData);
}

public sealed class UserStateBatchResponse : Response
{
    [JsonPropertyName("batchedResponse")]
    public List<UserStateResponseElement>? BatchedResponse { get; set; }
}

public sealed class UserStateResponseElement
{
    /// <summary>The document as JSON text; null when there is none yet.</summary>
    [JsonPropertyName("userStateData")]
    public string? Data { get; set; }

    [JsonPropertyName("requestedUserId")]
    public long RequestedUserId { get; set; }

    [JsonPropertyName("userStateType")]
    public string? Type { get; set; }

    [JsonPropertyName("userStateNamespace")]
    public string? Namespace { get; set; }

    public T GetData<T>() where T : new() => WireJson.ReadOrNew<T>(Data);
}
