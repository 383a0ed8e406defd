using System.Diagnostics.CodeAnalysis;
using Backend;
using BrastelApi.Happenings;

/// <summary>
/// One kind of timed event. It sorts its happenings into announced, active, waiting with a reward and claimed; those
/// lists are as new as the last <see cref="RefreshHappeningsCache"/>.
/// </summary>
public abstract class EventMethodsBase
{
    private readonly HappeningDocuments documents;
    private List<HappeningData> happenings = [];
    private List<HappeningData> available = [];
    private List<HappeningData> announced = [];
    private List<HappeningData> active = [];
    private List<HappeningData> rewardState = [];
    private List<HappeningData> claimed = [];

    /// <param name="contentType">The record that its content documents are read into.</param>
    /// <param name="eventTypeIds">The types of happening, as the service calls them.</param>
    protected EventMethodsBase(Type contentType, params string[] eventTypeIds)
    {
        documents = new HappeningDocuments(GetType().Name, contentType);
        EventTypeIds = eventTypeIds;
    }

    public event Action? OnHappeningsCacheRefreshed;

    public IReadOnlyList<string> EventTypeIds { get; }

    /// <summary>For kinds whose players compete for places in a room.</summary>
    internal virtual EventRanking? Ranking => null;

    protected static QvPrivateUserStateData Data => UserStateUtil.Data;

    public IReadOnlyList<HappeningData> GetAllEvents() => happenings;

    /// <summary>Those that this player may see.</summary>
    public IReadOnlyList<HappeningData> GetAvailableHappenings() => available;

    public IReadOnlyList<HappeningData> GetAnnouncedHappenings() => announced;

    public IReadOnlyList<HappeningData> GetActiveHappenings() => active;

    public IReadOnlyList<HappeningData> GetRewardStateHappenings() => rewardState;

    public IReadOnlyList<HappeningData> GetClaimedHappenings() => claimed;

    public HappeningData? GetActiveHappening() => active.FirstOrDefault();

    public bool HasActiveHappening() => active.Count > 0;

    public bool HasActiveHappening([NotNullWhen(true)] out HappeningData? happening) => (happening = GetActiveHappening()) != null;

    /// <summary>The first one that is over and whose rewards still wait for the player.</summary>
    public bool HasRewardHappening([NotNullWhen(true)] out HappeningData? happening) => (happening = rewardState.FirstOrDefault()) != null;

    public bool IsHappeningHandledByMethods([NotNullWhen(true)] HappeningData? happening) => EventTypeIds.Contains(happening?.Type);

    /// <summary>Takes over the service's happenings of this kind.</summary>
    public void TryInitialise(IEnumerable<HappeningData> listed)
    {
        happenings = documents.Read(listed);
        LegacySetup();
        RefreshHappeningsCache();
        Initialise();
    }

    /// <summary>Forgets the player's progress in happenings that the service no longer lists.</summary>
    public virtual void DeleteExpiredData(IReadOnlyCollection<string> currentIDs)
    {
    }

    /// <summary>Sorts the happenings anew. A list that was handed out before stays as it was, so it can be walked meanwhile.</summary>
    public void RefreshHappeningsCache()
    {
        available = happenings.FindAll(AvailableForPlayer);
        announced = available.FindAll(HappeningsTimeUtil.IsInAnnouncePeriod);
        active = available.FindAll(happening => HappeningsTimeUtil.IsInRunningPeriod(happening) && ActiveRequirementsMet(happening));
        var over = available.FindAll(HappeningsTimeUtil.IsInRewardPeriod);
        rewardState = over.FindAll(RewardStateRequirementsMet);
        claimed = over.FindAll(ClaimedRequirementsMet);
        Log.Info($"[{GetType().Name}]: Happenings Cache Refreshed\nAnnounced:\n{List(announced)}\nActive:\n{List(active)}"
            + $"\nReward:\n{List(rewardState, "\n ")}\nClaimed:\n{List(claimed, "\n ")}\n");
        Listeners.Raise(OnCacheRefreshed, $"[{GetType().Name}] after a refresh");
        OnHappeningsCacheRefreshed.Raise($"[{GetType().Name}] refreshed happenings");

        static string List(List<HappeningData> list, string between = "\n") =>
            string.Join(between, list.Select(one => $"{one.Type} Start: {one.StartTimeUtc:u} End: {one.EndTimeUtc:u}"));
    }

    public bool AvailableForPlayer(HappeningData happening) =>
        Data.CurrentLevel >= GetMinimumLevel(happening)
        && (!Version.TryParse(App.Current.Version, out var version)
            || (version >= GetMinimumVersion(happening) && version <= GetMaximumVersion(happening)));

    public int GetMinimumLevel(HappeningData happening) => documents.CustomDataOf(happening) switch
    {
        null => -1,
        { RoadUnlockKey: { Length: > 0 } key } customData => GameData.Instance.UnlockLevelOf(key, customData.MinimumLevel),
        var customData => customData.MinimumLevel,
    };

    public Version GetMinimumVersion(HappeningData happening) =>
        documents.CustomDataOf(happening)?.MinimumVersionParsed ?? HappeningCustomData.Earliest;

    public Version GetMaximumVersion(HappeningData happening) =>
        documents.CustomDataOf(happening)?.MaximumVersionParsed ?? HappeningCustomData.Latest;

    public HappeningCustomData? GetHappeningCustomData(HappeningData? happening) =>
        happening == null ? null : documents.CustomDataOf(happening) ?? Missing<HappeningCustomData>(happening, Log.Error);

    /// <summary>The happening's rules and rewards, as this kind's record or one of its bases. Every listed happening has them.</summary>
    public T? GetEventContent<T>(HappeningData? happening) where T : class =>
        happening == null ? null : (documents.ContentOf(happening) ?? Missing<object>(happening, Log.Warning)) as T;

    public T? GetActiveEventContent<T>() where T : class => GetEventContent<T>(GetActiveHappening());

    public virtual HappeningRoomData GetHappeningRoomData(HappeningData happening) => new(happening, "");

    /// <summary>The ranking in which the player takes part, if any.</summary>
    public QvHappeningsRoom? GetHappeningRoom(HappeningData? happening) =>
        happening == null ? null : HappeningRoomMethods.GetHappeningRoom(GetHappeningRoomData(happening));

    public virtual (string Title, string Body) GetTranslatedNotificationTexts(
        HappeningData happening, HappeningsNotifications.Notification notification) =>
        (Texts.Get(notification.TitleKey), Texts.Get(notification.BodyKey));

    public virtual bool CanDisplayPopups() =>
        QuintleHappeningsMethods.Get() is { Initialised: true }
            && ConnectionManager.HasConnection
            && !EventAnnouncements.Current.IsWithheld;

    /// <summary>The home screen is ready for this kind's popups and toasts.</summary>
    public virtual void TriggerHomeScenePopups(bool refreshBefore)
    {
        if (refreshBefore)
        {
            RefreshHappeningsCache();
        }
    }

    /// <summary>One has ended: its result, and the one that follows, are told once the home screen is free.</summary>
    public void TellOfEnd() => HomeScreen.getInstance()?.WhenFree(() => TriggerHomeScenePopups(refreshBefore: true));

    /// <summary>The service has told anew which rooms the player is in.</summary>
    internal virtual void RoomsRefreshed()
    {
    }

    /// <summary>Nothing but the home screen is in front of the player.</summary>
    protected static bool IsHomeInView() => Stage.Current.Scenes.Active == SceneNames.Home && SlidesScript.getInstance().isEmpty;

    /// <summary>The path of a template that a content document names, if the game has it. The disk is never asked.</summary>
    protected string? FindTemplate(string folder, string? relativePath)
    {
        if (string.IsNullOrWhiteSpace(relativePath))
        {
            Log.Warning($"[{GetType().Name}]: Relative Path to popup resource is empty.");
            return null;
        }

        var path = folder + Path.ChangeExtension(relativePath, null);
        if (Templates.Has(path))
        {
            return path;
        }

        Log.Error($"[{GetType().Name}]: Failed to load resource prefab at path {path}");
        return null;
    }

    /// <summary>Before the first refresh of a new list.</summary>
    protected virtual void LegacySetup()
    {
    }

    /// <summary>After the first refresh of a new list.</summary>
    protected virtual void Initialise()
    {
    }

    protected virtual void OnCacheRefreshed() => QuintleHappeningsNotifications.ScheduleLocalNotifications(this);

    /// <summary>Whether a running happening still has something for the player.</summary>
    protected virtual bool ActiveRequirementsMet(HappeningData happening) => true;

    /// <summary>Whether one that is over owes the player something.</summary>
    protected virtual bool RewardStateRequirementsMet(HappeningData happening) => false;

    protected virtual bool ClaimedRequirementsMet(HappeningData happening) => false;

    private T? Missing<T>(HappeningData happening, Action<string> log) where T : class
    {
        log($"[{GetType().Name}]: Unable to find custom data for happening'{happening.HappeningId}'");
        return null;
    }
}
