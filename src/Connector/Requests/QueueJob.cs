using Base;

namespace MorlenConnector;

/// <summary>One request on its way: sent once, then ended once with what came back.</summary>
internal sealed class QueueJob(
    RawRequest rawRequest, InternalRequestReceiver? receiver, Func<RawRequest, ExecuteResponse> send, Action<ExecuteResponse> end)
{
    private ExecuteResponse? transfer;

    public RawRequest RawRequest => rawRequest;

    public InternalRequestReceiver? Receiver => receiver;

    public bool Done => transfer is { Response.Done: true };

    public void Start() => transfer = send(rawRequest);

    public void End() => end(transfer!);
}

/// <summary>An answer together with the request that holds the key to it.</summary>
internal sealed record ExecuteResponse(HttpResponse Response, SerializedRequest Request)
{
    /// <summary>In real time.</summary>
    public double AskedAt { get; } = Clock.Current.RealTime;
}

internal delegate void InternalRequestReceiver(ExecuteResponse? executeResponse, Error? error);
