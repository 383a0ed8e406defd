using System.Text.Json.Serialization;

namespace MorlenConnector;

/// <summary>One command to the game that runs in a room.</summary>
public sealed class EngineCommand
{
    public string? command { get; set; }

    /// <summary>JSON text of a dictionary; null when it is empty.</summary>
    [JsonPropertyName("dictionaryPayload")]
    public string? genericPayload { get; set; }

    /// <summary>Base64; null when it is empty.</summary>
    [JsonPropertyName("bytePayload")]
    public string? payload { get; set; }
}

/// <summary>How an opponent is to be found, and what to play as soon as the room is there.</summary>
public sealed class MatchmakerParameters
{
    public List<KeyValue>? clientParameters { get; set; }

    public List<EngineCommand>? commands { get; set; }
}

/// <summary>How the game of a new room starts.</summary>
public sealed class InitEngineParameters
{
    public List<KeyValue>? clientParameters { get; set; }
}
