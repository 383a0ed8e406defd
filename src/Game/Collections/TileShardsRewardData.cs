/// <summary>Where some cards went.</summary>
public sealed class TileShardsRewardData
{
    /// <summary>For each tile back its cards, spare ones included, and the coins for those.</summary>
    public OrderedDictionary<ProgressionRewardUnlockable, List<EventReward>> ShardRewardsByTile { get; } = [];

    /// <summary>Coins for each card that no tile back could take.</summary>
    public OrderedDictionary<Rarity, List<EventReward>> SurplusShardRewardsByRarity { get; } = [];

    internal void Add(ProgressionRewardUnlockable tile, EventReward reward)
    {
        ShardRewardsByTile.TryAdd(tile, []);
        ShardRewardsByTile[tile].Add(reward);
        RewardUtil.MergeDuplicateRewards(ShardRewardsByTile[tile]);
    }

    internal void AddSurplus(Rarity rarity, EventReward coins)
    {
        SurplusShardRewardsByRarity.TryAdd(rarity, []);
        SurplusShardRewardsByRarity[rarity].Add(coins);
    }
}
