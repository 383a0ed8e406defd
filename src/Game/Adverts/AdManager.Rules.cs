/*
 * Decides whether an advert may be shown now, and keeps the counts that this rests on. The checks
 * for videos and for interstitials refuse on their own grounds first, then both go on to the
 * generic check of connection, settings and latest watch or offer. Later checks read what
 * SaveAdWatched and SaveAdOffered have written. SaveAdWatched also fills counted, so it must run
 * before PlayRewardedVideo, which takes that along.
 */
using Game.Adverts;

/// <summary>Who may see which advert now.</summary>
public sealed partial class AdManager
{
    private const string InTutorial = "Haven't completed tutorial, don't show ad";

    private static SaveDataManager Save => SaveDataManager.Instance;

    /// <summary>
    /// The end moment itself is still free. The server's time decides here, not the local clock.
    /// </summary>
    public bool HasAdFreeTimeLimited() => UserStateUtil.Data.AdFreeEndTime >= ServerTimeUtil.GetServerTime();

    public bool HasAdFreeUnlimited() => AdFreeUnlimitedSettings.AdFreeEnabled;

    /// <summary>No interstitials come. Videos do: the player asks for them.</summary>
    public bool HasAdFreeAny() => HasAdFreeTimeLimited() || HasAdFreeUnlimited();

    /// <summary>The player's own choice of a video for a reward.</summary>
    public bool CanWatchRewardedAdTypeBasedOnAppSettings(RewardedAdType adType) =>
        !UserStateUtil.Data.CompletedGameTutorial ? No(InTutorial)
        : !RewardedAdAvailable ? No($"Video not ready or available, adType: {adType}, rvAvailable: False")
        : CanWatchGenericAdBasedOnAppSettings(adType);

    /// <summary>Interstitials never reach beginners and those who have paid for peace.</summary>
    public bool CanWatchInterstitialAdBasedOnAppSettings()
    {
        var (data, level) = (UserStateUtil.Data, InterstitialVideoSettings.InterstitialsAvailableAtLevel);
        // With level 5 set, a player on level 4 is refused and one on level 5 goes on to the next
        // test.
        return !data.CompletedGameTutorial ? No(InTutorial)
            : data.CurrentLevel < level ? No($"Don't show ad as not level {level}")
            : HasAdFreeTimeLimited() ? No($"Don't show ad as bought ad free until: {data.AdFreeEndTime}")
            : HasAdFreeUnlimited() ? No("Don't show ad as in ad free segment")
            : !InterstitialAvailable ? No("Video not ready or available, adType: Interstitial, isAvailable: False")
            : CanWatchGenericAdBasedOnAppSettings(RewardedAdType.Interstitial);
    }

    public bool CanWatchGenericAdBasedOnAppSettings(RewardedAdType adType)
    {
        if (!ConnectionManager.HasConnection)
        {
            return No("Have no connection, don't show ad");
        }

        if (GetAdSettingsForAdType(adType) is not ({ } settings, var subType, ForceAllow: false))
        {
            return true;
        }

        var (usage, isWatch) = GetAdUsage(Save.RewardedAdWatches.Latest(adType, subType), Save.RewardedAdOffers.Latest(adType, subType));
        return usage == null || CanWatchVideoFromUsageAndDateTime(settings, usage, isWatch);
    }

    /// <summary>The later of the two, and whether that is the watch.</summary>
    public (RewardedAdUsage? Usage, bool WatchedOnLastServe) GetAdUsage(RewardedAdUsage? watched, RewardedAdUsage? offered) =>
        watched != null && (offered == null || watched.TimeWatched.Read() > offered.TimeWatched.Read())
            ? (watched, true)
            : (offered, false);

    /// <summary>The pause between two adverts doesn't reach over midnight.</summary>
    public bool CanWatchVideoFromUsageAndDateTime(AdSettings settings, RewardedAdUsage usage, bool watchedOnLastServe)
    {
        // Without a time, last is null and isToday false, so neither the daily limit nor the pause
        // applies.
        var last = usage.TimeWatched.Read();
        var isToday = last?.Date == Clock.Current.LocalNow.Date;
        if (isToday && usage.AmountWatched >= settings.AmountOfAdsPerDay)
        {
            return false;
        }

        // The match rule replaces the pause, not the daily limit above. With a pause of two hours,
        // a video at 23:50 allows the next at 00:05, as the date has changed.
        return settings.AdsPerMatch
            ? CanWatchRewardedVideoInCurrentMatch(settings)
            : !isToday || HavePassed(watchedOnLastServe ? settings.TimeBetweenAdViewInHours : settings.TimeBetweenAdShowsInHours, last);
    }

    /// <summary>
    /// Without a match there is no limit. With an amount of 2, uses 0 and 1 pass; from 2 on,
    /// recharging must be switched on and the pause over.
    /// </summary>
    public bool CanWatchRewardedVideoInCurrentMatch(AdSettings settings) =>
        GameModel.getInstance().currentMatchReport is not { } report
        || report.RewardedVideoSwapsHintsUsed < settings.AdsPerMatchAmount
        || (settings.RechargeAdsPerMatch
            && HavePassed(settings.TimeBetweenAdViewInHours, report.RewardedVideoSwapsHintsShowDateTime.Read()));

    /// <summary>
    /// With no match, -1 is looked for among the rounds.
    /// </summary>
    public bool CanPlayInterstitialAtPlacement(InterstitialPlacement placement) =>
        InterstitialVideoSettings.InterstitialPlacement == placement
        && (placement != InterstitialPlacement.AfterRound
            || InterstitialVideoSettings.InterstitalAfterRounds.Contains(GameModel.getInstance().currentMatchReport?.RoundData1.Count ?? -1));

    /// <summary>Counts the advert that comes next, and says how it stands now.</summary>
    public RewardedAdUsage SaveAdWatched(RewardedAdType adType, int subType = 0)
    {
        // Read before Count, so that a video that fails to show can be undone to this record.
        var before = Save.RewardedAdWatches.Latest(adType, subType);
        var usage = Save.RewardedAdWatches.Count(adType, subType);
        Save.SaveRewardedAdWatched(Save.RewardedAdWatches);
        counted = (usage, before);
        return usage;
    }

    public void SaveAdOffered(RewardedAdType adType, int subType = 0)
    {
        Save.RewardedAdOffers.Count(adType, subType);
        Save.SaveRewardedAdOffered(Save.RewardedAdOffers);
    }

    /// <summary>
    /// A gap equal to hours is not enough. Duration drops the sign, so a time ahead of the clock
    /// counts by its distance too.
    /// </summary>
    private static bool HavePassed(float hours, DateTime? since) =>
        since == null || (Clock.Current.LocalNow - since.Value).Duration().TotalHours > hours;

    private static bool No(string reason)
    {
        Tell(reason);
        return false;
    }
}
