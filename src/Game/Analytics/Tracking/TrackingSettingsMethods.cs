/*
 * Keeps the on/off status of tracking events and the ping interval, both read from the client
 * property TrackingSettings. Start subscribes to the settings update of CommonMethods, and every
 * update runs OnSettingsReceived, which merges what it reads into the two fields behind the
 * getters.
 */
using BrastelApi;

namespace Kov.Core.Tracking;

/// <summary>Remembers which tracking events the service has switched on or off since the start.</summary>
public sealed class TrackingSettingsMethods : BrastelMethods
{
    private readonly Dictionary<string, bool> eventStatusByName = [];
    private int pingIntervalInSeconds = 30;

    // Modules can't find each other before all of them are there.
    public override void Start() => Brastel.Instance?.Get<CommonMethods>()?.OnSettingsUpdated += _ => OnSettingsReceived();

    public void OnSettingsReceived()
    {
        var settings = ClientProperties.Get("TrackingSettings", new TrackingSettingsConfig());
        foreach (var status in settings.TrackingEventStatus ?? [])
        {
            if (status?.TrackingEvent is { } name)
            {
                // Merged, not replaced: an event that a later update leaves out keeps its last
                // status.
                eventStatusByName[name] = status.Enabled;
            }
        }

        // Zero, which is also the value when none was given, keeps the interval in use.
        if (settings.PingIntervalInSeconds != 0)
        {
            pingIntervalInSeconds = settings.PingIntervalInSeconds;
        }
    }

    public bool HasTrackingSetting(string eventName) => eventStatusByName.ContainsKey(eventName);

    /// <summary>
    /// Throws KeyNotFoundException for a name that no update has listed, so ask HasTrackingSetting
    /// first.
    /// </summary>
    public bool GetTrackingActive(string eventName) => eventStatusByName[eventName];

    public int GetPingIntervalInSeconds() => pingIntervalInSeconds;

    public sealed class TrackingSettingsConfig
    {
        public int PingIntervalInSeconds { get; set; }

        public List<TrackingEventStatus?>? TrackingEventStatus { get; set; } = [];
    }

    public sealed class TrackingEventStatus
    {
        public string? TrackingEvent { get; set; }

        public bool Enabled { get; set; }
    }
}
