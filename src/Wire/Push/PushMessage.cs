namespace MorlenConnector;

/// <summary>What the service sends over the push channel without being asked.</summary>
public sealed class PushMessage
{
    /// <summary>The id of the first message on a line: from now on, news go to this line and to no earlier one.</summary>
    public const string Welcome = "welcome";

    public string? messageId { get; set; }

    public Dictionary<string, string?>? data { get; set; }
}
