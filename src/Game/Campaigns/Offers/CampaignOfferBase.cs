/*
 * Runs a campaign offer from its display to its purchase and closing, whether it stands alone or
 * is a row that another offer made with MakeRow. Initialize binds campaign and variant, dresses
 * the parts and picks up an order already under way, while Added wires buttons, timer and order
 * changes. A click on accept goes through StartPurchaseFlow to the payment that fits the
 * campaign's type, and the outcome ends in Finish, which records it, raises OnCampaignPurchased
 * and closes the popup or the row's parent. Offers share one analytics report, held by
 * CampaignsController, which Destroyed sends.
 */
using BrastelApi;
using static CampaignAnalyticsParameters;
using static CampaignConfig;

/// <summary>A campaign's offer, as a popup, as a row of another one, or in the shop.</summary>
public class CampaignOfferBase : CollapsablePopupBase
{
    /// <summary>
    /// Null when the offer stands by itself. For a row, its closing state blocks clicks, and a
    /// purchase dismisses it in the row's place.
    /// </summary>
    private CampaignOfferBase? parentOffer;
    /// <summary>
    /// True from an accepted click until Finish. It blocks a second click, and makes Follow leave a
    /// delivered order to the callback of the running purchase.
    /// </summary>
    private bool isBuying;

    public event Action<CampaignOfferBase>? OnCampaignPurchased;

    public required OfferParts Parts { get; init; }

    /// <summary>The row is narrow, and shares a line with others of its kind.</summary>
    public bool CollapseToSingleRow { get; init; }

    /// <summary>
    /// With false the offer stays where it is after a purchase, as the one in the shop does.
    /// </summary>
    public bool AutoDismissPopupOnPurchase { get; init; } = true;

    public CampaignConfig Campaign { get; private set; } = new();

    public CampaignVariant CampaignVariant { get; private set; } = new();

    protected ProductData? ProductData { get; private set; }

    private static CampaignAnalytics? Report => CampaignsController.Instance.CurrentCampaignAnalytics;

    public virtual void InitializeWithAnalytics(CampaignConfig campaign, CampaignVariant variant, ShowReason showReason)
    {
        Initialize(campaign, variant);
        // Rows are bound through Initialize alone, so the report stays that of the popup that
        // holds them.
        CampaignsController.Instance.CurrentCampaignAnalytics =
            new()
            {
                Campaign = campaign,
                Variant = variant,
                SubCampaigns = campaign.GetActiveSubCampaigns(),
                ShowReason = showReason,
            };
    }

    /// <param name="parent">The popup that holds this row.</param>
    public void Initialize(CampaignConfig campaign, CampaignVariant variant, CampaignOfferBase? parent = null)
    {
        (Campaign, CampaignVariant, parentOffer) = (campaign, variant, parent);
        ProductData = campaign.GetProductDataFromVariant(variant);
        SetupTexts();
        SetupCustomRewards();
        // A campaign of type CampaignParent is bought through its rows, so it gets no button of
        // its own.
        Parts.Accept?.Object.Active = campaign is
        {
            PopupType: CampaignPopupType.ProductOffer,
            Type: not (CampaignPurchaseType.CampaignParent or CampaignPurchaseType.None),
        };
        if (Purchases.Instance.Current is { } order)
        {
            // A change raised before this offer existed was not heard, so the present state of the
            // order is applied at once.
            Follow(order);
        }
    }

    public override void PopupActivated()
    {
        Campaign.PopupShown();
        OfferActivated();
    }

    public void OfferActivated()
    {
        var end = Campaign.GetNextEndDateTime();
        // DateTime.MaxValue means that the campaign has no end, and the timer is hidden.
        Parts.Timer?.Object.Active = end != DateTime.MaxValue;
        Parts.Timer?.End = end;
    }

    /// <summary>
    /// Sealed, so that a subclass changes dismissal in the overload below and both ways of calling
    /// it follow.
    /// </summary>
    public sealed override void DismissPopup() => DismissPopup(skipAnimation: false);

    public virtual void DismissPopup(bool skipAnimation)
    {
        if (Campaign.FlowType == CampaignFlowType.Sticky)
        {
            CollapseToToastAndDismiss(Campaign.Id, skipAnimation);
        }
        else
        {
            base.DismissPopup();
        }
    }

    public override void CollapseToToastAndDismiss(string targetToastId, bool skipAnimation = false)
    {
        var toast = ToastsContainer.Instance?.GetToastWithID<CampaignToastController>(targetToastId);
        var goesOn = CampaignsController.Instance.IsOnOffer(Campaign);
        // Without a toast, or with a campaign that has run out, there is nothing to collapse into,
        // so the animation is skipped. The toast of a campaign that has run out is played away
        // instead.
        base.CollapseToToastAndDismiss(targetToastId, skipAnimation || !goesOn || toast == null);
        if (!goesOn)
        {
            toast?.PlayDisappearAnimation();
        }
    }

    protected override void Added()
    {
        Parts.Accept?.Clicked += StartPurchaseFlow;
        Parts.Reject?.Clicked += () => CloseClicked(forceClose: false);
        Parts.Timer?.Ended += () => DismissPopup(skipAnimation: true);
        Purchases.Instance.Changed += WhileAlive<Order>(Follow);
    }

    protected override void Destroyed()
    {
        if (Report != null)
        {
            AnalyticsInterface.Instance.OnLogCampaignAnalytics(Report);
        }
    }

    /// <summary>
    /// The inherited close is reported as ForceClose, the reject button as No.
    /// </summary>
    protected override void CloseClicked() => CloseClicked(forceClose: true);

    protected virtual void SetupTexts()
    {
        Show(Parts.Title, CampaignVariant.TitleKey);
        Show(Parts.Subtitle, CampaignVariant.SubtitleKey);
        Show(Parts.Description, CampaignVariant.DescriptionKey);
        // An empty term keeps the words that the look gave the button, whereas the three texts
        // above are hidden by an empty term.
        if (CampaignVariant.RejectButtonKey != "")
        {
            Parts.Reject?.Text.Key = CampaignVariant.RejectButtonKey;
        }

        if (Parts.Accept is { } button)
        {
            Dress(button);
        }

        static void Show(Text? text, string term)
        {
            text?.Key = term == "" ? null : term;
            text?.Object.Active = term != "";
        }
    }

    /// <summary>What the variant's product puts into a wallet is shown first.</summary>
    protected virtual void SetupCustomRewards()
    {
        // Only a store purchase with a known product can have a deposit. A deposit of 500 and two
        // custom rewards give three things to arrange; an amount of 0 leaves the two.
        var deposit = Campaign.Type == CampaignPurchaseType.IAP && ProductData != null
            ? MoneyManager.GetEventRewardForProductData(ProductData)
            : null;
        if (Parts is { RewardsContainer: { } container, ArrangeRewards: { } arrange })
        {
            // The goods are added to the container and nothing is cleared, so a second Initialize
            // on the same offer would show them twice.
            container.Add(arrange(deposit is { Amount: > 0 } ? [deposit, .. Campaign.CustomRewards] : Campaign.CustomRewards));
        }
    }

    protected virtual void FinishedPurchaseFlowForRewardedVideo(bool watchedToEnd)
    {
        Log.Info($"[CampaignOfferBase] FinishedPurchaseFlowForRewardedVideo watchedToEnd: {watchedToEnd}");
        // A video that was broken off closes the popup too; only the purchase depends on
        // watchedToEnd.
        Finish(watchedToEnd, closes: true);
    }

    /// <summary>Makes the row of a campaign inside this popup; null when the game has no such row.</summary>
    protected T? MakeRow<T>(CampaignConfig campaign, SceneObject container) where T : CampaignOfferBase
    {
        var made = campaign.GetSubCampaignAsset()?.Make(container);
        if (made?.Get<T>() is not { } row)
        {
            Log.Error($"[{GetType().Name}]: There is no row '{campaign.SubCampaignPrefabResource}' for {campaign.Id}");
            // The asset can be there and yet carry no T. What was made is then destroyed, so that
            // no dead row stays in the container.
            made?.Destroy();
            return null;
        }

        // The row draws a weighted variant of its own instead of taking the popup's.
        row.Initialize(campaign, campaign.GetWeightedRandomVariant(), this);
        return row;
    }

    private void Dress(Button button)
    {
        var term = CampaignVariant.AcceptButtonKey;
        switch (Campaign.Type)
        {
            case CampaignPurchaseType.IAP:
                // ERROR appears when the store has no entry, or no price text, for the product.
                button.Label = PracticeStore.EntryOf(ProductData)?.PriceText ?? "ERROR";
                break;
            case CampaignPurchaseType.GameCurrency:
                new GameCurrencyButton { Button = button }
                    .Initialise(CampaignVariant.GameCurrency, CampaignVariant.GameCurrencyAmount);
                break;
            case CampaignPurchaseType.RewardedVideo:
                button.ForVideo();
                button.Text.Key = term == "" ? "offer_watch" : term;
                break;
            case CampaignPurchaseType.Free:
                (button.Kind, button.Text.Key) = (ButtonKind.Gold, term == "" ? "offer_free" : term);
                break;
        }
    }

    private void StartPurchaseFlow()
    {
        // For a row it is the parent that closes after a purchase, so the parent's state is the
        // one to check.
        if (isBuying || (parentOffer ?? this).IsClosing)
        {
            return;
        }

        isBuying = true;
        switch (Campaign.Type)
        {
            case CampaignPurchaseType.IAP:
                // A failed store purchase leaves the offer open for another try.
                Campaign.PurchaseCampaignVariantInStore(
                    CampaignVariant, WhileAlive<bool>(isBought => Finish(isBought, closes: isBought)));
                break;
            case CampaignPurchaseType.GameCurrency:
                Campaign.PurchaseCampaignVariantGameCurrency(
                    CampaignVariant, WhileAlive<bool>(FinishedPurchaseFlowForGameCurrency));
                break;
            case CampaignPurchaseType.RewardedVideo:
                // Written at the click, so a video that is broken off still counts as accepted.
                // The other ways of payment write it in SetPurchasedAnalytics, once bought.
                Report?.PopupInput = PopupInput.Yes;
                Campaign.PurchaseCampaignVariantRewardedVideo(
                    CampaignVariant, WhileAlive<bool>(FinishedPurchaseFlowForRewardedVideo));
                break;
            default:
                // The result is there at once, without a callback, so the flow ends within the
                // click.
                Finish(Campaign.PurchaseCampaignVariantFree(CampaignVariant), closes: true);
                break;
        }
    }

    /// <summary>An order may be delivered long after the player was told to wait, or come from an earlier run.</summary>
    private void Follow(Order order)
    {
        if (!CampaignGoods.IsFor(Campaign, order))
        {
            return;
        }

        Parts.Accept?.Interactable = !order.IsOpen;
        // Without a running purchase no callback will come for this order, so its delivery has to
        // finish the offer here.
        if (order.State == OrderState.Delivered && !isBuying)
        {
            Finish(isBought: true, closes: true);
        }
    }

    private void FinishedPurchaseFlowForGameCurrency(bool succeeded)
    {
        Log.Info($"[CampaignOfferBase] FinishedPurchaseFlowForGameCurrency succeeded: {succeeded}");
        Finish(succeeded, closes: succeeded);
    }

    private void Finish(bool isBought, bool closes)
    {
        isBuying = false;
        if (isBought)
        {
            // The report is completed before the dismissal, since Destroyed sends it as it stands
            // by then.
            SetPurchasedAnalytics();
            OnCampaignPurchased.Raise("[CampaignOfferBase] bought", this);
        }

        // The setting of the bought offer decides, even where it is the parent that gets
        // dismissed.
        if (closes && AutoDismissPopupOnPurchase)
        {
            (parentOffer ?? this).DismissPopup(skipAnimation: true);
        }
    }

    private void SetPurchasedAnalytics()
    {
        if (Report is { } report)
        {
            // With sub-campaigns a, b and c, buying c gives 2. One that isn't in the list gives
            // -1, and ConvertedIndex then keeps its value.
            var index = report.Campaign == Campaign ? 0 : report.SubCampaigns.FindIndex(child => child.Id == Campaign.Id);
            report.PopupInput = PopupInput.Yes;
            report.ConvertedIndex = index < 0 ? report.ConvertedIndex : index;
        }
    }

    private void CloseClicked(bool forceClose)
    {
        // Once closing has begun, another click neither overwrites PopupInput nor logs a second
        // dismissal.
        if (!IsClosing)
        {
            Report?.PopupInput = forceClose ? PopupInput.ForceClose : PopupInput.No;
            Campaign.LogDismissWithoutPurchase();
            DismissPopup(skipAnimation: false);
        }
    }
}
