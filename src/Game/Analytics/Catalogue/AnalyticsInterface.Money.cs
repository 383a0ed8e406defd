/*
 * Reports what happens around the player's money: spending and receiving game currency, store
 * purchases, shop visits and adverts. A handler gives Send an event name and a function that fills
 * the EventData; some add an action for work beyond the event itself, such as a milestone count or
 * a post to attribution. Events without values go straight to LogEvent. With leaves out nulls, so
 * handlers pass product?.Name and similar values without checking them first. The order of the
 * calls on data fixes the order of the keys, so a value inserted early pushes the later ones back.
 */
using System.Globalization;
using BrastelApi;
using Game.Analytics;

/// <summary>What the store outside the game charged.</summary>
public sealed record StorePurchase(decimal PurchasePrice, string PurchaseCurrency, string? TransactionId);

/// <summary>Purchases, the shop and adverts.</summary>
public sealed partial class AnalyticsInterface
{
    /// <summary>
    /// A null product is allowed: its name drops out, and PriceOf gives null for both the price and
    /// the currency of the balance.
    /// </summary>
    public void OnStartSpendCurrency(ProductData? product, int amount, string location, string? linkID) =>
        Send("OnStartSpendCurrency", data => data
            .With("Amount", amount)
            .With("LinkID", linkID)
            .With("PurchaseFrom", location)
            .With("Product", product?.Name)
            .WithMoney("SpendingCurrency", PriceOf(product))
            .WithBalance(PriceOf(product)?.CurrencyId)
            .WithContextAt(location));

    /// <summary>
    /// One handler serves both directions, and spending picks the event name as well as the money
    /// keys. Spending reports the first price as SpendingCurrency; giving reports the product's
    /// wallet data as GivingCurrency and adds the ad-free flag. A purchase from "Lootbox" skips the
    /// context of its location.
    /// </summary>
    public void OnSpendCurrencyComplete(
        bool spending, ProductData product, int amount, RequestPurchaseProduct2Params? parameters, string location, string? linkID) => Send(
        spending ? "OnSpendCurrencyComplete" : "OnGiveCurrencyComplete",
        data => data
            .With("Product", product.Name)
            .With("Amount", amount)
            .With("LinkID", linkID)
            .If(spending, all => all.WithMoney("SpendingCurrency", PriceOf(product)))
            .If(
                !spending,
                all => all.WithMoney("GivingCurrency", product.WalletData)
                    .With("ReceivedAdFreeGems", State.ReceivedAdFreeViaGemPack))
            .WithBalance(PriceOf(product)?.CurrencyId)
            .With("PurchaseFrom", location)
            .If(location != "Lootbox", all => all.WithContextAt(location)),
        () =>
        {
            // Gifts and prices in other currencies must not count towards the gem milestones. What
            // is counted is the amount passed in, not the amount in the price.
            if (spending && PriceOf(product)?.CurrencyId == BrastelConfig.CurrencyId.Gem)
            {
                Milestones.CountGems(amount);
            }
        });

    /// <summary>
    /// The product may be null here, and then its name and money are left out.
    /// </summary>
    public void OnStartGiveCurrency(
        ProductData? product, int amount, string location, string? linkID) => Send("OnStartGiveCurrency", data =>
    {
        // The result of this chain is dropped on purpose: With changes the instance it is called
        // on and returns it, so the switch below goes on with the same data. The balance follows
        // the wallet's currency and falls back to that of the first price.
        data.With("Amount", amount)
            .With("LinkID", linkID)
            .With("PurchaseFrom", location)
            .With("Product", product?.Name)
            .WithMoney("GivingCurrency", product?.WalletData)
            .WithBalance((product?.WalletData ?? PriceOf(product))?.CurrencyId);
        // A chest from a leaderboard is reported with the timed event or match in view, as a
        // finished game. A lootbox gets just the player's level, and other locations supply their
        // own context.
        return location switch
        {
            "LeaderboardChest" => data.GetEventAndAddGameData(finishedGame: true),
            "Lootbox" => data.WithLevel(),
            _ => data.WithContextAt(location),
        };
    });

    /// <summary>
    /// The location goes in twice: with "_IAP" appended for PurchaseFrom, so "Shop" becomes
    /// "Shop_IAP", and bare for WithContextAt.
    /// </summary>
    public void OnStartPurchase(ProductData product, int amount, string fromLocation)
    {
        Log.Info("OnStartPurchase: " + fromLocation);
        Send("OnStartPurchase", data => data
            .With("Product", product.Name)
            .With("Amount", amount)
            .With("Currency", PriceOf(product)?.CurrencyId)
            .AddAmountInPurchase(product)
            .With("Price", PriceOf(product)?.Amount)
            .With("TotalGems", Purse.Gems.Amount)
            .With("PurchaseFrom", fromLocation + "_IAP")
            .WithContextAt(fromLocation));
    }

    /// <summary>
    /// The event's Price is the product's first listed price. What the store really charged is in
    /// parameters, which goes to attribution alone through PostPurchase.
    /// </summary>
    public void OnPurchaseComplete(ProductData product, int amount, StorePurchase? parameters, string location)
    {
        Log.Info("OnPurchaseComplete: " + location);
        Send(
            "OnPurchaseComplete",
            data => data
                .With("Product", product.Name)
                .With("Amount", amount)
                .With("Price", PriceOf(product)?.Amount)
                .AddAmountInPurchase(product)
                .With("TotalGems", Purse.Gems.Amount)
                .With("PurchaseFrom", location + "_IAP")
                .With("ReceivedAdFreeGems", State.ReceivedAdFreeViaGemPack)
                .WithContextAt(location),
            () => PostPurchase(parameters));
    }

    /// <summary>
    /// A popup outranks a tab: popupShop with fromTab still gives "Popup", fromTab alone gives
    /// "ShopTab", and neither gives "Slide". The two conditions at the end exclude each other, so
    /// the player's level is not added a second time on top of the game data. DustBalance is read
    /// from Purse.Coins.
    /// </summary>
    public void OnShopOpened(bool popupShop, bool fromTab) => Send(
        "ShopOpened",
        data => data
            .With("ShopType", popupShop ? "Popup" : fromTab ? "ShopTab" : "Slide")
            .With("GemBalance", Purse.Gems.Amount)
            .With("DustBalance", Purse.Coins.Amount)
            .With("TicketBalance", Purse.Tickets.Amount)
            .If(popupShop, all => all.GetEventAndAddGameData())
            .If(!popupShop, all => all.WithLevel()),
        Milestones.CountShopVisit);

    public void OnRewardedVideoGiftboxWatched(EventCurrencies currency, int completedViews, int requiredViews) =>
        Send("RewardedVideoGiftboxWatched", data => data
            .With("Currency", currency).With("CompletedViews", completedViews).With("RequiredViews", requiredViews));

    public void OnRewardedVideoGiftboxClaimed(EventCurrencies currency, int amount, int completedViews) =>
        Send("RewardedVideoGiftboxClaimed", data => data
            .With("Currency", currency).With("Amount", amount).With("CompletedViews", completedViews));

    public void OnPlayerAdFreeAfterPurchase(string? productID, AdFreeState adFreeState, float adFreeTime)
    {
        // The invariant culture keeps the decimal point in adFreeTime the same whatever the
        // device's language.
        Log.Info(string.Create(CultureInfo.InvariantCulture, $"OnPlayerAdFreeAfterPurchase {productID} {adFreeState}  {adFreeTime}"));
        Send("PlayerAdFreeAfterPurchase", data => data
            .With("ProductID", productID).With("AdFreeState", adFreeState).With("AdFreeTime", adFreeTime));
    }

    public void OnShownRepurchaseAdFree() => LogEvent("ShowRepurchaseAdFree");

    public void OnRepurchaseAdFree() => LogEvent("RepurchasedAdFree");

    /// <summary>
    /// These keys are in lower case with underscores, and the advert's type goes under ad_class,
    /// whereas OnAdClick puts it under AdType.
    /// </summary>
    public void OnShowAd(bool generatedRev, string adInfo, string adType) =>
        Send("ShowAd", data => data.With("generated_rev", generatedRev).With("ad_info", adInfo).With("ad_class", adType));

    public void OnAdClick(string adType) => Send("AdClicked", data => data.With("AdType", adType));

    public void OnInterstitialWatched(bool clicked) =>
        Send("OnInterstitialWatched", data => data.With("Clicked", clicked).GetEventAndAddGameData());

    /// <summary>A video has closed, whether it paid or not.</summary>
    public void OnRewardedVideoShown(string videoType, string rewardCurrency, int rewardAmount, bool clicked) => Send(
        "OnRewardedVideo",
        data => data
            .With("VideoType", videoType)
            .With("RewardCurrency", rewardCurrency)
            .With("RewardAmount", rewardAmount)
            .With("Clicked", clicked)
            .GetEventAndAddGameData(),
        () => Attribution.PostEventToAttributionAndAppEvents("Watched a rewarded video"));

    public void OnRewardedVideoOffered(RewardedAdType adType, EventCurrencies currency, int amount) =>
        Send("RewardedVideoOffered", data => data.With("RewardedAdType", adType).With("Currency", currency).With("Amount", amount));

    /// <summary>
    /// Shares its event name and keys with OnRewardedVideoOffered, but passes text where that
    /// method passes enum values, since a free swap is reported here as one unit of "Swap".
    /// </summary>
    public void OnRewardedVideoSwapOffered() =>
        Send("RewardedVideoOffered", data => data.With("RewardedAdType", "FreeSwap").With("Currency", "Swap").With("Amount", 1));

    /// <summary>The player raised the gems of a match by a video.</summary>
    public void OnMatchEndAdRewarded(int baseGems, int extraGems) => Send("MatchEndAdRewarded", data => data
        .With("BaseGemReward", baseGems)
        .With("ExtraGemReward", extraGems)
        .With("TotalGemReward", baseGems + extraGems)
        .GetEventAndAddGameData(finishedGame: true));

    /// <summary>
    /// The first listed price stands for the product wherever one price or currency is reported, so
    /// the order of Prices matters. A null product gives null.
    /// </summary>
    private static PriceData? PriceOf(ProductData? product) => product?.Prices.FirstOrDefault();

    private static void PostPurchase(StorePurchase? paid)
    {
        // Nothing is posted unless attribution knows an event named "purchase" and that yields an
        // event object.
        if (Attribution.GetAttributionEventWithName("purchase")?.GetEvent() is { } purchase)
        {
            // The with expression fills in a copy, so the event that was looked up keeps its own
            // values. If paid is null the post still goes out, with revenue, currency and
            // transaction id all null.
            AttributionManager.Post(purchase with
            {
                Revenue = (double?)paid?.PurchasePrice,
                Currency = paid?.PurchaseCurrency,
                TransactionId = paid?.TransactionId,
            });
        }
    }
}
