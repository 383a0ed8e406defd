namespace Global;

/// <summary>What one shown advert brought in.</summary>
public sealed record AdRevenue(string Platform, string NetworkName, string AdUnit, string Placement, double Revenue, string Currency);

/// <summary>All that the game needs of a network of adverts.</summary>
public interface IAdMediator
{
    event Action InterstitialLoadedAction;

    event Action InterstitialFailedLoadAction;

    event Action InterstitialShownAction;

    event Action InterstitialFailedShowAction;

    event Action InterstitialClickedEvent;

    /// <summary>With whether it was clicked.</summary>
    event Action<bool> InterstitialClosedAction;

    event Action<AdRevenue> InterstitialAdRevenuePaidEvent;

    event Action RewardedLoadedAction;

    event Action RewardedFailedLoadAction;

    event Action<bool> RewardedAvailabilityChanged;

    event Action RewardedClicked;

    /// <summary>A video has closed; with whether it earned its reward, and whether it was clicked.</summary>
    event Action<bool, bool> RewardFromAd;

    /// <summary>With the same two, the network's name and the placement.</summary>
    event Action<bool, bool, string, string> RewardedFailedDisplayAction;

    event Action<AdRevenue> RewardedAdRevenuePaidEvent;

    void Init();

    void LoadInterstitial();

    void LoadRewardedAd();

    bool IsRewardedVideoAvailable();

    void ShowRewardedVideo(string placement, bool muted);

    bool IsInterstitialAvailable();

    void ShowInterstitial(string placementId, bool muted);

    /// <summary>Whether the next one is loaded when one closes.</summary>
    void EnableAutoLoad(bool enable);
}
