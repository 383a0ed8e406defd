/*
 * Picks one tile back by weighted chance. Choose settles the fixed cases first, then gathers the
 * candidates, has Weigh score each against the pack's rewards, and lets Draw pick in proportion to
 * those scores. Tell logs each score and each step of the draw.
 */
namespace Game.Collections;

/// <summary>Draws the tile back that a pack's cards go to. Those that can use more of them are more likely.</summary>
internal static class TileDraw
{
    public static ProgressionRewardUnlockable? Choose(List<EventReward> rewards, QvPrivateUserStateData data, ThemedUnlockableSet? set)
    {
        if (RewardUtil.IsGraduationDue)
        {
            return RewardUtil.GetUnlockable(RewardTerms.TILEBACK_DIPLOMA_ID);
        }

        // A player who owns no common generic tile back yet feeds the common one in progress,
        // without any draw.
        if (set == null
            && TileRewardUtil.GetCurrentIndexForGenericBucket(Rarity.Common, data) == 0
            && TileRewardUtil.GetCurrentTileForBucketType(Rarity.Common, data) is { } first)
        {
            return first;
        }

        // Without a set, the tile backs in the buckets compete; with one, those of the set that
        // are still missing.
        var candidates = set == null
            ? TileRewardUtil.GetTilesInCurrentGenericBuckets(data)
            : TileRewardUtil.GetUncollectedTilesFromThemedSet(set, data);
        // Draw gives null when all candidates weigh zero, and then PickOne chooses among them
        // regardless of weight.
        return candidates.Count == 0
            ? TileRewardUtil.GetAllTilesOfType(TileCollectionType.Generic).PickOne()
            : Draw(candidates, candidates.ConvertAll(tile => Weigh(tile, rewards, data))) ?? candidates.PickOne();
    }

    private static int Weigh(ProgressionRewardUnlockable tile, List<EventReward> rewards, QvPrivateUserStateData data)
    {
        var weight = 0;
        // A rarity counts once however many rewards carry its currency, so the number of cards
        // does not change the weight.
        foreach (var rarity in Rarities.All.Where(rarity => rewards.Exists(reward => reward.Currency == rarity.Currency())))
        {
            // An amount of -1 marks a card with enough copies, so only a card that is still open
            // adds its rarity's power.
            if (tile.ShardsToUnlock.Exists(shard => shard.Rarity == rarity && RewardUtil.GetShardAmount(shard.ConsumableID, data) >= 0))
            {
                var power = rarity.Choose(
                    RewardTerms.SHARD_GEN_COMMON_FILL_POWER, RewardTerms.SHARD_GEN_RARE_FILL_POWER, RewardTerms.SHARD_GEN_EPIC_FILL_POWER);
                Tell($"{tile.UnlockableName} {rarity.ToString().ToLowerInvariant()}Power to add -> {power}");
                weight += power;
            }
        }

        Tell($"{tile.UnlockableName} For shard {tile.UnlockableID}, final rarity fill power is {weight}.");
        return weight;
    }

    /// <summary>Null when none has any weight.</summary>
    private static ProgressionRewardUnlockable? Draw(List<ProgressionRewardUnlockable> tiles, List<int> weights)
    {
        var total = weights.Sum();
        var drawn = Luck.Current.Random.Next(total);
        Tell($"Adding all tiles together ({tiles.Count} tiles) totalFillPower: {total}.");
        Tell($"randomValue: {drawn}.");
        var sum = 0;
        // Weights 5, 0 and 3 make a total of 8: a drawn 0 to 4 takes the first tile back, 5 to 7
        // the third. With a total of zero there is nothing to visit.
        foreach (var (tile, weight) in tiles.Zip(weights).Where(pair => pair.Second > 0))
        {
            sum += weight;
            Tell($"new cumulativePower: {sum}.");
            if (drawn < sum)
            {
                Tell($"randomValue {drawn} less than cumulativePower {sum}, returning {tile.UnlockableID}.");
                return tile;
            }
        }

        return null;
    }

    private static void Tell(string step) => Log.Info($"<color=magenta>[TILEREWARD] {step}</color>");
}
