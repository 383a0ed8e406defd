using System.Text.Json.Serialization;

namespace MorlenConnector;

/// <summary>Something the service said without being asked.</summary>
public class ClientPushMessage
{
    /// <summary>The record that each push type brings.</summary>
    public static IReadOnlyDictionary<string, Type> TypeMapping { get; } =
        new Dictionary<string, Type> { ["NOTIFY_OBSERVABLE"] = typeof(NotifyObservableMessage) };

    [JsonPropertyName("type")]
    public string? Type { get; set; }

    public override string ToString() => $"ClientPushMessage{{Type={Type}}}";
}

/// <summary>A thing that the player may be watching has changed.</summary>
public sealed class NotifyObservableMessage : ClientPushMessage
{
    [JsonPropertyName("observablePath")]
    public string ObservablePathAsString { get; set; } = "";

    [JsonIgnore]
    public ObservablePath ObservablePath => new(ObservablePathAsString.Split('/'));
}
