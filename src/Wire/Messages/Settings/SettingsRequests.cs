/*
 * Asks for the settings and reports events to the service. The event requests are persisted, so
 * they stay on the device until answered, even over a restart; RequestSettings is not. None names
 * a queue, so they share the default one.
 */
namespace MorlenConnector;

[API("game/common/settings")]
public sealed class RequestSettings : Request<Settings>
{
    public string? adConfigId { get; set; }

    public SessionUser? user { get; set; } = new();
}

[API("game/common/registerCustomEvent", persisted = true)]
public sealed class RequestRegisterCustomEvent : Request<Response>
{
    public string? eventName { get; set; }
}

/// <summary>
/// Each entry brings its own clientTimestamp and tracks, so events of different moments can share
/// one request.
/// </summary>
[API("game/common/registerCustomEventBatch", persisted = true)]
public sealed class RequestRegisterBatchedCustomEvent : Request<Response>
{
    public List<BatchedEventData>? batchedEvents { get; set; }
}

[API("game/common/events", persisted = true)]
public sealed class RequestRegisterEvents : Request<Response>
{
    /// <summary>The names of the columns.</summary>
    public string? header { get; set; } = "ts,eventId,screen,element,value";

    /// <summary>One line of comma-separated values an event.</summary>
    public List<string>? events { get; set; }
}
