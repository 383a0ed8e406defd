/*
 * Sends milestones, repeated deeds and advert revenue to the attribution service, and keeps track
 * of which milestones a player has had. Start hooks the one-time move of old marks from the
 * machine into the player's data. CountTimeInApp turns playing time into milestones, which go
 * through PostUniqueEvent like those posted by name. What was posted is remembered in the player's
 * AttributionEvents, and most sending runs inside Reports.Safely.
 */
using BrastelApi;
using Game.Analytics;
using MorlenConnector;
using ServiceWrappers;

/// <summary>Reports milestones of a player, and what adverts bring in, to whoever pays for bringing players in.</summary>
public sealed class AttributionManager
{
    /// <summary>
    /// Part of the stored keys, both in the player's data and in the old preferences. With another
    /// prefix, milestones already posted would no longer be recognised.
    /// </summary>
    private const string Prefix = "Attribution_";
    /// <summary>
    /// In seconds, like the two marks below: 15 * 60 = 900.
    /// </summary>
    private const int FifteenMinutes = 900;
    private const int FortyMinutes = 2400;
    private const int OneHundredAndFiftyMinutes = 9000;

    /// <summary>
    /// Read at first use and then kept. Empty entries are dropped, and if nothing is read the list
    /// is empty, so lookups simply find no event.
    /// </summary>
    private static readonly Lazy<List<AttributionEvent>> Configured =
        new(() => Content.ReadJson<List<AttributionEvent>>("tables/attribution.json", WireJson.Options)
            ?.FindAll(known => known != null) ?? []);

    public static AttributionManager Instance => World.Current.Get<AttributionManager>();

    public IReadOnlyList<AttributionEvent> AllEvents => Configured.Value;

    public static void SetAttributionProviderId(string id)
    {
        Log.Info($"<color=lime>Setting Attribution Provider ID to: {id}</color>");
        Brastel.Instance?.SetAttributionProviderId(id);
    }

    public static void PostAdRevenueData(string networkName, string adUnit, string placement, double revenue, string currency) =>
        Reports.Safely("ad revenue", () => AttributionService.TrackAdRevenue(networkName, adUnit, placement, revenue, currency));

    public void Start()
    {
        // Without the service's common methods neither the migration is hooked nor the id passed
        // on.
        if (Brastel.Instance?.Get<CommonMethods>() is { } common)
        {
            common.OnSettingsUpdated += MigrateFromDevicePreferencesToUserState;
            SetAttributionProviderId(AttributionService.DeviceId);
        }
    }

    public AttributionEvent? GetAttributionEventWithName(string name) => AllEvents.FirstOrDefault(known => known.Name == name);

    /// <summary>Posts a milestone at most once for each player.</summary>
    public void PostUniqueEvent(string? eventName)
    {
        const string Place = $"[{nameof(AttributionManager)}] PostUniqueEvent";
        if (string.IsNullOrEmpty(eventName))
        {
            Log.Error($"{Place} - eventNameReference == null, aborting.");
        }
        else if (GetAttributionEventWithName(eventName) is not { } milestone)
        {
            Log.Error($"{Place} - no matching event could be found with the name {eventName}, aborting.");
        }
        else
        {
            Log.Info($"{Place} - posting event {eventName}");
            PostUniqueEvent(milestone);
        }
    }

    /// <summary>
    /// Marks the milestone only after Post has returned, so an exception while posting leaves it
    /// unmarked and a later call can try again. The mark goes to disk and server at once.
    /// </summary>
    public void PostUniqueEvent(AttributionEvent? milestone) => Reports.Safely("milestone", () =>
    {
        var data = UserStateUtil.Data;
        if (milestone == null)
        {
            Log.Warning($"[{nameof(AttributionManager)}] There is no such event, so no attribution is sent.");
        }
        else if (!data.AttributionEvents.Contains(Prefix + milestone.Name))
        {
            Post(milestone.GetEvent());
            data.AttributionEvents.Add(Prefix + milestone.Name);
            UserStateUtil.WriteDataToDiskAndServer(data);
        }
    });

    /// <summary>Posts an event each time.</summary>
    public void PostEventToAttributionAndAppEvents(string eventName) => Reports.Safely(eventName, () =>
    {
        // A name that is not in the table is passed over without a log entry, and nothing is
        // remembered.
        if (GetAttributionEventWithName(eventName) is { } deed)
        {
            Post(deed.GetEvent());
        }
    });

    public void PostNonUniqueAppEvent(string eventName, float? value, IReadOnlyDictionary<string, object>? parameters) =>
        Reports.Safely(eventName, () =>
        {
            // A value of 0 is still sent as valueToSum; only null leaves it out.
            var values = value is { } sum ? TrackVars.Create().Add("valueToSum", sum) : TrackVars.Create();
            foreach (var (key, parameter) in parameters ?? new EventData())
            {
                values.Add(key, EventData.TextOf(parameter));
            }

            Reports.Current.Send(ReportChannel.AppEvents, "activate_app", TrackVars.Create());
            Reports.Current.Send(ReportChannel.AppEvents, eventName, values);
        });

    /// <summary>Calls a tracker's link without its query. Only the game's own service is ever called.</summary>
    public IEnumerable<Wait?> TriggerTrackerURL(string link)
    {
        // Keeps what stands before the first question mark; a link without one stays whole.
        var address = link.Split('?')[0];
        Log.Info($"Trying to click the tracker {address}");
        if (Brastel.Instance?.QueueExecutor is not { } queue || !IsSameServer(address, queue.ApiUrl))
        {
            Log.Info("Tracker Click Error It is not the game's own service.");
            yield break;
        }

        using var answer = queue.Executor.Get(address, new Dictionary<string, string>());
        yield return Wait.Until(() => answer.Done);
        Log.Info(answer.Error ? $"Tracker Click Error {answer.ErrorMessage}" : "Tracker Clicked");
    }

    public void MigrateFromDevicePreferencesToUserState(SettingsData? settings) => Reports.Safely("migration", () =>
    {
        // Unhooks itself first, so later settings updates do not run it again. The settings
        // themselves are not used; the parameter only fits the event.
        Brastel.Instance?.Get<CommonMethods>()?.OnSettingsUpdated -= MigrateFromDevicePreferencesToUserState;
        var data = UserStateUtil.Data;
        if (data.AttributionMigrated)
        {
            return;
        }

        var keys = AllEvents.Where(known => known.UniqueEvent).Select(known => Prefix + known.Name);
        // A value other than 0 under the key means the milestone was posted from this machine. The
        // keys come from the event table, so removing preferences does not disturb the loop.
        foreach (var key in keys.Where(key => Preferences.Current.Get(key, 0) != 0))
        {
            data.AttributionEvents.Add(key);
            Preferences.Current.Remove(key);
        }

        // Set after the loop, so an exception on the way leaves the player open to another
        // migration.
        data.AttributionMigrated = true;
        UserStateUtil.WriteDataToDisk(data);
    });

    internal static void Post(AttributionReport report)
    {
        Log.Info(report.Name);
        AttributionService.Track(report);
        // Spaces are taken out of the name: "Played 15 mins day 0" is logged as
        // "f_Played15minsday0".
        AnalyticsServiceWrapper.LogEvent("f_" + report.Name.Replace(" ", ""));
    }

    internal void CountTimeInApp(float seconds)
    {
        var save = SaveDataManager.Instance;
        var before = save.TimeSpentInApp;
        // Past the last mark there is nothing left to reach, so the time is no longer counted.
        if (before >= OneHundredAndFiftyMinutes)
        {
            return;
        }

        save.UpdateTimeSpentInApp(seconds);
        // A mark is passed in one call only, so a player who passes it after day zero does not get
        // this milestone later.
        if (HasPassed(FifteenMinutes) && ServerTimeUtil.IsDayZero())
        {
            PostUniqueEvent("Played 15 mins day 0");
        }

        if (HasPassed(FortyMinutes) && ServerTimeUtil.IsDayZero())
        {
            PostUniqueEvent("40 mins on day 0");
        }

        if (HasPassed(OneHundredAndFiftyMinutes))
        {
            PostUniqueEvent("Played 150 minutes");
        }

        // True only in the call that crosses the mark. If the time goes from 890 to 910, then 890
        // < 900 <= 910 holds; the next call starts at 910 and it does not.
        bool HasPassed(int mark) => before < mark && mark <= save.TimeSpentInApp;
    }

    /// <summary>
    /// Scheme, host and port must all agree, so http and https on one host count as different
    /// servers. Text that is not an absolute address gives false.
    /// </summary>
    private static bool IsSameServer(string one, string other) =>
        Uri.TryCreate(one, UriKind.Absolute, out var first)
        && Uri.TryCreate(other, UriKind.Absolute, out var second)
        && first.GetLeftPart(UriPartial.Authority) == second.GetLeftPart(UriPartial.Authority);
}
