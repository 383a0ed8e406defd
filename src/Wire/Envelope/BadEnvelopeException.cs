namespace MorlenConnector;

/// <summary>A body that doesn't decrypt, unpack or read, or is too large.</summary>
public sealed class BadEnvelopeException(string message, Exception? inner = null) : Exception(message, inner);
