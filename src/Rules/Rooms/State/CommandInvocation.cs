namespace MorlenMultiplayer;

/// <summary>One entry of a room's history.</summary>
public interface ICommandInvocation
{
    long UtcTimeInMilliSeconds { get; }

    string? Command { get; }

    IGenericPayload GenericPayload { get; }

    IPayload Payload { get; }

    long InvokerUserId { get; }
}

public class CommonCommandInvocation : ICommandInvocation
{
    /// <summary>The invoker of what the service does by itself.</summary>
    public const long NoPlayer = -1;

    public long UtcTimeInMilliSeconds { get; set; }

    public string? Command { get; set; }

    public IGenericPayload GenericPayload { get; set; } = new DictionaryGenericPayload();

    public IPayload Payload { get; set; } = new ByteArrayPayload();

    public long InvokerUserId { get; set; }
}

public sealed class MutableCommandInvocation : CommonCommandInvocation;
