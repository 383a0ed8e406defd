/*
 * Fills the shop with what can be bought now. Start subscribes to the store and the campaigns and
 * then calls OnInitializeSuccess, which shows the sections once products and server time are
 * there. From there GetAllProducts sets up each kind of offer anew, so its steps must bear being
 * repeated. Every purchase passes through BoughtItem, which refills the shop before it raises
 * Bought.
 */
using BrastelApi;

/// <summary>The shop, as a tab or in a popup: it decides which offers stand in it, anew whenever their sources change.</summary>
public sealed class ShopContainer : SceneComponent
{
    /// <summary>Something was bought in the store, or an offer was taken.</summary>
    public event Action? Bought;

    /// <summary>
    /// Chooses the campaigns' location, the place named in purchases and which of the upsell and
    /// starter offers may appear.
    /// </summary>
    public required bool IsPopup { get; init; }

    public required SceneObject Sections { get; init; }

    public required UpsellBanner UpsellBanner { get; init; }

    public required SaleBanner StarterPackBanner { get; init; }

    public required SceneObject CampaignOfferHolder { get; init; }

    public required SceneObject Giftboxes { get; init; }

    public required SceneObject GemContainer { get; init; }

    /// <summary>Takes the row's place, which decides its picture.</summary>
    public required Func<int, ShopItemScript> MakeGemRow { get; init; }

    public required AdFreeBanner AdFreeBanner { get; init; }

    public required Text AdFreeWords { get; init; }

    public required SceneObject AvailabilityBanner { get; init; }

    /// <summary>Lets testers see the shop that is open as if it were not ready.</summary>
    public static bool DebugTool_AvailabilityBannerActive
    {
        get => InScene<ShopContainer>.Instance?.AvailabilityBanner.Active ?? false;
        set
        {
            if (InScene<ShopContainer>.Instance is { } shop)
            {
                shop.AvailabilityBanner.Active = value;
                // Kept in the world and not in this shop, so the wish outlasts a refill and holds
                // for the next shop as well.
                World.Current.Get<TestersWish>().ShowsBanner = value;
            }
        }
    }

    /// <summary>
    /// Called again at each change of the sources. A tester's wish overrides the banner only; the
    /// sections still follow whether the shop is ready.
    /// </summary>
    public void OnInitializeSuccess()
    {
        var isReady = PracticeStore.IsReady && ServerTimeUtil.ServerTimeReady;
        AvailabilityBanner.Active = World.Current.Get<TestersWish>().ShowsBanner ?? !isReady;
        Sections.Active = isReady;
        if (isReady)
        {
            GetAllProducts();
        }
    }

    /// <summary>
    /// The shop is refilled before Bought is raised, because the popup dismisses itself on that
    /// event.
    /// </summary>
    public void BoughtItem()
    {
        RewardManager.Instance.TriggerRewardUiUpdate();
        OnInitializeSuccess();
        Bought.Raise("[ShopContainer] bought");
    }

    protected override void Wake() => InScene<ShopContainer>.Instance = this;

    protected override void Start()
    {
        if (IsPopup)
        {
            // The tab's view has played it already.
            AudioManager.instance?.PlaySound("EnterShop");
        }

        AnalyticsInterface.Instance.OnTabOpened("Shop");
        PracticeStore.Instance.ProductsReady += WhileAlive(OnInitializeSuccess);
        PracticeStore.Instance.ProductPurchased += WhileAlive<ProductData>(_ => BoughtItem());
        CampaignsController.Instance.OnCampaignSettingsLoaded += WhileAlive(OnInitializeSuccess);
        OnInitializeSuccess();
    }

    private void GetAllProducts()
    {
        var (campaigns, mini) = (CampaignsController.Instance, GameModel.getInstance().MiniShopSettings);
        var offers = campaigns.GetActiveShopCampaigns(
            IsPopup ? CampaignConfig.CampaignShopLocation.MiniShop : CampaignConfig.CampaignShopLocation.MainShop);
        // Comes first, since the upsell offer moves one of these rows.
        var rows = SetupGemPacks();
        SetupUpsellOffer(IsPopup && mini.ShowUpsellOffer, rows);
        // The tab wants the starter pack by default, the popup only if its settings ask for it and
        // not for the upsell. In both, an active campaign can displace it when the collection says
        // so.
        SetupStarterProduct(
            (!IsPopup || mini is { ShowStarterPackOffer: true, ShowUpsellOffer: false })
            && !(offers.Count > 0 && campaigns.CampaignsCollection.OverrideShopStarterOffer));
        SetupShopCampaigns(offers.FirstOrDefault());
        Giftboxes.Active = ShopGiftboxController.GetShopItems() is { Enabled: true };
        SetupAdFreeProduct();
    }

    private List<ShopItemScript> SetupGemPacks()
    {
        // Without this, each refill would add the same packs again.
        GemContainer.DestroyChildren();
        // The spread runs the selection to its end here, so the rows exist, in the order of
        // GemPacks, before the upsell looks through them.
        return
        [
            .. PracticeStore.GemPacks.Select((product, place) =>
            {
                Log.Info($"[{GetType().Name}]: Found IAP Product: {PracticeStore.IdOf(product)}");
                var row = MakeGemRow(place);
                GemContainer.Add(row.Object);
                row.Setup(product, IsPopup ? "MiniShop" : "Shop");
                return row;
            }),
        ];
    }

    /// <summary>
    /// Needs the rows sorted by rising price, as TakeWhile stops at the first that isn't cheaper.
    /// With rows at 5, 10 and 20 and an upsell at 12, the row at 10 moves to the top. If none is
    /// cheaper, or the upsell has no product, the order stays.
    /// </summary>
    private void SetupUpsellOffer(bool isWanted, List<ShopItemScript> rows)
    {
        var name = GameModel.getInstance().MyUpsellOffer.CampaignName;
        // An offer of the right name that is sold out counts as missing, and the banner is hidden.
        var offer = Brastel.Instance!.Get<CommerceMethods>()!.CommerceData.GetOffers()
            .Find(known => known.CampaignName == name && known.AvailableItems > 0);
        UpsellBanner.Object.Active = isWanted && offer != null;
        if (UpsellBanner.Object.Active)
        {
            UpsellBanner.Init(
                offer!, MoneyManager.getInstance().GetProducts(), id => PracticeStore.EntryOf(PracticeStore.Find(id)));

            // The pack that comes nearest to its price stands right below it, to be compared.
            rows.TakeWhile(row => row.Price < UpsellBanner.IAPProduct?.Price).LastOrDefault()?.Object.Place = 0;
        }
    }

    private void SetupStarterProduct(bool isWanted)
    {
        StarterPackBanner.Object.Active = isWanted && PracticeStore.StarterPack != null;
        if (PracticeStore.StarterPack is { } pack)
        {
            // Runs for a pack that is on sale even when the banner is hidden. The replacement is
            // the ordinary pack with as many gems, and may be null.
            StarterPackBanner.Init(
                pack, PracticeStore.EntryOf(pack), PracticeStore.EntryOf(PracticeStore.StarterReplacement), inCarousel: false);
        }
    }

    private void SetupShopCampaigns(CampaignConfig? campaign)
    {
        CampaignOfferHolder.DestroyChildren();
        var variant = campaign?.GetWeightedRandomVariant();
        // A missing campaign, asset or component each ends in null, which leaves the holder hidden
        // and empty.
        var offer = campaign?.GetShopAsset(variant!)?.Make(CampaignOfferHolder).Get<CampaignOfferBase>();
        CampaignOfferHolder.Active = offer != null;
        if (offer == null)
        {
            return;
        }

        offer.InitializeWithAnalytics(campaign!, variant!, CampaignAnalyticsParameters.ShowReason.ShopOpened);
        offer.OfferActivated();
        // Joins the path of the store's purchases, so that the rewards, the offers and the popup
        // react alike.
        offer.OnCampaignPurchased += _ => BoughtItem();
        offer.Parts.Timer?.Ended += () =>
        {
            // Its count leaves out a part of a second. After that, what the offer had displaced comes back.
            CampaignOfferHolder.Active = false;
            After(1, OnInitializeSuccess);
        };
    }

    private void SetupAdFreeProduct()
    {
        // The pack is due when less than a day without adverts is left: with 20 hours to go the
        // banner shows, with three days it doesn't.
        var pack = PracticeStore.IsAdFreeDue ? PracticeStore.AdFreePack : null;
        AdFreeBanner.Object.Active = pack != null;
        if (pack != null)
        {
            AdFreeBanner.Init(PracticeStore.EntryOf(pack), inCarousel: false);
            // The cast drops a part of a day, so 7.5 days are announced as 7.
            AdFreeWords.Translate("shop_ad_free", (int)ShopProductConfig.Of(pack).AdFreeDays);
        }
    }

    private sealed class TestersWish
    {
        /// <summary>
        /// Null means that no tester has chosen, and the banner follows whether the shop is ready.
        /// </summary>
        public bool? ShowsBanner { get; set; }
    }
}
