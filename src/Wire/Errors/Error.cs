namespace MorlenConnector;

/// <summary>Why a request failed. Failures travel as values, not as exceptions.</summary>
public class Error(string message)
{
    public string Message { get; } = message;

    /// <summary>What it came from, where one failure leads to another.</summary>
    public Error? Cause { get; init; }

    public override string ToString() => Message;
}
