/// <summary>How often adverts of one kind may come. Remote settings replace the whole record.</summary>
public class AdSettings
{
    public int AmountOfAdsPerDay { get; set; } = 4;

    public float TimeBetweenAdViewInHours { get; set; } = 2;

    /// <summary>After an offer that the player didn't take.</summary>
    public float TimeBetweenAdShowsInHours { get; set; } = 2;

    /// <summary>Videos are counted by match instead of by time.</summary>
    public bool AdsPerMatch { get; set; }

    /// <summary>A match's videos come back after <see cref="TimeBetweenAdViewInHours"/>.</summary>
    public bool RechargeAdsPerMatch { get; set; }

    public int AdsPerMatchAmount { get; set; }

    /// <summary>What the offer of a video promises.</summary>
    public EventCurrencies RewardCurrency { get; set; }

    public int AmountOfRewardCurrency { get; set; }

    public int InterstitialsAvailableAtLevel { get; set; } = 4;

    public InterstitialPlacement InterstitialPlacement { get; set; }

    /// <summary>The rounds after which one may come, when they come between rounds.</summary>
    public int[] InterstitalAfterRounds { get; set => field = value ?? []; } = [];

    public bool PlayInterstitialOnRematch { get; set; } = true;

    public bool PlayInterstitialInDailyChallenge { get; set; } = true;
}

/// <summary>Settings of which some kinds of game have their own.</summary>
public sealed class AdSettingsWithGameModeSpecificOverrides : AdSettings
{
    public List<InterstitialGameTypeAdSettings> GameModeSpecificSettings { get; set => field = value ?? []; } = [];
}

public sealed class InterstitialGameTypeAdSettings
{
    public InterstitialGameType type { get; set; }

    public AdSettings? settings { get; set; }
}

public sealed class AdFreeUnlimitedSettings
{
    /// <summary>The player never sees an interstitial.</summary>
    public bool AdFreeEnabled { get; set; }
}
