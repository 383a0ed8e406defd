/*
 * Fetches the remote settings and stores them in the SettingsPersistedData it is given. Each login
 * asks for them through RequestGetSettings, and TryRefreshData asks again once the last successful
 * fetch is old enough. Changes of the stored data reach the game through OnSettingsUpdated, which
 * Init connects.
 */
using Base;
using MorlenConnector;

namespace BrastelApi;

/// <summary>Keeps the remote settings fresh: fetched at each login, and when the player comes back after a while.</summary>
public sealed class CommonMethods(SettingsPersistedData settingsData) : BrastelMethods<CommonRequests>
{
    private const int RefreshIntervalMinutes = 30;

    private DateTime? lastRequested;

    public event Action<SettingsData>? OnSettingsUpdated;

    public SettingsPersistedData SettingsData => settingsData;

    /// <summary>The service's idea of now at the last fetch, in milliseconds since 1970.</summary>
    public long Timestamp => settingsData.Get()?.Timestamp ?? MorlenConnector.Utils.GetEpochTimestamp();

    /// <summary>
    /// Null until a fetch has succeeded since the last logout. Duration drops the sign, so a wall
    /// clock set back by an hour gives an age of about an hour and not a negative one.
    /// </summary>
    public TimeSpan? SettingsAge => (Clock.Current.LocalNow - lastRequested)?.Duration();

    /// <summary>
    /// A null age compares as false, so TryRefreshData does nothing before the first success;
    /// exactly 30 minutes isn't enough either.
    /// </summary>
    public bool IsTimeToRefresh => SettingsAge?.TotalMinutes > RefreshIntervalMinutes;

    public override void Init(BrastelMethodsParams services)
    {
        base.Init(services);
        settingsData.OnUpdated += data => OnSettingsUpdated?.Invoke(data);
    }

    public override void OnLogin(LoginResult loginResult) => RequestGetSettings();

    public override void OnLogout(bool clearPersistence)
    {
        if (clearPersistence)
        {
            settingsData.ClearMemoryAndFile();
        }

        lastRequested = null;
    }

    public override void TryRefreshData()
    {
        if (IsTimeToRefresh && !QueueExecutor.IsAsking<RequestSettings>())
        {
            RequestGetSettings();
        }
    }

    public Promise<Settings> RequestGetSettings() =>
        Requests.Settings(adConfigId: null)
            .Then(reply =>
            {
                UpdateLocalSettingsData(reply);
                // Set only after a reply, so a failed refresh leaves the old time and the next
                // TryRefreshData may ask again.
                lastRequested = Clock.Current.LocalNow;
            })
            .Catch(error => Log.Error(error.ToString()));

    public void UpdateLocalSettingsData(Settings reply) => settingsData.Set(reply);
}

public sealed class CommonRequests(QueueExecutor queueExecutor, Utils utils) : BrastelRequests(queueExecutor, utils)
{
    public Promise<Settings> Settings(string? adConfigId) =>
        Send(new RequestSettings { adConfigId = adConfigId, user = new SessionUser { deviceId = Utils.GetDeviceId() } });
}
