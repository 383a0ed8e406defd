namespace MorlenConnector;

/// <summary>The base of most replies, and the whole reply where there is nothing to say.</summary>
public class Response
{
    public string? status { get; set; }
}
