using System.Globalization;
using System.Text.Json.Serialization;

namespace MorlenConnector;

/// <summary>What every message to the service carries besides its own fields.</summary>
public abstract class Request
{
    protected const string RequestIdKey = "requestId";

    public long userId { get; set; }

    public int applicationId { get; set; }

    public string? applicationKey { get; set; }

    public string? timestamp { get; set; }

    public string? localTimestamp { get; set; }

    public string? localTimeZone { get; set; }

    public string? version { get; set; }

    public string? session { get; set; }

    public string? ticket { get; set; }

    public string? platform { get; set; }

    public string? locale { get; set; }

    public bool premium { get; set; }

    public string? deviceModel { get; set; }

    public string? osVersion { get; set; }

    public string? advertisingId { get; set; }

    public string? deviceId { get; set; }

    public string? clientGeneratedId { get; set; }

    public string? attributionProviderId { get; set; }

    public ApplicationActivityStatus? applicationActivityStatus { get; set; }

    public List<KeyValue>? tracks { get; set; }

    /// <summary>The same over all attempts to send this request, where it must not count twice.</summary>
    [JsonIgnore]
    public string? RequestId => Track(RequestIdKey);

    public APIAttribute GetAttribute() => APIAttribute.GetAttributeFromRequestType(GetType());

    /// <summary>A value that travels beside the message. Some senders put nothing into the list.</summary>
    public string? Track(string key) => tracks?.Find(track => track?.key == key)?.value;

    /// <summary>The latest value of a key wins.</summary>
    protected void SetTrack(string key, string? value)
    {
        tracks ??= [];
        tracks.RemoveAll(track => track.key == key);
        tracks.Add(new KeyValue(key, value));
    }
}

/// <summary>A message to the service that is answered with a <typeparamref name="T"/>.</summary>
public abstract class Request<T> : Request where T : class, new()
{
    public Request<T> TrackVar(string key, string? value)
    {
        SetTrack(key, value);
        return this;
    }

    public Request<T> TrackVar(string key, bool value) => TrackVar(key, value.ToString());

    public Request<T> TrackVar(string key, decimal value) => TrackVar(key, value.ToString(CultureInfo.InvariantCulture));

    public Request<T> TrackVar(string key, double value) => TrackVar(key, value.ToString(CultureInfo.InvariantCulture));

    /// <summary>Lets the service count this request once, however often it arrives.</summary>
    public Request<T> CountOnce() => TrackVar(RequestIdKey, Guid.NewGuid().ToString());

    public Request<T> TrackVars(TrackVars trackArgs)
    {
        foreach (var (key, value) in trackArgs.BackingMap)
        {
            SetTrack(key, value);
        }

        return this;
    }

    public void AddTrackVarsFromDictionary(IReadOnlyDictionary<string, object?> values)
    {
        foreach (var (key, value) in values)
        {
            SetTrack(key, ToText(value));
        }
    }

    /// <summary>A value of the request's own takes precedence.</summary>
    public void AddGlobalTrackVar(GlobalTrackVar variable)
    {
        if (tracks?.Exists(track => track.key == variable.Key) != true)
        {
            SetTrack(variable.Key, ToText(variable.Value));
        }
    }

    private static string? ToText(object? value) => value == null ? null : Convert.ToString(value, CultureInfo.InvariantCulture);
}
