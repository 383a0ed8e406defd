using Global;

namespace Game.Tests.Rewards;

/// <summary>Winning things in a test, whatever popups show them.</summary>
internal static class Winnings
{
    public static QvPrivateUserStateData Data => UserStateUtil.Data;

    public static ProgressionRewardTable Table => GameData.Instance.RewardTable;

    public static void Win(params EventReward[] rewards)
    {
        RewardManager.Instance.AwardVarious(rewards, "Test", "", Data);
        OpenAll();
    }

    /// <summary>Takes all that popups wait to hand over.</summary>
    public static void OpenAll()
    {
        while (Data.WaitingPrizes is [var prize, ..])
        {
            prize.Pay();
        }

        Data.UnclaimedMatchRewards.ToList().ForEach(reward => RewardManager.Instance.PayUnclaimed(reward));
    }

    /// <summary>As in "Shard_Mint_Lime 2, CraftingDust 5".</summary>
    public static string Told(this IEnumerable<EventReward> rewards) =>
        string.Join(", ", rewards.Select(reward => $"{(reward.ItemId == "" ? reward.Currency : reward.ItemId)} {reward.Amount}"));

    /// <summary>Sets the copies of a tile back's four cards, of which it takes the usual number.</summary>
    public static ProgressionRewardUnlockable Holding(string name, params int[] copies)
    {
        var tile = RewardUtil.GetUnlockable(name)!;
        Data.GenericTileBuckets.RemoveAll(bucket => bucket.TileCollectedID == tile.UnlockableID);
        Data.GenericTileBuckets.Add(new()
        {
            TileCollectedID = tile.UnlockableID,
            ShardThresholdSettings = Table.UnlockablesConfigurationData.ThresholdsFor(tile.Rarity),
        });
        foreach (var (card, count) in tile.ShardsToUnlock.Zip(copies))
        {
            Data.Shards[card.ConsumableID] = count;
        }

        return tile;
    }
}

/// <summary>Always draws the same.</summary>
internal sealed class Loaded(int whole, float part = 0) : Random
{
    public override int Next(int maxValue) => Math.Min(whole, maxValue - 1);

    public override float NextSingle() => part;
}
