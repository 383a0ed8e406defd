namespace MorlenConnector;

/// <summary>The first frame of a client on the push channel: who it is, signed like any request.</summary>
[API("push/listen")]
public sealed class RequestPushListen : Request<Response>;
