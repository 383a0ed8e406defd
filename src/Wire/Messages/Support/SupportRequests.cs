namespace MorlenConnector;

[API("support/conversation")]
public sealed class SupportConversationRequest : Request<SupportConversationResponse>;

/// <summary>Writes to support. The answer is the conversation with the message in it.</summary>
[API("support/write")]
public sealed class SupportMessageRequest : Request<SupportConversationResponse>
{
    public string? text { get; set; }

    /// <summary>Two letters, in which support should answer.</summary>
    public string? language { get; set; }

    /// <summary>What the game says about the player, for whoever reads the message; like the fields, it proves nothing.</summary>
    public List<string>? tags { get; set; }

    public List<KeyValue>? fields { get; set; }
}

public sealed class SupportConversationResponse : Response
{
    /// <summary>Oldest first.</summary>
    public List<SupportMessage> messages { get; set; } = [];
}

public sealed class SupportMessage
{
    public string text { get; set; } = "";

    public bool fromPlayer { get; set; }

    /// <summary>In milliseconds since 1970.</summary>
    public long time { get; set; }
}
