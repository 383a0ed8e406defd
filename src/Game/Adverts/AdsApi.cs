/*
 * Stores an install's conversion value in the preferences and sends advert events to the event
 * log. AdsApi reads the value through its own AdConfig, which keeps no copy and asks the
 * preferences each time. Events go out only once Init has been given a QueueExecutor; earlier ones
 * are logged and dropped, not queued.
 */
using Game.Analytics;
using MorlenConnector;

namespace Kov.Core.Ads;

/// <summary>What an install is worth to whoever advertised the game, as this machine remembers it.</summary>
public sealed class AdConfig
{
    /// <summary>
    /// Values are stored under this name; under another one, installs that have a value would read
    /// 0.
    /// </summary>
    public const string SkCurrentConversionValueKey = "SKCurrentConversionValue";

    public int CurrentConversionValue
    {
        get => Preferences.Current.Get(SkCurrentConversionValueKey, 0);
        set => Preferences.Current.Set(SkCurrentConversionValueKey, value);
    }
}

/// <summary>Events about adverts that all our games name alike.</summary>
public sealed class AdsApi
{
    public const string EventPrefix = "CoreAds_";
    public const int MINConversionValue = 0;
    public const int MAXConversionValue = 63;

    private readonly AdConfig adConfig = new();
    private bool isInitialized;

    public static AdsApi Instance => World.Current.Get<AdsApi>();

    public static void InstanceLog(string message) => Log.Info($"[{nameof(AdsApi)}] {message}");

    public static void InstanceLogWarning(string message) => Log.Warning($"[{nameof(AdsApi)}] {message}");

    public static void InstanceLogError(string message) => Log.Error($"[{nameof(AdsApi)}] {message}");

    /// <summary>Without a line to the service it stays as it is.</summary>
    public void Init(QueueExecutor? queueExecutor) => isInitialized |= queueExecutor != null;

    public int GetCurrentConversionValue() => adConfig.CurrentConversionValue;

    public void TrackEvent(string eventName, string? key = null, int? value = null)
    {
        if (!isInitialized)
        {
            InstanceLogWarning($"'{eventName}' came before Init and is dropped.");
            return;
        }

        // Key and value travel only as a pair: "Shown", "Level", 0 sends CoreAds_Shown with Level
        // 0, while a missing key or a null value sends the event bare.
        var values = !string.IsNullOrEmpty(key) && value is { } number ? TrackVars.Create().Add(key, number) : TrackVars.Create();
        Reports.Safely(eventName, () => Reports.Current.Send(ReportChannel.EventLog, EventPrefix + eventName, values));
    }
}
