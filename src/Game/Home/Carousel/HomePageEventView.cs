/*
 * Fills the carousel from the running events and the special offers. Wake subscribes to the
 * sources; once the home screen is ready, Init uncovers the row, passes on the scroll settings and
 * lets SetupEvents build, at once or after a scroll in progress. A build names each banner that
 * belongs through BannerSet.Keep, between BeginBuild and EndBuild, and what goes unnamed leaves
 * the row. A purchase or a decision about a lost streak removes its banner directly, without a
 * build.
 */
using Game.Home;

/// <summary>Decides which banners the home screen's carousel holds, anew whenever one of their sources has changed.</summary>
public sealed class HomePageEventView : SceneComponent
{
    private const string SaleTag = "salepackbanner";
    private const string AdFreeTag = "adfreebanner";
    private const string StreakLostTag = "dailychallengestreaklostbanner";

    private BannerSet banners = null!;
    /// <summary>
    /// OnAutoScrollFinish also comes after each scroll by the timer; without this flag every one of
    /// them would start a build.
    /// </summary>
    private bool awaitsScrollEnd;

    public required ScrollSnapNew Carousel { get; init; }

    public required SceneObject LoadingCover { get; init; }

    /// <summary>
    /// The settings go in before the build, because adding or removing banners lays out the row and
    /// starts its timer by them.
    /// </summary>
    public void Init()
    {
        var settings = GameModel.getInstance().CarouselAutoScroll;
        LoadingCover.Active = false;
        Carousel.SetRemoteAutoScrollSettings(
            settings.InitialScroll, settings.AutoScroll, settings.ScrollFrequencyTime, settings.ScrollStartDelayTime);
        // A change to the row stops its animation and lays it out anew, so a build in the middle
        // of a scroll would make it jump.
        awaitsScrollEnd = Carousel.IsAutoScrollInProgress;
        if (!awaitsScrollEnd)
        {
            SetupEvents();
        }
    }

    public void SetupEvents()
    {
        awaitsScrollEnd = false;
        banners.BeginBuild();
        foreach (var events in EventKinds.Keepers)
        {
            AddEventBannersToCarousel(events);
        }

        if (UserStateUtil.Data.CompletedGameTutorial)
        {
            SetupSpecialProducts();
        }

        banners.EndBuild();
    }

    /// <summary>
    /// The banner returns with the next build if its conditions still hold by then.
    /// </summary>
    public void RemoveSpecificBanner(string tag) => banners.Remove(tag);

    protected override void Wake()
    {
        // Made here and not in a field initialiser, since Carousel is only set after those have
        // run.
        banners = new BannerSet(Carousel);
        Carousel.OnAutoScrollFinish += () =>
        {
            if (awaitsScrollEnd)
            {
                SetupEvents();
            }
        };
        DailyChallengeController.GetInstance().DailyChallengeStreakRecoveryDecisionMade += WhileAlive(() => banners.Remove(StreakLostTag));
        PracticeStore.Instance.ProductPurchased += WhileAlive<BrastelApi.ProductData>(_ => RemoveWhatIsBought());
        if (HomeScreen.getInstance() is { } home)
        {
            home.OnEssentialServicesReady += WhileAlive(Init);
            foreach (var events in EventKinds.Keepers)
            {
                events.OnHappeningsCacheRefreshed += WhileAlive(InitWhenReady);
            }

            // The sources may have been ready before the handlers were attached, and then no event
            // would announce them.
            InitWhenReady();
        }
    }

    private void InitWhenReady()
    {
        if (HomeScreen.getInstance()?.OKToShowCarousel() == true)
        {
            Init();
        }
    }

    private void AddEventBannersToCarousel(EventMethodsBase methods)
    {
        // The order decides between happenings that share a tag. If one began at 9 and another at
        // 10, the first makes the card and the second goes through ReInit on it, so the later
        // start has the last word.
        foreach (var happening in methods.GetActiveHappenings().OrderBy(happening => happening.StartTimeUtc))
        {
            if (methods.GetEventContent<EventConfigurationBase>(happening) is { ShowOnHomeScreen: true } rules
                && Templates.Has(BannerLook.Folder + EventUtil.GetEventType(rules)))
            {
                banners.Keep<EventCard>(
                    rules.SortOrderTag,
                    $"{EventUtil.GetEventType(rules)}",
                    made: card => card.Initialise(rules, happening, "HomePage", isInCarousel: true, isCompleted: false),
                    again: card => card.ReInit(rules, happening));
            }
        }
    }

    /// <summary>
    /// The order of these calls doesn't set that of the row, which follows CarouselSortOrderList.
    /// Keep ignores a tag missing there or one whose level the player hasn't reached.
    /// </summary>
    private void SetupSpecialProducts()
    {
        SetupStarterPack();
        SetupAdFree();
        banners.Keep<BaseBanner>("invitefriendbanner", "InviteFriends");
        SpawnCrossPromo(CrossPromoManager.PLACEMENT_ID_BIRTHDAY, "KOVTenYear");
        SpawnCrossPromo(CrossPromoManager.PLACEMENT_ID_DUZE, "DUZECrossPromo");
        var suggestions = JustForYouController.GetInstance().JustForYouItems;
        foreach (var item in suggestions.Where(item => item.LoadState == JustForYouItem.LoadStatus.Valid))
        {
            // Show serves new and known banners alike, so that a known one takes over the present
            // item in each build.
            banners.Keep<JFYBanner>(item.ItemID, "JFY", Show, Show);

            void Show(JFYBanner banner) => banner.Init(item, inCarousel: true);
        }

        banners.Keep<UrlBanner>("fbcommunitybanner", "CommunityBanner");
        banners.Keep<UrlBanner>("fbcommunitybannerga", "CommunityBannerGA");
        banners.Keep<UrlBanner>("fbpagebanner", "FacebookPageBanner");
        if (UserStateUtil.Data.DailyChallengeOldStreak is > 0 and var lost)
        {
            banners.Keep<DailyChallengeStreakLostBanner>(StreakLostTag, "StreakLost", banner => banner.Init(lost, inCarousel: true));
        }

        banners.Keep<DUZEPledgeBanner>("eco_pledge", "DUZEPledgePlaceholder");
        banners.Keep<QuickStartBanner>("quickstart", "QuickStartBanner");
    }

    private void SpawnCrossPromo(string placementId, string resource)
    {
        if (CrossPromoManager.GetInstance().IsReady(placementId))
        {
            banners.Keep<CrossPromoBanner>(placementId, resource, banner => banner.ShowNextGame(), banner => banner.ShowNextGame());
        }
    }

    private void SetupStarterPack()
    {
        if (PracticeStore.StarterPack is { } pack && PracticeStore.StarterReplacement is { } usual)
        {
            banners.Keep<SaleBanner>(
                SaleTag, "Sale", banner => banner.Init(pack, PracticeStore.EntryOf(pack), PracticeStore.EntryOf(usual), inCarousel: true));
        }
    }

    /// <summary>
    /// The renewal popup is offered only when the banner is made, so later builds that find it
    /// there don't ask again. Once ad-free is no longer due, a purchase flag still set is cleared
    /// and saved.
    /// </summary>
    private void SetupAdFree()
    {
        var data = UserStateUtil.Data;
        if (PracticeStore.IsAdFreeDue && PracticeStore.AdFreePack is { } pack)
        {
            banners.Keep<AdFreeBanner>(AdFreeTag, "AdFree", banner =>
            {
                banner.Init(PracticeStore.EntryOf(pack), inCarousel: true);
                if (RenewAdFreePopup.IsDue && PopupManager.Instance?.HasPopupTypeActive(PopupTypes.AdFreeRenewal) == false)
                {
                    PopupManager.Instance.ShowRenewAdFreePopup();
                }
            });
        }
        else if (!PracticeStore.IsAdFreeDue && data.PurchasedAdFree)
        {
            data.PurchasedAdFree = false;
            UserStateUtil.WriteDataToDisk(data);
        }
    }

    /// <summary>
    /// Tags that aren't shown are skipped by Remove, so this may run after any purchase.
    /// </summary>
    private void RemoveWhatIsBought()
    {
        if (UserStateUtil.Data.PurchasedStarterPack)
        {
            banners.Remove(SaleTag);
        }

        if (!PracticeStore.IsAdFreeDue)
        {
            banners.Remove(AdFreeTag);
        }
    }
}
