/// <summary>The names under which the network counts the places where adverts come.</summary>
internal static class AdPlacements
{
    /// <summary>
    /// A type without an arm of its own counts under "DefaultRewardedVideo", and no warning is
    /// logged.
    /// </summary>
    public static string GetRewardedPlacementFromGameType(RewardedAdType adType) => adType switch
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

    /// <summary>
    /// Builds the name from the enum member's own, so renaming a member changes the placement that
    /// the network counts. Totaliser alone is respelled, to "TotalizerGameOverInterstitial".
    /// </summary>
    public static string GetInterstitialPlacementFromGameType(InterstitialGameType gameType)
    {
        const string Any = "GameOverInterstitial";
        // IsDefined stops numbers that have no member: they print as digits and would make a
        // placement such as "99GameOverInterstitial".
        if (gameType is InterstitialGameType.None or InterstitialGameType.RuruVeze || !Enum.IsDefined(gameType))
        {
            Log.Warning($"Unhandled Placement ID, InterstitialGameType= {gameType}");
            return Any;
        }

        return (gameType == InterstitialGameType.Totaliser ? "Totalizer" : $"{gameType}") + Any;
    }
}
