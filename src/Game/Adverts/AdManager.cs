/// <summary>The one place where the game meets adverts: what may be shown when, and what comes of it.</summary>
public sealed partial class AdManager
{
    public AdManager() => ReadSettings();

    /// <summary>Raised with whether there is a video now.</summary>
    public event Action<bool>? VideoAvailabilityChanged;

    public static AdManager Instance => World.Current.Get<AdManager>();

    public AdSettings PvpAdRewardedVideoSettings { get; private set; } = new();

    public AdSettings InterstitialVideoSettings { get; private set; } = new();

    public AdSettingsWithGameModeSpecificOverrides SwapHintVideoSettings { get; private set; } = new();

    public bool RewardedAdAvailable => AdNetwork.Current.HasRewardedVideo;

    /// <summary>From the call for an advert until a moment after it: coming back from one is no return to the game.</summary>
    public bool JustWatchedAd { get; private set; }

    internal static void Join(GameEvents game) => game.SettingsChanged += () => Instance.ReadSettings();

    /// <summary>Takes over the settings as they are now.</summary>
    public void ReadSettings()
    {
        PvpAdRewardedVideoSettings = ClientProperties.Get("PvpRewardedVideoSettings", PvpAdRewardedVideoSettings);
        InterstitialVideoSettings = ClientProperties.Get("InterstitialVideoSettings", InterstitialVideoSettings);
        SwapHintVideoSettings = ClientProperties.Get("SwapHintRewardedVideoSettings", SwapHintVideoSettings);
    }

    /// <summary>Tells screens with video buttons to look again.</summary>
    public void SetRewardedAdAvailable(bool available)
    {
        AdNetwork.Current.HasRewardedVideo = available;
        VideoAvailabilityChanged.Raise("[AdManager] availability of videos", available);
    }

    /// <summary>The kind of game that an event is, as the rules for adverts see it.</summary>
    public InterstitialGameType GetInterstitialType(EventConfigurationBase eventConfiguration, bool isInstant)
    {
        switch (eventConfiguration.EventGameType)
        {
            case EventGameType.Standard:
                return isInstant ? InterstitialGameType.Instant : InterstitialGameType.Classic;
            case EventGameType.Journey:
                return InterstitialGameType.Journey;
            case EventGameType.DailyChallenge:
                return InterstitialGameType.DailyChallenge;
            case EventGameType.Leaderboard:
                switch ((eventConfiguration as LeaderboardEventConfiguration)?.LeaderboardType)
                {
                    case LeaderBoardTypes.BestScore:
                        return InterstitialGameType.Highscore;
                    case LeaderBoardTypes.AdditiveScore:
                        return InterstitialGameType.Totaliser;
                    case var other:
                        Log.Error($"[{GetType().Name}]: Unhandled Leaderboard Type, LeaderboardType={other}");
                        return InterstitialGameType.None;
                }

            default:
                Log.Error($"[{GetType().Name}]: Unhandled Interstitial Type, EventGameType={eventConfiguration.EventGameType}");
                return InterstitialGameType.None;
        }
    }

    /// <summary>Shows a video. The caller has asked whether it may, and has counted it.</summary>
    /// <param name="callback">Told whether the reward was earned; the caller pays it.</param>
    public void PlayRewardedVideo(
        string rewardType,
        string rewardCurrency,
        int rewardAmount,
        RewardedAdType adType,
        Action<bool>? callback,
        string? placementSuffix = null,
        string? rewardedTransactionId = null)
    {
        var placement = PlacementOf(adType) + (string.IsNullOrWhiteSpace(placementSuffix) ? "" : "_" + placementSuffix);
        JustWatchedAd = true;
        AdNetwork.Current.Show(placement, outcome =>
        {
            JustWatchedAd = false;
            var isEarned = outcome == AdOutcome.Watched;
            if (isEarned)
            {
                StatsManager.Instance.UpdateTrackedStat("gameplay_watchvideo", 1, UserStateUtil.Data);
                UserStateUtil.WriteDataToDiskAndServer(UserStateUtil.Data);
            }

            AnalyticsInterface.Instance.OnRewardedVideoShown(rewardType, rewardCurrency, rewardAmount, clicked: false);
            callback?.Invoke(isEarned);
        });
    }

    private static string PlacementOf(RewardedAdType adType) => adType switch
    {
        RewardedAdType.Pvp => "GameWonRewarded",
        RewardedAdType.ShopClose => "GemRewarded",
        RewardedAdType.Leaderboard => "TicketRewarded",
        RewardedAdType.PvpVideoSwap => "PvpSwap",
        RewardedAdType.DoubleDailyReward => "DoubleDailyReward",
        RewardedAdType.DailyChallengeHint => "DailyChallengeHint",
        RewardedAdType.BonusCards => "BonusCards",
        RewardedAdType.ShopVideo => "Shop",
        RewardedAdType.CampaignOffer => "CampaignOffer",
        RewardedAdType.MiniGamesTickets => "MiniGamesTickets",
        _ => "DefaultRewardedVideo",
    };
}
