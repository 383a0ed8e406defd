namespace MorlenConnector;

public enum ConnectorErrorReason
{
    ConnectionLost = 0,
    ConnectionNotFound = 1,
    SerializationError = 2,
    DeserializationError = 3,
    InvalidHTTPStatusCode = 4,
}

/// <summary>What went wrong on this side of the connection.</summary>
public sealed class ConnectorError(string message, ConnectorErrorReason reason) : Error(message)
{
    public ConnectorErrorReason Reason { get; } = reason;
}
