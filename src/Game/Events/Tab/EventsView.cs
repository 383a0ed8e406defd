/*
 * Fills the events tab from the happenings that the event keepers know. Enable sets the locked and
 * waiting states, calls Initialise if the happenings are ready, and subscribes to each keeper's
 * cache refresh; from then on a refresh clears and rebuilds the whole list, until Disable
 * unsubscribes. AddCards and AddUpcoming make the objects and record them in cards, by which the
 * next rebuild removes them. The flag initialised keeps OnViewLoaded from offering prizes before a
 * full pass has been made.
 */
using BrastelApi.Happenings;
using Game.Maps;

/// <summary>The tab of events: what is on, what is announced, and the last ranking of each kind.</summary>
public sealed class EventsView : View
{
    private readonly List<SceneObject> cards = [];
    private bool initialised;

    /// <summary>Shown until the game knows its events.</summary>
    public required SceneObject AvailabilityBanner { get; init; }

    public required LockedTabOverlay LockedOverlay { get; init; }

    public required SceneObject Content { get; init; }

    /// <summary>The cards of a section follow its title.</summary>
    public required SceneObject ActiveTitle { get; init; }

    public required SceneObject FinishedTitle { get; init; }

    public required SceneObject UpcomingTitle { get; init; }

    /// <summary>Holds the announced events, and is as high as they are.</summary>
    public required SceneObject UpcomingBackground { get; init; }

    private static LeaderboardMatchEventMethods Rankings => LeaderboardMatchEventMethods.Get();

    /// <summary>
    /// Locking applies just with the progression road, and one unlocked kind is enough to open the
    /// tab.
    /// </summary>
    private static bool IsLocked => GameData.Instance.UseProgressionRoad()
        && !EventKinds.Listed.Any(kind => EventController.IsUnlocked(kind.Type));

    /// <summary>The first of each type stays.</summary>
    public static List<HappeningData> RemoveDuplicateEventTypes(IEnumerable<HappeningData> happenings) =>
        [.. happenings.DistinctBy(happening => happening.Type)];

    public void Initialise()
    {
        AvailabilityBanner.Active = !GameData.Instance.DataImported && !IsLocked;
        if (!GameData.Instance.DataImported)
        {
            return;
        }

        // Each refresh runs through here, so without clearing, the same cards would pile up. It
        // also has to come before the child count below.
        ClearEventCards();
        var isAnyOn = false;
        foreach (var events in EventKinds.Keepers)
        {
            // The |= calls AddCards for every keeper; a short-circuiting || would leave out the
            // cards of later keepers once one had any.
            isAnyOn |= AddCards(events, ByStart(events.GetActiveHappenings()), completed: false);
            var upcoming = ByStart(events.GetAnnouncedHappenings());
            // The list is sorted by start, so the one kept for each ranking type is the next to
            // begin.
            AddUpcoming(events, events == Rankings ? RemoveDuplicateEventTypes(upcoming) : upcoming);
        }

        ActiveTitle.Active = isAnyOn;
        // Newest first makes the filter keep the latest of each type, and reversing then brings
        // the newest to the top. Type A ending on days 10 and 3 and B on day 8 leave A10, B8,
        // which are added as B8, A10.
        var finished = RemoveDuplicateEventTypes(Rankings.GetClaimedHappenings().OrderByDescending(happening => happening.EndTimeUtc));
        FinishedTitle.Active = AddCards(Rankings, Enumerable.Reverse(finished), completed: true);
        UpcomingTitle.Active = UpcomingBackground.Active = UpcomingBackground.Children.Count > 0;
        Log.Info("Event Page Event view init finished");
        Content.Active = !IsLocked;
        initialised = true;
    }

    public void Refresh()
    {
        Initialise();
        ShowLeaderboardCompletePopup();
    }

    public override void OnViewLoaded()
    {
        Log.Info($"Event view loaded, init complete: {initialised}");
        if (initialised)
        {
            ShowLeaderboardCompletePopup();
        }
        else
        {
            Log.Info("Event view not init yet");
        }
    }

    public void ShowLeaderboardCompletePopup()
    {
        // Keeps a prize from being offered while one is already shown. With no popup manager the
        // type is null, which matches neither kind, so the check passes.
        if (ConnectionManager.HasConnectionElsePopup()
            && PopupManager.Instance?.CurrentPopupType is not (PopupTypes.LeaderboardFinishedPopup or PopupTypes.LeaderboardRewardPopup))
        {
            Rankings.TryShowRewardPopupForRewardStateHappenings();
        }
    }

    public void ClearEventCards()
    {
        cards.ForEach(card => card.Destroy());
        cards.Clear();
    }

    protected override void Enable()
    {
        initialised = false;
        LockedOverlay.Init(EventController.GetEarliestEventUnlockLevel(), HomeTab.events);
        LockedOverlay.Object.Active = IsLocked;
        AvailabilityBanner.Active = !IsLocked;
        if (QuintleHappeningsMethods.Get() is { Initialised: true })
        {
            Initialise();
        }

        foreach (var events in EventKinds.Keepers)
        {
            events.OnHappeningsCacheRefreshed += Answer(events);
        }

        AnalyticsInterface.Instance.OnTabOpened("Events");
    }

    protected override void Disable()
    {
        foreach (var events in EventKinds.Keepers)
        {
            // Answer makes a new delegate here, yet it removes the one added in Enable, since
            // delegates with the same target and method are equal. A lambda capturing a variable
            // would not match.
            events.OnHappeningsCacheRefreshed -= Answer(events);
        }
    }

    private static IEnumerable<HappeningData> ByStart(IEnumerable<HappeningData> happenings) =>
        happenings.OrderBy(happening => happening.StartTimeUtc);

    /// <summary>A ranking that has ended also shows its prize.</summary>
    private Action Answer(EventMethodsBase refreshed) => refreshed == Rankings ? Refresh : Initialise;

    /// <summary>The last one ends up on top. False when there was none.</summary>
    private bool AddCards(EventMethodsBase events, IEnumerable<HappeningData> happenings, bool completed)
    {
        var (title, before) = (completed ? FinishedTitle : ActiveTitle, cards.Count);
        foreach (var happening in happenings)
        {
            var config = events.GetEventContent<EventConfigurationBase>(happening);
            // A happening without a known kind gets no card and doesn't count, so a section of
            // only such events keeps its title hidden.
            if (EventKinds.Of(config) is { } kind)
            {
                var card = Templates.Make($"{EventCardLook.Folder}{kind.Type}{(completed ? "Finished" : "")}", title.Parent)!;
                card.Place = title.Place + 1;
                card.Get<EventCard>()!.Initialise(
                    config!, happening, completed ? "EventPageComplete" : "EventPageActive", isInCarousel: false, completed);
                cards.Add(card);
            }
        }

        return cards.Count > before;
    }

    private void AddUpcoming(EventMethodsBase events, IEnumerable<HappeningData> happenings)
    {
        foreach (var happening in happenings)
        {
            var banner = Templates.Make(EventCardLook.Folder + "Upcoming", UpcomingBackground)!;
            banner.Place = 0;
            banner.Get<UpcomingEventBanner>()!.Initialise(happening, events.GetEventContent<EventConfigurationBase>(happening)!);
            cards.Add(banner);
        }
    }
}
