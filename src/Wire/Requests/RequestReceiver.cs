namespace MorlenConnector;

/// <summary>Called once, with either a reply or an error.</summary>
public delegate void RequestReceiver<in T>(T? response, Error? error);
