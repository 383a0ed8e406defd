/// <summary>What a video pays for. Interstitials are counted under their own kind. Stored as numbers.</summary>
public enum RewardedAdType
{
    Pvp = 0,
    ShopClose = 1,
    Leaderboard = 2,
    Interstitial = 3,
    PvpVideoSwap = 4,
    DoubleDailyReward = 5,
    DailyChallengeHint = 6,
    PvpSwapOrHint = 7,
    BonusCards = 8,
    ShopVideo = 9,
    CampaignOffer = 10,
    MiniGamesTickets = 11,
}

/// <summary>Where in the course of a match an interstitial may come.</summary>
public enum InterstitialPlacement
{
    AfterMatch = 0,
    BeforeMatch = 1,
    AfterRound = 2,
}

/// <summary>Asks for an interstitial at the first of some placements that allows one.</summary>
public sealed class InterstitialSettings
{
    public InterstitialGameType InterstitialGameType { get; set; }

    public List<InterstitialPlacement> InterstitialPlacements { get; set; } = [];
}
