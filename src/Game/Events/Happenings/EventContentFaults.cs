/// <summary>Content documents are written by hand; these are the slips with which an event couldn't be played.</summary>
internal static class EventContentFaults
{
    /// <summary>What is wrong, for the log; null when nothing is.</summary>
    public static string? Find(object content, HappeningCustomData customData) => content switch
    {
        CollectionEventContent { RewardTiers: not { Count: > 0 } } => "A collection needs reward tiers.",
        CollectionEventContent collection when collection.RewardTiers.Exists(tier => tier?.Reward == null) =>
            "Each tier needs a reward.",
        CollectionEventContent collection => Find(collection.LeaderboardBuckets),
        GlobalLeaderboardEventContent league when !Enum.IsDefined(league.AggregationPeriod) => "No such period is known.",
        GlobalLeaderboardEventContent league => Find(league.GlobalLeaderboardBuckets) ?? Find(league.LocaleLeaderboardBuckets),
        LeaderboardEventConfiguration { EventGameType: not EventGameType.Leaderboard } => "It is no leaderboard.",
        LeaderboardEventConfiguration ranking => Find(ranking.LeaderboardConfigs ?? []),
        MapEventConfiguration { EventGameType: not (EventGameType.Journey or EventGameType.MiniGames) } => "It is no map.",
        MapEventConfiguration { RoundConfigurations.Count: < 2 } => "A map needs a round and a goal.",
        MapEventConfiguration map when map.RoundConfigurations.Exists(round => !IsWhole(round?.Rewards)) =>
            "A round or one of its rewards is empty.",
        MapEventConfiguration { EventGameType: EventGameType.MiniGames } when string.IsNullOrEmpty(customData.ProgressId) =>
            "A mini-game needs a progress id.",
        _ => null,
    };

    /// <summary>
    /// A null list is a fault too, since the comparison with true fails on null. An empty one
    /// passes, because TrueForAll holds when there is nothing to check; so a ranking whose
    /// LeaderboardConfigs is null, replaced by [], is accepted, while null buckets of a collection
    /// or league are reported.
    /// </summary>
    private static string? Find(List<LeaderboardBucket>? buckets) =>
        buckets?.TrueForAll(bucket => IsWhole(bucket?.Rewards)) == true ? null : "A band of places or one of its rewards is empty.";

    /// <summary>
    /// Null rewards are not whole, but an empty list is. One null reward or undefined currency
    /// among several spoils the list; the IsDefined check matters because an enum can hold a number
    /// that has no name. Rounds of a map and bands of places share this rule.
    /// </summary>
    private static bool IsWhole(List<EventReward>? rewards) =>
        rewards?.TrueForAll(reward => reward != null && Enum.IsDefined(reward.Currency)) == true;
}
