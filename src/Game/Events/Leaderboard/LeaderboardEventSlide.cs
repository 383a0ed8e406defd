/*
 * Runs the page of one ranking event, from showing its fee and places to starting a match.
 * Initialise has to come first, because it sets the happening and the configuration that nearly
 * everything else reads; InitialiseLeaderboard then fills the ranking and repeats this at each
 * refresh of the backend. The current fee is shared state: ShowFee sets it, and the cost
 * properties and the start button go by it. A click passes the checks of connection, time and
 * price, then an advert, and ends in PurchaseEventEntry.
 */
using Backend;
using BrastelApi.Happenings;
using Game.Analytics;
using Game.Events;
using Game.Tutorial;

/// <summary>The page of a ranking event: its time, its ranking and the button that plays a match of it.</summary>
public sealed class LeaderboardEventSlide : SlideBase, IShowsEvent
{
    private const string TicketsHint = TutorialTerms.HINT_LEADERBOARD_TICKETS;

    private HappeningData happening = null!;
    /// <summary>
    /// Null means that the entry is free. Until ShowFee has run it is null as well, so the cost
    /// properties tell nothing before that.
    /// </summary>
    private EntryPrice? fee;
    /// <summary>
    /// Stays set once a match has been started, so this page starts no second one.
    /// </summary>
    private bool hasClickedAndStarted;
    /// <summary>
    /// Lets the warning about the end stop only one click; the next goes on to the price.
    /// </summary>
    private bool hasSeenTimeoutWarning;

    public required Text Title { get; init; }

    public required Text Description { get; init; }

    public required Countdown Timer { get; init; }

    public required SceneObject NewBanner { get; init; }

    public required LeaderboardList Ranking { get; init; }

    /// <summary>Holds the start button.</summary>
    public required SceneObject Foot { get; init; }

    public required Button StartButton { get; init; }

    public required EntryFee Fee { get; init; }

    public HappeningData? Happening => happening;

    public LeaderboardEventConfiguration LeaderboardConfig { get; private set; } = null!;

    public bool UseEventTicketCost => fee?.Purse == Purse.Tickets;

    public bool UseEventGemCost => fee?.Purse == Purse.Gems;

    public bool EventHasCost => LeaderboardConfig.EventEntryCosts.Count > 0;

    /// <summary>
    /// A free entry counts as affordable.
    /// </summary>
    public bool CanAffordEventEntry => fee?.IsAffordable ?? true;

    public int EventTicketCost => UseEventTicketCost ? fee!.Amount : 0;

    public int EventGemCost => UseEventGemCost ? fee!.Amount : 0;

    EventConfigurationBase? IShowsEvent.EventConfig => LeaderboardConfig;

    private static LeaderboardMatchEventMethods Events => LeaderboardMatchEventMethods.Get();

    /// <summary>
    /// Asks for the player's state without writing a missing one to the server, since this only
    /// reads it.
    /// </summary>
    private int RoundsCompleted => Events.GetCreateLeaderboardEventUserState(happening, writeMissingToServer: false).RoundsCompleted;

    /// <summary>How far to scroll for the item to lie in the middle of the view, or as near to it as the ends allow.</summary>
    public static Vector2 GetSnapToPositionToBringChildIntoView(ScrollView view, SceneObject item)
    {
        // Lays out the content first, because the item's box is measured next and a row just added
        // may not have its place yet.
        view.Content.Get<Layout>()?.Apply();
        // The vertical distance is turned round, as scrolling counts the other way. With 100
        // scrolled and an item at -300 from the middle, the target is 400; if the range ends at
        // 350, it becomes 350.
        var away = view.Box.FromCanvas(item.Box.CanvasMiddle) - view.Box.FromCanvas(view.Box.CanvasMiddle);
        return Vector2.Clamp(view.Scrolled + away with { Y = -away.Y }, Vector2.Zero, view.Range);
    }

    /// <param name="complete">The event is over, and the page only shows how it ended.</param>
    public void Initialise(
        HappeningData happening, LeaderboardEventConfiguration config, string fromLocation, bool mayOfferVideo, bool complete)
    {
        (this.happening, LeaderboardConfig) = (happening, config);
        // The fields have to be set by now, as the description, the count of rounds and the fee
        // all read them.
        EventUtil.ShowName(Title, config);
        ShowDescription();
        NewBanner.Active = !complete && RoundsCompleted == 0;
        Ranking.Prepare(config, mayInvite: !complete);
        Timer.Object.Active = Foot.Active = !complete;
        if (UserStateUtil.Data.GetHandyHintData(TicketsHint, TutorialTerms.COUNTER_LEVEL) < 0)
        {
            // The guide may have been interrupted before he gave them.
            StarterGifts.GiveTickets();
            SetupEntryCost(mayOfferVideo && !complete);
        }
        else
        {
            SetupEntryCostTutorial();
        }

        // A page of an ended event gets no handlers, so neither its timer nor its button can act.
        if (!complete)
        {
            Timer.End = happening.EndTimeUtc;
            Timer.Ended += TimeIsUp;
            StartButton.Clicked += StartClicked;
        }

        AnalyticsInterface.Instance.OnEventSlideOpen(happening, config, fromLocation);
        // Comes after the hint's counter was read above, so the choice of fee rests on its state
        // before this visit.
        TutorialManager.Instance.UpdateHandyHint(TicketsHint, 1, false, true, UserStateUtil.Data);
    }

    /// <summary>Shows the ranking as it is known, and follows it from then on.</summary>
    public void InitialiseLeaderboard()
    {
        Log.Info("Init leaderboard");
        if (LeaderboardConfig.EventGameType == EventGameType.Leaderboard)
        {
            // The known ranking appears at once, and the refresh then brings the newer one. The
            // handler is added before the refresh is asked for, so that its result isn't missed.
            // Without a backend, the known ranking stays.
            ShowRanking();
            QvBackend.getInstance()?.OnRefresh += WhileAlive(ShowRanking);
            QvBackend.getInstance()?.Refresh();
        }
    }

    /// <summary>
    /// Works out the fee again from the present purse and the completed rounds, and never offers a
    /// video.
    /// </summary>
    public void RefreshEntry()
    {
        if (UserStateUtil.Data.CompletedGameTutorial)
        {
            SetupEntryCost(mayOfferVideo: false);
        }
        else
        {
            SetupEntryCostTutorial();
        }
    }

    protected override void Paused(bool paused)
    {
        // Coming back to the app closes an open popup, except after an advert, which itself takes
        // the player away for a while.
        if (!paused && !AdManager.Instance.JustWatchedAd && PopupManager.IsPopupOpen)
        {
            PopupManager.Instance!.DismissPopup();
        }
    }

    /// <summary>For a while after the end, late scores may still change the places.</summary>
    private void ShowDescription()
    {
        // ShowRanking calls this again at each refresh, so the words change once the places stand.
        var isCounting = HappeningsTimeUtil.IsInRewardPeriod(happening) && !HappeningsTimeUtil.DoPlacesStand(happening);
        EventUtil.ShowWords(Description, isCounting ? "ranking_prizes_coming" : LeaderboardConfig.EventDescription);
    }

    private void ShowRanking()
    {
        ShowDescription();
        if (Events.GetHappeningRoom(happening) is { } room)
        {
            Ranking.DisplayLeaderboard(Standings.Of(room));
        }
        else
        {
            Ranking.DisplayNoLeaderboard();
        }
    }

    private void SetupEntryCost(bool mayOfferVideo)
    {
        // The fee has to be set before the test below, which reads it through UseEventGemCost and
        // CanAffordEventEntry.
        ShowFee(EntryPrice.Of(LeaderboardConfig, RoundsCompleted));
        var adverts = AdManager.Instance;
        if (mayOfferVideo && UseEventGemCost && !CanAffordEventEntry
            && adverts.RewardedAdAvailable && adverts.CanWatchRewardedAdTypeBasedOnAppSettings(RewardedAdType.Leaderboard))
        {
            var video = adverts.LeaderboardRewardedVideoSettings;
            PopupManager.Instance?.ShowWatchAdPopup(RewardedAdType.Leaderboard, video.RewardCurrency, video.AmountOfRewardCurrency);
        }
    }

    /// <summary>The tip about tickets points at the fee.</summary>
    private void SetupEntryCostTutorial() => ShowFee(EntryPrice.InTickets(LeaderboardConfig));

    private void ShowFee(EntryPrice? shown)
    {
        fee = shown;
        Fee.Show(fee == null ? null : new EventEntryCost { Currency = fee.Purse.Currency, Amount = fee.Amount });
    }

    private void TimeIsUp()
    {
        Timer.Object.Active = Foot.Active = false;
        // The player is only led away when this page is the one in view. Otherwise it just loses
        // its timer and button, and the cache is refreshed in both cases.
        if (SlidesScript.getInstance().CurrentScreen == Object)
        {
            SlidesScript.getInstance().GoBack();
            PopupManager.Instance?.ShowGenericPopup(Texts.Get("event_over_body"));
        }

        Events.RefreshHappeningsCache();
    }

    private void StartClicked()
    {
        // The flag is tested first, so a further click after the start doesn't bring up the popup
        // about the connection.
        if (hasClickedAndStarted || !ConnectionManager.HasConnectionElsePopup())
        {
            return;
        }

        if (Timer.Left <= EventTimer.LastMinutes && !hasSeenTimeoutWarning)
        {
            hasSeenTimeoutWarning = true;
            PopupManager.Instance?.ShowGenericPopup(Texts.Get("event_finish_warning_body"));
        }
        else if (!CanAffordEventEntry)
        {
            PopupManager.Instance?.ShowShopPopup();
        }
        else
        {
            // The match starts from the callback, whatever value the advert hands back.
            BeforeMatch.Advertise(AdManager.Instance.GetInterstitialType(LeaderboardConfig, isInstant: false), _ => PurchaseEventEntry());
        }
    }

    /// <summary>The match doesn't wait for the payment.</summary>
    private void PurchaseEventEntry()
    {
        // Checked again, because the page may have gone or the purse may have changed while the
        // advert ran.
        if (!this.Alive() || !CanAffordEventEntry)
        {
            return;
        }

        // Set only after the checks, so an attempt that ends above leaves the button in working
        // order.
        hasClickedAndStarted = true;
        // A match of this event that was left open is resumed without a second payment.
        if (!MatchController.IsLeftOpen(happening))
        {
            fee?.Pay(happening, LeaderboardConfig);
        }

        var matches = MatchController.getInstance();
        // The event has to be set before the click is passed on, so that the start finds it.
        matches.SetEvent(LeaderboardConfig, happening);
        var isFromTab = HomeModel.getInstance().currentView == HomeTab.events;
        matches.EventClicked(isFromTab ? StartLocation.EventScreen : StartLocation.HomeScreen, StartState.Regular);
    }
}
