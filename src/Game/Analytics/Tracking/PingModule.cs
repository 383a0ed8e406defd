/*
 * Sends a ping event at a steady interval while the component lives. Start reads the interval and
 * sets the clock and the first due time; Frame compares the running time with the due time and
 * calls Ping. Updated settings change the interval at once, but the ping already due keeps its
 * time.
 */
using BrastelApi;
using Kov.Core.Tracking;

public sealed class QuintleTrackingSettingsConfig
{
    /// <summary>Seconds between two pings.</summary>
    public int Ping { get; set; } = 30;
}

/// <summary>Says at even intervals that somebody is still playing.</summary>
public sealed class PingModule : SceneComponent
{
    private const string SettingsKey = "QuintleTrackingSettings";
    private const int DefaultPingInterval = 60;

    private double startedAt;
    private double nextPingTime;
    private int pingInterval;

    private static CommonMethods? Settings => Brastel.Instance?.Get<CommonMethods>();

    private double RunningTime => Clock.Current.RealTime - startedAt;

    public void Ping()
    {
        var seconds = (long)Math.Round(RunningTime);
        Log.Info($"<color=yellow>PING @ {seconds / 60:00}:{seconds % 60:00}</color>");
        TrackingApi.Trackping(pingInterval);
    }

    protected override void Start()
    {
        Settings?.OnSettingsUpdated += ReadSettings;
        // This comes before the first ping time is drawn, since that draw needs the interval: with
        // 60 it gives 0 to 59 seconds.
        ReadSettings(null);
        startedAt = Clock.Current.RealTime;

        // Games that start together shall not ping together.
        nextPingTime = Random.Shared.Next(pingInterval);
    }

    protected override void Frame()
    {
        if (nextPingTime < RunningTime)
        {
            // Counted from now and not from the missed time, so a long stall brings one ping and
            // not a burst.
            nextPingTime = RunningTime + pingInterval;
            Ping();
        }
    }

    protected override void Destroyed() => Settings?.OnSettingsUpdated -= ReadSettings;

    /// <summary>
    /// A missing config, or a Ping of zero or less, gives 60 seconds.
    /// </summary>
    private void ReadSettings(SettingsData? _) =>
        pingInterval = ClientProperties.Get<QuintleTrackingSettingsConfig?>(SettingsKey, null) is { Ping: > 0 } settings
            ? settings.Ping
            : DefaultPingInterval;
}
