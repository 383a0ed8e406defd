/// <summary>What a treasure chest may hold; the chances change with the videos watched.</summary>
public sealed class GiftBoxRewardSettings : CampaignCustomData
{
    public List<EventReward> RewardsPool { get; set; } = [];

    public List<GitBoxRewardChanceSettings> RewardChanceSettings { get; set; } = [];

    /// <summary>The last chances that so many videos have reached, else the first.</summary>
    public int ChancesFor(int watches) =>
        Math.Max(0, RewardChanceSettings.FindLastIndex(chances => chances?.AdWatchesThreshold <= watches));

    public EventReward? GetWeightedRandomReward(int chanceIndex)
    {
        if (RewardChanceSettings.ElementAtOrDefault(chanceIndex) is not { } chances)
        {
            Log.Error($"[{GetType().Name}]: Attempting to fetch a random reward with an out of range weight settings index");
            return null;
        }

        return Weights.Draw(RewardsPool, chances.RewardWeights);
    }
}

public sealed class GitBoxRewardChanceSettings
{
    public int AdWatchesThreshold { get; set; }

    /// <summary>One for each reward of the pool.</summary>
    public List<float> RewardWeights { get; set; } = [];
}
