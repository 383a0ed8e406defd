using MorlenConnector;

namespace BrastelApi;

/// <summary>One message of a thread. Those of the system sent from here have the sender -1.</summary>
public sealed class ChatMessage(string? message, long senderUserId, long timestamp, bool seen)
{
    public const long SystemSender = -1;

    public ChatMessage(ChatThreadMessage message)
        : this(message.Message, message.SenderUserId, message.Timestamp, message.SeenByRequestingUser) => IsConfirmed = true;

    public string? Message => message;

    public long SenderUserId => senderUserId;

    /// <summary>Milliseconds since 1970.</summary>
    public long Timestamp => timestamp;

    /// <summary>False for one that was sent from here and hasn't come back from the service yet.</summary>
    public bool IsConfirmed { get; }

    /// <summary>The service didn't take it. It stays in the thread, so that it can be sent again.</summary>
    public bool IsRefused { get; internal set; }

    public bool Seen { get; private set; } = seen;

    public void MarkSeen() => Seen = true;
}
