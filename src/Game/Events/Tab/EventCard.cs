using BrastelApi.Happenings;

/// <summary>An event in the tab or in the carousel. The whole card opens its page.</summary>
public class EventCard : BaseBanner
{
    private string location = "";
    private bool completed;

    public required Text Title { get; init; }

    /// <summary>Null, as are the two marks, on the card of a finished event.</summary>
    public EventTimer? Timer { get; init; }

    public SceneObject? NewBanner { get; init; }

    /// <summary>It takes the corner from <see cref="NewBanner"/>.</summary>
    public SceneObject? EndingSoonBanner { get; init; }

    public EventConfigurationBase? EventConfig { get; private set; }

    public HappeningData? Happening { get; private set; }

    private bool HasStarted => EventConfig is MapEventConfiguration map
        ? map.GetCurrentRoundNumber(Happening) > 0
        : LeaderboardMatchEventMethods.Get().GetCreateLeaderboardEventUserState(Happening!, false).JoinedDictionaryCode is { Length: > 0 };

    /// <param name="fromLocation">For analytics.</param>
    public virtual void Initialise(
        EventConfigurationBase eventConfig, HappeningData happeningData, string fromLocation, bool isInCarousel, bool isCompleted)
    {
        (EventConfig, Happening, location, completed) = (eventConfig, happeningData, fromLocation, isCompleted);
        Init(isInCarousel);
        AnalyticsName = eventConfig.EventName ?? "";
        EventUtil.ShowName(Title, eventConfig);
        Timer?.Countdown.End = happeningData.EndTimeUtc;
        ShowMarks();
    }

    /// <summary>The card goes on to stand for what is on now: the same happening with new rules, or the next of its kind.</summary>
    public void ReInit(EventConfigurationBase eventConfig, HappeningData happeningData) =>
        Initialise(eventConfig, happeningData, location, IsInCarousel, isCompleted: false);

    public override void OnClick() => EventPressed();

    public void EventPressed()
    {
        if (!ConnectionManager.HasConnectionElsePopup())
        {
            return;
        }

        if (completed && EventConfig is not MapEventConfiguration)
        {
            HomeScreen.getInstance()?.ShowEvent(Happening, EventConfig, location, fromHomeScreen: false, completedEvent: true);
            return;
        }

        Log.Info("Event clicked");
        MatchController.getInstance().SetEvent(EventConfig, Happening);
        EventController.getInstance().EventPanelClicked(Happening, EventConfig, location);
        SendClickAnalytics();
    }

    protected override void Wake()
    {
        Timer?.HurryChanged += ShowMarks;
        Timer?.Countdown.Ended += () =>
        {
            completed = true;
            QuintleHappeningsMethods.Get()?.GetMethodsOwner(Happening)?.RefreshHappeningsCache();
        };
    }

    private void ShowMarks()
    {
        var isEndingSoon = Timer is { IsEndingSoon: true };
        EndingSoonBanner?.Active = isEndingSoon;
        NewBanner?.Active = !completed && !isEndingSoon && !HasStarted;
    }
}
