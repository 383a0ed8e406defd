namespace Global;

public sealed partial class PopupManager
{
    /// <summary>Ask the <see cref="AdManager"/> first whether a video of that kind may be offered.</summary>
    public void ShowWatchAdPopup(RewardedAdType adType, EventCurrencies currency, int amount) =>
        Show<IncentivisedAdPopup>(PopupTypes.WatchAd, popup => popup.Init(adType, currency, amount));
}
