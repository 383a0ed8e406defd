/*
 * Shows the popups of leaderboards, mini games, campaigns and the collection event on demand.
 * Those that describe a running event pass it through Show, which does nothing when there is no
 * such event. The others call the popup manager or the campaigns controller under Watch without
 * that check.
 */
using BrastelApi.Happenings;

namespace Game.Testers;

[Page(PageAttribute.PopupTest)]
internal sealed class EventPopupOptions : OptionGroup
{
    /// <summary>
    /// Asked for on each read, so an event that starts or ends while the panel is open is noticed.
    /// </summary>
    private static HappeningData? Ranking => GlobalLeaderboardEventMethods.Get().GetActiveHappening();

    private static HappeningData? Collection => CollectionEventMethods.Get().GetActiveHappening();

    [Category("Global Leaderboards")]
    public void ShowGlobalLeaderboardIntroPopup() => Show(Ranking, happening => Popups?.ShowGlobalLeaderboardIntroPopup(happening));

    public void ShowGlobalLeaderboardEndedPopup() => Show(Ranking, happening => Popups?.ShowGlobalLeaderboardEndedPopup(happening));

    [Category("Leaderboards")]
    public void ShowHighscoreLeaderboardFinished() => ShowFinished(QVEventType.Highscore);

    public void ShowTotaliserLeaderboardFinished() => ShowFinished(QVEventType.Totaliser);

    [Category("Mini games")]
    public void ShowMiniGamesIntroPopup() =>
        Show(MiniGameEventMethods.Get().GetActiveHappening(), happening => Popups?.ShowMiniGamesIntroPopup(happening));

    public void ShowMiniGamesOutOfTicketsOffer() => Watch(() => Popups?.ShowMiniGamesOutOfTicketsPopup());

    [Category("Campaigns")]
    public void ShowCampaignOffersHomeAppStart() => ShowOffers(freshStart: true);

    public void ShowCampaignOffersHome() => ShowOffers(freshStart: false);

    [Category("Collection Event")]
    public void ShowCollectionIntroPopup() => Show(Collection, happening => Popups?.ShowCollectionIntroPopup(happening));

    public void ShowCollectionCompletedPopup() => Show(Collection, happening => Popups?.ShowCollectionCompletedPopup(happening));

    public void ShowCollectionEndedPopup() => Show(Collection, happening => Popups?.ShowCollectionEndedPopup(happening));

    public void ShowCollectionLeaderboardUnlockedPopup() => Watch(() => Popups?.ShowCollectionLeaderboardUnlockedPopup());

    /// <summary>
    /// The null check lets the callbacks take a happening that is not null. If only the popup
    /// manager is missing, no popup appears but the panel still hides.
    /// </summary>
    private static void Show(HappeningData? happening, Action<HappeningData> show)
    {
        if (happening != null)
        {
            Watch(() => show(happening));
        }
    }

    private static void ShowFinished(QVEventType type)
    {
        var events = LeaderboardMatchEventMethods.Get();
        // The room and the content are fetched inside the callback, so they are asked for only
        // when an event of this type is active. The null-forgiving mark silences the compiler and
        // checks nothing at run time.
        Show(events.GetActiveEventByEventType(type), happening => Popups?.ShowLeaderboardFinishedPopup(
            happening, events.GetHappeningRoom(happening), events.GetEventContent<LeaderboardEventConfiguration>(happening)!));
    }

    /// <summary>
    /// Sets FreshStart on the shared GameModel before the due campaigns are collected, and leaves
    /// it at that value afterwards. The list is complete before Watch displays it and hides the
    /// panel.
    /// </summary>
    private static void ShowOffers(bool freshStart)
    {
        GameModel.getInstance().FreshStart = freshStart;
        var campaigns = CampaignsController.Instance;
        var due = campaigns.GetCampaignPopupsToShow(CampaignConfig.CampaignPopupLocation.Home, campaigns.VisibleToastCampaigns);
        Watch(() => campaigns.DisplayPopupsForCampaigns(due));
    }
}
