/*
 * Waits for three things, the settings, the player's documents and the list of happenings, and
 * then sets up each kind of event with the happenings it handles. The callbacks hooked up in Start
 * only store what came and raise hasNews; Update does the work on a later step and then lets the
 * timed refresh look at the clock. The rooms arrive by a path of their own through Join, and the
 * kinds hear of them only when both sides are ready. The remaining methods are lookups across the
 * fixed list of kinds.
 */
using Backend;
using BrastelApi;
using BrastelApi.Happenings;

/// <summary>
/// Hands the service's happenings to the kinds of events, once the settings, the player's documents and the list are all
/// there, and again whenever one of them is new.
/// </summary>
public sealed class QuintleHappeningsMethods : BrastelMethods
{
    private readonly HappeningsEventTimedRefresh timedRefresh = new();
    /// <summary>
    /// Null until the first list has come; an empty list counts as arrived.
    /// </summary>
    private List<HappeningData>? listed;
    private bool settingsUpToDate;
    private bool userStateUpToDate;
    /// <summary>
    /// Several arrivals before the next Update lead to a single pass.
    /// </summary>
    private bool hasNews;

    /// <summary>All kinds of events have been brought up to date.</summary>
    public event Action? OnUpdated;

    public bool Initialised { get; private set; }

    /// <summary>The rooms are as the service has them, and not only as this machine remembers them.</summary>
    public bool KnowsRooms { get; private set; }

    /// <summary>In the order of their popups.</summary>
    private static EventMethodsBase[] EventMethods =>
    [
        CollectionEventMethods.Get(),
        GlobalLeaderboardEventMethods.Get(),
        LeaderboardMatchEventMethods.Get(),
        JourneysMatchEventMethods.Get(),
        MiniGameEventMethods.Get(),
    ];

    /// <summary>Null while there is no client of the service.</summary>
    public static QuintleHappeningsMethods? Get() => Brastel.Instance?.Get<QuintleHappeningsMethods>();

    public override void Start()
    {
        var client = Brastel.Instance!;
        client.Get<CommonMethods>()!.OnSettingsUpdated += _ => settingsUpToDate = hasNews = true;
        client.Get<QvUserStateModule>()!.UserstatesMergedAndValidated += () => userStateUpToDate = hasNews = true;
        client.Get<HappeningsMethods>()!.OnUpdated += HappeningsUpdated;
    }

    /// <summary>News are taken in here, when the tables and the service's clock have heard of them too.</summary>
    public override void Update()
    {
        if (hasNews)
        {
            // Cleared before the work, so that news arriving during the pass raises it again and
            // gets a pass of its own.
            hasNews = false;
            TryInitialiseGamesEvents();
        }

        timedRefresh.Step();
    }

    /// <summary>
    /// The two flags are never lowered again, so after the first full pass each single arrival is
    /// enough for another.
    /// </summary>
    public bool AreDependenciesReady() => settingsUpToDate && userStateUpToDate && listed != null;

    public void TryInitialiseGamesEvents()
    {
        // Nothing is lost by leaving: whatever is still missing raises hasNews when it arrives.
        if (!AreDependenciesReady())
        {
            return;
        }

        // Created for what its constructor does, as the object is not kept here. The locale is
        // passed as a function, so it is read when asked for and not fixed now.
        _ = new QvHappeningsBackend(Brastel.Instance!.Multiplayer, () => UserStateUtil.Data.Preferences.PlayerLocale);
        var currentIDs = listed!.Select(happening => happening.Id ?? "").ToHashSet();
        foreach (var kind in EventMethods)
        {
            Listeners.Raise(() => SetUp(kind, currentIDs), $"[{kind.GetType().Name}] new happenings");
        }

        // Must be set before RoomsRefreshed, which does nothing without it, and before the
        // listeners of OnUpdated run.
        Initialised = true;
        RoomsRefreshed();
        OnUpdated.Raise("[QuintleHappeningsMethods] new happenings");
    }

    /// <summary>
    /// Matches the exact type only, so asking for EventMethodsBase or another base class gives
    /// null.
    /// </summary>
    public T? GetEvent<T>() where T : EventMethodsBase => EventMethods.OfType<T>().SingleOrDefault(kind => kind.GetType() == typeof(T));

    /// <summary>
    /// Throws if two kinds list the same type id, so the ids must not overlap.
    /// </summary>
    public EventMethodsBase? GetEvent(string gameSpecificType) =>
        EventMethods.SingleOrDefault(kind => kind.EventTypeIds.Contains(gameSpecificType));

    /// <summary>
    /// If several kinds accept a happening, the first in popup order owns it.
    /// </summary>
    public EventMethodsBase? GetMethodsOwner(HappeningData? happening) =>
        EventMethods.FirstOrDefault(kind => kind.IsHappeningHandledByMethods(happening));

    public List<HappeningData> GetAllActiveHappenings() => GetAllActiveHappenings<EventMethodsBase>();

    public List<HappeningData> GetAllActiveHappenings<T>() where T : EventMethodsBase =>
        [.. EventMethods.OfType<T>().SelectMany(kind => kind.GetActiveHappenings())];

    public List<HappeningData> GetAllAnnouncedHappenings() => [.. EventMethods.SelectMany(kind => kind.GetAnnouncedHappenings())];

    /// <summary>
    /// Finds game events only, because other base types are dropped when the list comes in.
    /// </summary>
    public HappeningData? GetHappeningWIthID(string? id) => listed?.Find(happening => happening.Id == id);

    public void RefreshAllHappeningsCaches() => Array.ForEach(EventMethods, kind => kind.RefreshHappeningsCache());

    public void TriggerHomeScenePopups(bool refreshBefore)
    {
        foreach (var kind in EventMethods)
        {
            if (refreshBefore)
            {
                kind.RefreshHappeningsCache();
            }

            // Passes false because the cache, if wanted, has just been refreshed above.
            kind.TriggerHomeScenePopups(refreshBefore: false);
        }
    }

    internal static void Join(GameEvents game) => game.Started += () => QvBackend.getInstance()!.OnRefresh += () =>
    {
        Get()!.KnowsRooms = true;
        Get()!.RoomsRefreshed();
    };

    /// <summary>
    /// Called from both sides, so the later one gets through. If the rooms come first, that call
    /// does nothing and the one at the end of TryInitialiseGamesEvents tells the kinds.
    /// </summary>
    private void RoomsRefreshed()
    {
        if (Initialised && KnowsRooms)
        {
            Array.ForEach(EventMethods, kind => kind.RoomsRefreshed());
        }
    }

    private void HappeningsUpdated(List<HappeningData> happenings)
    {
        listed = happenings.FindAll(happening => happening.BaseType == HappeningBaseType.GameEvent);
        hasNews = true;
    }

    private void SetUp(EventMethodsBase kind, HashSet<string> currentIDs)
    {
        // Comes first, because the timed refresh below reads the kind's events to find the next
        // start or end. The ids used for deleting cover the whole list, not just this kind's
        // share.
        kind.TryInitialise(listed!.Where(kind.IsHappeningHandledByMethods));
        kind.DeleteExpiredData(currentIDs);
        timedRefresh.AddEventsForRefreshBehaviour(kind);
    }
}
