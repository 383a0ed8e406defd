namespace Game.Rewards;

/// <summary>The tags of the toasts that an event's rewards fly to.</summary>
internal static class LandingTags
{
    public const string Collectables = "areaCollectionBadgeCollectables";
    public const string MiniGames = "areaCollectionBadgeMiniGames";
    public const string GlobalLeaderboard = "areaCollectionBadgeGlobalLeaderboard";
}
