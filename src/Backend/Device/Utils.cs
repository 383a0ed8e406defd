/*
 * Collects what describes this machine and installation for the service, and gives the modules
 * static helpers for logging and time. Most answers are worked out afresh at each call from the
 * culture, the clock, the app or the configuration. The device id alone is remembered, in a field
 * and in the device's storage.
 */
using System.Globalization;
using Base;
using MorlenConnector;

namespace BrastelApi;

/// <summary>What the service is told about this machine, and the log lines of the modules.</summary>
public sealed class Utils(BrastelConfig config, IPersistence device)
{
    private const string DeviceIdKey = "DeviceId";

    private string? deviceId;

    public static void Log(string tag, object? message) => Base.Log.Info($"[{tag}] {message}");

    public static void LogWarning(string tag, object? message) => Base.Log.Warning($"[{tag}] {message}");

    public static void LogError(string tag, object? message) => Base.Log.Error($"[{tag}] {message}");

    /// <summary>The local time of a moment in milliseconds since 1970.</summary>
    public static DateTime ToDateTime(long unixMilliseconds) => Clock.Current.ToLocal(ToUtcDateTime(unixMilliseconds));

    public static DateTime ToUtcDateTime(long unixMilliseconds) => DateTime.UnixEpoch.AddMilliseconds(unixMilliseconds);

    public string GetLocale()
    {
        var culture = CultureInfo.CurrentUICulture;
        // The invariant culture belongs to no country, and RegionInfo would throw for it.
        if (culture.Equals(CultureInfo.InvariantCulture))
        {
            return "en_US";
        }

        // RegionInfo also refuses neutral cultures, which name a language alone: "de-DE" gives
        // "de_DE", while "de" gives "de_".
        var country = culture.IsNeutralCulture ? "" : new RegionInfo(culture.Name).TwoLetterISORegionName;
        return $"{culture.TwoLetterISOLanguageName}_{country}";
    }

    /// <summary>
    /// Turns a Windows id such as "W. Europe Standard Time" into "Europe/Berlin". An id that can't
    /// be converted, as when it is an IANA id already, is returned unchanged.
    /// </summary>
    public string GetTimeZoneId() =>
        TimeZoneInfo.TryConvertWindowsIdToIanaId(Clock.Current.Zone.Id, out var id) ? id : Clock.Current.Zone.Id;

    public string GetVersion() => App.Current.Version;

    public string GetDeviceModel() => App.Current.DeviceModel;

    public string GetOperatingSystem() => App.Current.OsText;

    public string GetPlatform() => OperatingSystem.IsWindows() ? "windows" : OperatingSystem.IsMacOS() ? "mac" : "linux";

    public string GetUserAgent() =>
        $"{CultureInfo.InvariantCulture.TextInfo.ToTitleCase(GetPlatform())}/{config.ApplicationName}/{GetVersion()}";

    /// <summary>Opens the player's account, so it is a secret: random, and encrypted on this machine.</summary>
    public string GetDeviceId()
    {
        // Looks in memory first, then in storage, and makes a new id only when both have none.
        deviceId ??= device.Get<string>(DeviceIdKey);
        if (string.IsNullOrEmpty(deviceId))
        {
            deviceId = Guid.NewGuid().ToString();
            // Stored at once, because the next start must find the same id to reach the same
            // account.
            device.Put(DeviceIdKey, deviceId);
        }

        return deviceId;
    }

    /// <summary>Empty: no desktop has one.</summary>
    public Promise<string> GetAdvertisingId() => Promise<string>.Resolved("");

    public int GetApplicationId() => config.GetApplicationId();

    public BrastelConfig.Environment GetEnvironment() => config.GetEnvironment();
}
