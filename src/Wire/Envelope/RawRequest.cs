using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace MorlenConnector;

/// <summary>A request as it waits in its queue, and as it is kept on the device.</summary>
public sealed class RawRequest
{
    private JsonObject data = [];
    private string? json;

    public string QueueId { get; set; } = "";

    public string URI { get; set; } = "";

    public bool Persisted { get; set; }

    public string? Description { get; set; }

    public bool RequiresLogin { get; set; }

    public bool LimitedRetries { get; set; }

    public int RetryLimit { get; set; }

    public int Retries { get; set; }

    public bool AllowDuplicate { get; set; }

    /// <summary>The message as compact text; setting it replaces the data.</summary>
    public string Json
    {
        get => json ??= data.ToJsonString(WireJson.Options);
        set
        {
            data = JsonNode.Parse(value) as JsonObject ?? throw new FormatException("A request must be a JSON object.");
            json = value;
        }
    }

    /// <summary>Null after the request came back from the device's store.</summary>
    [JsonIgnore]
    public Type? RequestType { get; set; }

    /// <summary>The message; change it through the members below or <see cref="SetRequestData"/> only.</summary>
    [JsonIgnore]
    public JsonObject RequestData => data;

    [JsonIgnore]
    public long userId
    {
        get => (long)Read("userId")!;
        set => Write("userId", value);
    }

    [JsonIgnore]
    public string? session
    {
        get => (string?)Read("session");
        set => Write("session", value);
    }

    [JsonIgnore]
    public string? version
    {
        get => (string?)Read("version");
        set => Write("version", value);
    }

    /// <summary>Of the game that sends it. Another may have written it, before an update.</summary>
    [JsonIgnore]
    public int protocol
    {
        set => Write("protocol", value);
    }

    [JsonIgnore]
    public string? ticket
    {
        get => (string?)Read("ticket");
        set => Write("ticket", value);
    }

    [JsonIgnore]
    public string? timestamp
    {
        get => (string?)Read("timestamp");
        set => Write("timestamp", value);
    }

    [JsonIgnore]
    public string? localTimestamp
    {
        get => (string?)Read("localTimestamp");
        set => Write("localTimestamp", value);
    }

    [JsonIgnore]
    public string? localTimeZone
    {
        get => (string?)Read("localTimeZone");
        set => Write("localTimeZone", value);
    }

    public void SetRequestData(object message) => Json = WireJson.Write(message);

    private JsonNode? Read(string name) =>
        data.TryGetPropertyValue(name, out var value) ? value : throw new KeyNotFoundException($"The request has no {name}.");

    private void Write(string name, JsonNode? value)
    {
        data[name] = value;
        json = null;
    }
}
