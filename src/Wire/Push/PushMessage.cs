namespace MorlenConnector;

/// <summary>What the service sends over the push channel without being asked.</summary>
public sealed class PushMessage
{
    public string? messageId { get; set; }

    public Dictionary<string, string?>? data { get; set; }
}
