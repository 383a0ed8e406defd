/*
 * Describes a command on its way into a room and how it fared. A request has a name and two
 * payloads, one of bytes and one of a dictionary, which Of fills from plain objects.
 * AsyncInvokedCommand pairs a request with an optional response object, whose owner sets the
 * outcome and then calls InvokeCallback to tell the listeners.
 */
namespace MorlenMultiplayer;

/// <summary>A move that a player wants to make in a room.</summary>
public interface IEngineCommandRequest
{
    string Command { get; }

    IMutablePayload Payload { get; }

    IMutableGenericPayload GenericPayload { get; }
}

public sealed class CommonEngineCommandRequest(string command) : IEngineCommandRequest
{
    public string Command => command;

    /// <summary>
    /// Made once and then filled in place, so a command without data still has a payload object
    /// instead of null.
    /// </summary>
    public IMutablePayload Payload { get; } = new ByteArrayPayload();

    public IMutableGenericPayload GenericPayload { get; } = new DictionaryGenericPayload();

    /// <param name="forGame">Travels as bytes.</param>
    /// <param name="forRules">Travels as the dictionary.</param>
    internal static CommonEngineCommandRequest Of(string command, object? forGame = null, object? forRules = null)
    {
        var request = new CommonEngineCommandRequest(command);
        // A null argument leaves the payload untouched, so it isn't written as the JSON text
        // "null".
        if (forGame != null)
        {
            request.Payload.SetByteArray(BytePayloadUtil.ToJson(forGame));
        }

        if (forRules != null)
        {
            request.GenericPayload.SetPayload(forRules);
        }

        return request;
    }
}

/// <summary>How a single command fared.</summary>
public interface IEngineCommandResponse
{
    event Action<IEngineCommandResponse>? ReceivedCallback;

    bool Received { get; }

    bool Rejected { get; }

    string? RejectedReason { get; }
}

/// <summary>
/// Setting the properties raises nothing. Set them before InvokeCallback, as listeners receive this
/// very object and read them from it.
/// </summary>
public sealed class AsyncEngineCommandResponse : IEngineCommandResponse
{
    public event Action<IEngineCommandResponse>? ReceivedCallback;

    public bool Received { get; set; }

    public bool Rejected { get; set; }

    public string? RejectedReason { get; set; }

    public void InvokeCallback() => ReceivedCallback?.Invoke(this);
}

public sealed record AsyncInvokedCommand(
    IEngineCommandRequest EngineCommandRequest, AsyncEngineCommandResponse? AsyncEngineCommandResponse = null)
{
    /// <summary>
    /// Keeps the order of the requests and attaches no response: two requests give two entries
    /// whose AsyncEngineCommandResponse is null.
    /// </summary>
    public static List<AsyncInvokedCommand> ListOf(params IEnumerable<IEngineCommandRequest> requests) =>
        [.. requests.Select(request => new AsyncInvokedCommand(request))];
}
