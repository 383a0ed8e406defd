/*
 * Offers testers actions on adverts: clearing the saved records, showing interstitials, playing a
 * rewarded video and opening the mediation debugger. The debugger pauses automatic loading, and
 * the next change in the debug panel's visibility starts it again.
 */
namespace Game.Testers;

[Page(PageAttribute.Options)]
internal sealed class AdvertOptions : OptionGroup
{
    private static AdManager Ads => AdManager.Instance;

    [Category("Ads")]
    public void ResetAds()
    {
        SaveDataManager.Instance.SaveRewardedAdWatched([]);
        SaveDataManager.Instance.SaveRewardedAdOffered([]);
    }

    /// <summary>
    /// Goes through the same call as the forced one below and differs only in the force flag.
    /// </summary>
    public void TryShowInterstitial() => Ads.ShowInterstitial(InterstitialGameType.Instant, force: false);

    public void ForceShowInterstitial() => Ads.ShowInterstitial(InterstitialGameType.Instant, force: true);

    public void PlayRewardedVideo() => PlayTestVideo(RewardedAdType.PvpVideoSwap, null);

    public void ShowMediationDebugger()
    {
        Ads.EnableAutoLoad(false);
        AdNetwork.Current.ShowMediationDebugger();
        // Removing the handler first keeps it subscribed just once, however often the debugger is
        // opened; removing one that is not there does nothing.
        DebugPanel.Current.VisibilityChanged -= EnableAutoLoadAdsOnVisibilityChanged;
        DebugPanel.Current.VisibilityChanged += EnableAutoLoadAdsOnVisibilityChanged;
    }

    /// <summary>
    /// Takes a callback so that other test code can learn how the video ended; the option above
    /// passes none.
    /// </summary>
    internal static void PlayTestVideo(RewardedAdType type, Action<bool>? ended) =>
        Ads.PlayRewardedVideo("TestReward", "None", 0, type, ended);

    /// <summary>
    /// Showing and hiding the panel both turn loading on, so the argument is not looked at.
    /// </summary>
    private static void EnableAutoLoadAdsOnVisibilityChanged(bool isVisible) => Ads.EnableAutoLoad(true);
}
