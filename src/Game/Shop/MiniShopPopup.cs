/// <summary>The shop for a player who has just run out of gems. One purchase closes it.</summary>
public sealed class MiniShopPopup : PopUp
{
    public event Action? ShopClosed;

    public required ShopContainer Shop { get; init; }

    public required IconAmount Gems { get; init; }

    /// <summary>
    /// Leaves without raising ShopClosed or offering a video, unlike ClosePopup. While the tutorial
    /// is guiding, the key does nothing.
    /// </summary>
    public override void EscapeClicked()
    {
        if (!TutorialManager.Instance.IsGuiding)
        {
            DismissPopup();
        }
    }

    public void ClosePopup()
    {
        ShopClosed.Raise("[MiniShop] closed");
        CheckShowAd();
        DismissPopup();
    }

    protected override void CloseClicked() => ClosePopup();

    protected override void FirstShown()
    {
        Gems.Amount = Purse.Gems.Amount;
        if (Stage.Scenes.Active != SceneNames.Home)
        {
            // There is no other balance for a gift to fly to.
            Gems.Object.Tag = TopCurrencyBar.TagOfGems;
        }

        Purse.Gems.Changed += WhileAlive(() => Gems.Amount = Purse.Gems.Amount);
        // A purchase also bypasses ClosePopup, so no video is offered after it. The match screen
        // is told only if there is one.
        Shop.Bought += () =>
        {
            DismissPopup();
            MatchScreen.getInstance()?.PopupPurchaseComplete();
        };
    }

    /// <summary>Who leaves empty-handed and can't afford a swap is offered a video.</summary>
    private static void CheckShowAd()
    {
        var (ads, popups) = (AdManager.Instance, PopupManager.Instance!);
        Log.Info("Check show ad");
        // The offer would get in the way of a popup that is already waiting, and it isn't made in
        // the tile match scene.
        if (popups.IsAnyPopupQueued() || Stage.Current.Scenes.Active == SceneNames.TileMatch)
        {
            return;
        }

        Log.Info(ads.RewardedAdAvailable ? "Ad available" : "No ad available");
        // Without a match screen or a match report this is false, and the price alone decides.
        var hasFreeSwaps = MatchScreen.getInstance() != null
            && MatchModel.getInstance().SwapsUsedThisRound < GameModel.getInstance().currentMatchReport?.AmountOfSwaps;
        var swapPrice = MoneyManager.getInstance()
            .FindProduct(MoneyManager.SWAP_TILES_PRODUCT_ID)?.Prices.FirstOrDefault()?.Amount;
        // If the swap product has no price, the comparison with null is false and no video is
        // offered. With a price of 50, a player with 30 gems qualifies and one with 50 doesn't.
        if (ads.RewardedAdAvailable && !hasFreeSwaps && Purse.Gems.Amount < swapPrice
            && ads.CanWatchRewardedAdTypeBasedOnAppSettings(RewardedAdType.ShopClose))
        {
            Log.Info("Show popup");
            var video = ads.ShopCloseAdRewardedVideoSettings;
            popups.ShowWatchAdPopup(RewardedAdType.ShopClose, video.RewardCurrency, video.AmountOfRewardCurrency);
        }
    }
}
