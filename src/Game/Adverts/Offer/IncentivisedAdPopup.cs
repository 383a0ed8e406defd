/// <summary>Offers a video to a player who is short of gems in a match, or of tickets for an event.</summary>
public sealed class IncentivisedAdPopup : PopUp
{
    /// <summary>
    /// Null until Init has run, so Init must come before a click or a payment reads it.
    /// </summary>
    private EventReward reward = null!;
    private RewardedAdType adType;

    public required IconRewardItem RewardItem { get; init; }

    public required Button WatchAdButton { get; init; }

    public required Button Later { get; init; }

    public required Text Title { get; init; }

    public required Text BodyText { get; init; }

    /// <summary>
    /// Stores the offer that the click and the payment use later, so it must run before the player
    /// can press the button. The look supplies the shop's wording, and only a Leaderboard offer
    /// swaps it.
    /// </summary>
    public void Init(RewardedAdType kind, EventCurrencies currency, int amount)
    {
        (adType, reward) = (kind, new EventReward(currency, amount));
        RewardItem.Initialize(reward);
        if (AmountTerm(currency) is { } term)
        {
            // Runs after Initialize so that this wording has the last say; a currency without a
            // term keeps what Initialize left.
            RewardItem.Amount.Translate(term, amount);
        }

        AnalyticsInterface.Instance.OnRewardedVideoOffered(kind, currency, amount);
        if (kind == RewardedAdType.Leaderboard)
        {
            (Title.Key, BodyText.Key) = ("ad_offer_event_title", "ad_offer_event_body");
            AdManager.Instance.SaveAdOffered(kind);
        }
    }

    public void WatchAdClick()
    {
        AdManager.Instance.SaveAdWatched(adType);
        if (adType is RewardedAdType.ShopClose or RewardedAdType.Leaderboard)
        {
            // Keeps a second click from starting another video meanwhile. RewardCurrency enables
            // the button again if nothing was earned.
            WatchAdButton.Interactable = false;
            var rewardType = adType == RewardedAdType.ShopClose ? "GemsInGame" : "Ticket";
            AdManager.Instance.PlayRewardedVideo(rewardType, $"{reward.Currency}", reward.Amount, adType, RewardCurrency);
        }
    }

    public void ClosePopup() => DismissPopup();

    protected override void Wake()
    {
        WatchAdButton.Clicked += WatchAdClick;
        Later.Clicked += ClosePopup;
    }

    private static string? AmountTerm(EventCurrencies currency) => currency switch
    {
        EventCurrencies.Gem => "ad_offer_gems",
        EventCurrencies.Ticket => "ad_offer_tickets",
        _ => null,
    };

    /// <summary>A video that was watched pays, also when the popup has gone meanwhile.</summary>
    private void RewardCurrency(bool rewarded)
    {
        if (!rewarded)
        {
            // The offer still stands after a video that earned nothing, so the player may try
            // again.
            WatchAdButton.Interactable = true;
            return;
        }

        // Subscribed before the award, so that an announcement made during that call isn't missed.
        RewardUtil.Manager.RemoteItemsAwarded += OnRewardedCurrency;
        RewardUtil.Manager.AwardVarious([reward], $"{adType}", AnalyticsInterface.GetNewLinkID(), UserStateUtil.Data);
        UserStateUtil.WriteDataToDiskAndServer(UserStateUtil.Data);
        DismissPopup();
    }

    private void OnRewardedCurrency()
    {
        // One announcement is enough: without this, later awards from elsewhere would refresh the
        // screen again for this old offer.
        RewardUtil.Manager.RemoteItemsAwarded -= OnRewardedCurrency;
        if (adType == RewardedAdType.ShopClose)
        {
            // The match screen may be gone by the time the award comes; then there is nothing to
            // tell.
            MatchScreen.getInstance()?.PopupPurchaseComplete();
        }
        else if (adType == RewardedAdType.Leaderboard)
        {
            SlidesScript.getInstance().GetCurrentSlide<LeaderboardEventSlide>()?.RefreshEntry();
        }
    }
}
