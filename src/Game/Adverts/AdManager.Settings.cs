/// <summary>The rules of each kind of advert, as the service has set them.</summary>
public sealed partial class AdManager
{
    public AdSettings PvpAdRewardedVideoSettings { get; private set; } = new();

    public AdSettings ShopCloseAdRewardedVideoSettings { get; private set; } = new();

    public AdSettings LeaderboardRewardedVideoSettings { get; private set; } = new();

    public AdSettings MiniGamesTicketsRewardedVideoSettings { get; private set; } = new();

    /// <summary>
    /// Also holds the level, the placement and the rounds that the rules for interstitials read.
    /// </summary>
    public AdSettings InterstitialVideoSettings { get; private set; } = new();

    /// <summary>
    /// Has two layers: its own values, shared by the kinds of game, and GameModeSpecificSettings
    /// for those that differ.
    /// </summary>
    public AdSettingsWithGameModeSpecificOverrides SwapHintVideoSettings { get; private set; } = new();

    /// <summary>
    /// Can be set from outside, unlike the others; the next ReadSettings replaces it with what
    /// ClientProperties returns.
    /// </summary>
    public AdFreeUnlimitedSettings AdFreeUnlimitedSettings { get; set; } = new();

    /// <summary>Takes over the settings as they are now.</summary>
    public void CheckSettings()
    {
        // Before Init this is all that happens, as loading needs adNetwork.
        ReadSettings();
        LoadAllIfNeeded("settings");
    }

    /// <summary>Kinds without settings are limited by the screens that offer them, and always allowed here.</summary>
    public (AdSettings? Settings, int SubType, bool ForceAllow) GetAdSettingsForAdType(RewardedAdType adType)
    {
        // Both are treated as PvpSwapOrHint, so they get its settings instead of falling through
        // to null, which would allow them without a limit.
        if (adType is RewardedAdType.PvpVideoSwap or RewardedAdType.DailyChallengeHint)
        {
            Log.Error($"[{GetType().Name}]: {adType} names a placement and should no longer occur here");
            adType = RewardedAdType.PvpSwapOrHint;
        }

        // Outside a match the type is None, which leads to the shared swap and hint settings
        // unless there is an entry for None.
        var gameType = GameModel.getInstance().currentMatchReport?.InterstitialType ?? InterstitialGameType.None;
        var settings = adType switch
        {
            RewardedAdType.Pvp => PvpAdRewardedVideoSettings,
            RewardedAdType.ShopClose => ShopCloseAdRewardedVideoSettings,
            RewardedAdType.Leaderboard => LeaderboardRewardedVideoSettings,
            RewardedAdType.Interstitial => InterstitialVideoSettings,
            RewardedAdType.MiniGamesTickets => MiniGamesTicketsRewardedVideoSettings,
            RewardedAdType.PvpSwapOrHint => GetSwapHintVideoSettings(gameType),
            _ => null,
        };
        if (settings == null)
        {
            Tell($"Ad type {adType} not defined as ad type using application settings");
        }

        // The subtype keeps separate records for a kind of game with swap and hint settings of its
        // own. Kinds without them get 0 and share one record. Null settings give ForceAllow.
        return (settings, adType == RewardedAdType.PvpSwapOrHint ? GetSwapHintSubType(gameType) : 0, settings == null);
    }

    /// <summary>The number of the kind of game where it has settings of its own for swaps and hints, else 0.</summary>
    public int GetSwapHintSubType(InterstitialGameType gameType) => OwnSettingsOf(gameType) == null ? 0 : (int)gameType;

    public AdSettings GetSwapHintVideoSettings(InterstitialGameType gameType) => OwnSettingsOf(gameType)?.settings ?? SwapHintVideoSettings;

    /// <summary>The kind of game that an event is, as the rules for adverts see it.</summary>
    public InterstitialGameType GetInterstitialType(EventConfigurationBase eventConfiguration, bool isInstant)
    {
        // Only a standard event is split by isInstant. An event for which EventKinds has nothing
        // ends as None.
        var type = eventConfiguration.EventGameType switch
        {
            EventGameType.Standard => isInstant ? InterstitialGameType.Instant : InterstitialGameType.Classic,
            EventGameType.DailyChallenge => InterstitialGameType.DailyChallenge,
            _ => EventKinds.Of(eventConfiguration)?.Advert ?? InterstitialGameType.None,
        };
        // None is logged as an error but still returned, so callers must be ready for it.
        if (type == InterstitialGameType.None)
        {
            Log.Error($"[{GetType().Name}]: " + (eventConfiguration is LeaderboardEventConfiguration { LeaderboardType: var scoring }
                ? $"Unhandled Leaderboard Type, LeaderboardType={scoring}"
                : $"Unhandled Interstitial Type, EventGameType={eventConfiguration.EventGameType}"));
        }

        return type;
    }

    /// <summary>
    /// The first entry of the type wins, and null entries are passed over. A null result means that
    /// the shared settings apply.
    /// </summary>
    private InterstitialGameTypeAdSettings? OwnSettingsOf(InterstitialGameType gameType) =>
        SwapHintVideoSettings.GameModeSpecificSettings.Find(own => own?.type == gameType);

    /// <summary>
    /// The constructor runs this first, then CheckSettings at Init and whenever the settings
    /// change. The keys are what ClientProperties is asked for, and some differ from the property
    /// names, so renaming a property must leave its key alone.
    /// </summary>
    private void ReadSettings()
    {
        PvpAdRewardedVideoSettings = ClientProperties.Get("PvpRewardedVideoSettings", PvpAdRewardedVideoSettings);
        ShopCloseAdRewardedVideoSettings = ClientProperties.Get("ShopCloseRewardedVideoSettings", ShopCloseAdRewardedVideoSettings);
        LeaderboardRewardedVideoSettings = ClientProperties.Get("LeaderboardRewardedVideoSettings", LeaderboardRewardedVideoSettings);
        MiniGamesTicketsRewardedVideoSettings =
            ClientProperties.Get("RewardedVideoSettings_MiniGameTickets", MiniGamesTicketsRewardedVideoSettings);
        InterstitialVideoSettings = ClientProperties.Get("InterstitialVideoSettings", InterstitialVideoSettings);
        SwapHintVideoSettings = ClientProperties.Get("SwapHintRewardedVideoSettings", SwapHintVideoSettings);
        AdFreeUnlimitedSettings = ClientProperties.Get("AdFreeUnlimitedSettings", AdFreeUnlimitedSettings);
    }
}
