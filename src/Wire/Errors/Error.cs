namespace MorlenConnector;

/// <summary>Why a request failed. Failures travel as values, not as exceptions.</summary>
public class Error(string message)
{
    public string Message { get; } = message;

    public override string ToString() => Message;
}
