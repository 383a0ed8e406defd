/// <summary>Who may see which advert now.</summary>
public sealed partial class AdManager
{
    /// <summary>The player's own choice of a video for a reward.</summary>
    public bool CanWatchRewardedAdTypeBasedOnAppSettings(RewardedAdType adType) =>
        UserStateUtil.Data.CompletedGameTutorial && RewardedAdAvailable && CanWatchGenericAdBasedOnAppSettings(adType);

    /// <summary>Interstitials never reach beginners and those who have paid for peace.</summary>
    public bool CanWatchInterstitialAdBasedOnAppSettings() =>
        UserStateUtil.Data is { CompletedGameTutorial: true } data
        && data.CurrentLevel >= InterstitialVideoSettings.InterstitialsAvailableAtLevel
        && data.AdFreeEndTime < ServerTimeUtil.GetServerTime()
        && AdNetwork.Current.HasInterstitial
        && CanWatchGenericAdBasedOnAppSettings(RewardedAdType.Interstitial);

    public bool CanPlayInterstitialAtPlacement(InterstitialPlacement placement) =>
        InterstitialVideoSettings.InterstitialPlacement == placement
        && (placement != InterstitialPlacement.AfterRound
            || InterstitialVideoSettings.InterstitalAfterRounds.Contains(Model.getInstance().currentMatchReport?.RoundData1.Count ?? -1));

    /// <summary>Counts one advert and says how it stands now.</summary>
    public RewardedAdUsage SaveAdWatched(RewardedAdType adType, int subType = 0)
    {
        var usages = SaveDataManager.Instance.RewardedAdWatches;
        var now = Clock.Current.LocalNow;
        var usage = FindUsage(usages, adType, subType);
        if (usage == null)
        {
            usage = new RewardedAdUsage { AdType = adType, SubType = subType };
            usages.Add(usage);
        }

        usage.AmountWatched = usage.TimeWatched.Date >= now.Date ? usage.AmountWatched + 1 : 1;
        usage.TimeWatched.Date = now;
        SaveDataManager.Instance.SaveRewardedAdWatched(usages);
        return usage;
    }

    /// <summary>The number of the kind of game where it has settings of its own for swaps and hints, else 0.</summary>
    public int GetSwapHintSubType(InterstitialGameType gameType) =>
        SwapHintVideoSettings.GameModeSpecificSettings.Exists(own => own.type == gameType) ? (int)gameType : 0;

    public AdSettings GetSwapHintVideoSettings(InterstitialGameType gameType) =>
        SwapHintVideoSettings.GameModeSpecificSettings.Find(own => own.type == gameType)?.settings ?? SwapHintVideoSettings;

    private static RewardedAdUsage? FindUsage(List<RewardedAdUsage> usages, RewardedAdType adType, int subType) =>
        usages.Find(usage => usage.AdType == adType && usage.SubType == subType);

    private bool CanWatchGenericAdBasedOnAppSettings(RewardedAdType adType)
    {
        if (!ConnectionManager.HasConnection)
        {
            return false;
        }

        var gameType = Model.getInstance().currentMatchReport?.InterstitialType ?? InterstitialGameType.None;
        var (settings, subType) = adType switch
        {
            RewardedAdType.Pvp => (PvpAdRewardedVideoSettings, 0),
            RewardedAdType.Interstitial => (InterstitialVideoSettings, 0),
            RewardedAdType.PvpSwapOrHint => (GetSwapHintVideoSettings(gameType), GetSwapHintSubType(gameType)),
            _ => (null, 0),
        };
        if (settings == null || FindUsage(SaveDataManager.Instance.RewardedAdWatches, adType, subType) is not { } usage)
        {
            return true;
        }

        var now = Clock.Current.LocalNow;
        var isToday = usage.TimeWatched.Date?.Date == now.Date;
        if (isToday && usage.AmountWatched >= settings.AmountOfAdsPerDay)
        {
            return false;
        }

        return settings.AdsPerMatch
            ? CanWatchRewardedVideoInCurrentMatch(settings, now)
            : !isToday || usage.TimeWatched.Date?.AddHours(settings.TimeBetweenAdViewInHours) < now;
    }

    private static bool CanWatchRewardedVideoInCurrentMatch(AdSettings settings, DateTime now) =>
        Model.getInstance().currentMatchReport is not { } report
        || report.RewardedVideoSwapsHintsUsed < settings.AdsPerMatchAmount
        || (settings.RechargeAdsPerMatch
            && (report.RewardedVideoSwapsHintsShowDateTime.Date ?? DateTime.MinValue).AddHours(settings.TimeBetweenAdViewInHours) < now);
}
