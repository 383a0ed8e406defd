using BrastelApi;

/// <summary>
/// The service's clock. Its time comes with each settings document, and how far it is ahead of this machine's is
/// remembered for starts without a service.
/// </summary>
public static class ServerTimeUtil
{
    /// <summary>Raised after the difference was learnt anew.</summary>
    public static event Action OnServerOffsetUpdated
    {
        add => Now.Updated += value;
        remove => Now.Updated -= value;
    }

    /// <summary>Without a connection this machine's clock has to do.</summary>
    public static bool ServerTimeReady => InitServerOffset || InitLocalOffset || !App.Current.NetworkReachable;

    /// <summary>The difference was learnt since the start.</summary>
    public static bool InitServerOffset => Now.LastKnownTimestamp != null;

    public static bool InitLocalOffset => GetLastCachedOffset() != TimeSpan.Zero;

    private static State Now => World.Current.Get<State>();

    public static TimeSpan GetLastCachedOffset() => SaveDataManager.Instance.LocalTimeOffset;

    /// <summary>Until the service is heard, the difference of the last time counts.</summary>
    public static void Begin() => ServerClock.Current.Ahead = GetLastCachedOffset();

    public static void UpdateServerOffset(SettingsData? settings)
    {
        if (settings == null)
        {
            return;
        }

        var state = Now;
        if (settings.Timestamp == state.LastKnownTimestamp)
        {
            Log.Warning("This is the same settings, don't update again!");
            return;
        }

        state.LastKnownTimestamp = settings.Timestamp;
        var time = DateTime.UnixEpoch.AddMilliseconds(settings.Timestamp);
        var offset = time - Clock.Current.UtcNow;
        ServerClock.Current.Set(time);
        Log.Info($"<color=magenta>[ServerTimeUtil]: Offset Updated: {offset}. Current Server Time (UTC):{GetServerTime()}</color>");
        SaveDataManager.Instance.SaveLocalTimeOffset(offset);
        state.Raise();
    }

    /// <summary>In UTC.</summary>
    public static DateTime GetServerTime() => ServerClock.Current.UtcNow;

    /// <summary>The player came less than an hour ago.</summary>
    public static bool IsHourZero() => TimeSinceFirstLaunch < TimeSpan.FromHours(1);

    public static bool IsDayZero() => TimeSinceFirstLaunch < TimeSpan.FromDays(1);

    public static bool IsDayOne() => TimeSinceFirstLaunch is var time && time >= TimeSpan.FromDays(1) && time < TimeSpan.FromDays(2);

    private static TimeSpan TimeSinceFirstLaunch => GetServerTime() - UserStateUtil.Data.FirstLaunchDate;

    private sealed class State
    {
        public event Action? Updated;

        public long? LastKnownTimestamp { get; set; }

        public void Raise() => Updated.Raise("[ServerTimeUtil] new difference");
    }
}
