/*
 * Shares out won cards among several tile backs and returns the result by tile back, without
 * changing the rewards or the player's data. For each rarity it lists the places that take such
 * cards, then deals one card at a time: to a place still short of cards, else as a spare with
 * coins beside it, else as surplus coins alone. Place keeps count of what is still missing as the
 * cards are dealt.
 */
namespace Game.Collections;

/// <summary>Scatters open cards over several tile backs, each to a place that still needs it.</summary>
internal static class CardSpread
{
    public static TileShardsRewardData Spread(
        List<EventReward> rewards, List<ProgressionRewardUnlockable> tiles, QvPrivateUserStateData data)
    {
        var result = new TileShardsRewardData();
        foreach (var rarity in Rarities.All)
        {
            var worth = GameData.Instance.RewardTable.UnlockablesConfigurationData.DuplicateWorthOf(rarity);
            // One place for each shard of this rarity on each tile back, so a card never goes to a
            // place of another rarity.
            var places = tiles
                .SelectMany(
                    tile => tile.ShardsToUnlock.Where(shard => shard.Rarity == rarity), (tile, shard) => new Place(tile, shard, data))
                .ToList();
            // With three cards and two places that lack one each, the first two cards fill them
            // and the third is spare.
            for (var left = rewards.CountOf(rarity); left > 0; left--)
            {
                var coins = new EventReward(EventCurrencies.CraftingDust, worth);
                if (places.FindAll(place => place.Missing > 0).PickOne() is { } open)
                {
                    open.Missing--;
                    result.Add(open.Tile, open.Card);
                }
                else if (PlaceForSpare(places, result) is { } full)
                {
                    // The spare card is listed along with its coins, so the player sees what was
                    // turned into them.
                    result.Add(full.Tile, full.Card);
                    result.Add(full.Tile, coins);
                }
                else
                {
                    // Reached only if none of the tile backs has a shard of this rarity.
                    result.AddSurplus(rarity, coins);
                }
            }
        }

        return result;
    }

    /// <summary>With a tile back that is shown anyway, so that no popup opens for spare cards alone.</summary>
    private static Place? PlaceForSpare(List<Place> places, TileShardsRewardData result) =>
        places.Take(1).Where(first => result.ShardRewardsByTile.ContainsKey(first.Tile))
            .Concat(result.ShardRewardsByTile.Keys.SelectMany(tile => places.Where(place => place.Tile == tile)))
            .Concat(places)
            .FirstOrDefault();

    private sealed class Place(ProgressionRewardUnlockable tile, ProgressionRewardConsumable shard, QvPrivateUserStateData data)
    {
        public ProgressionRewardUnlockable Tile => tile;

        /// <summary>
        /// Worked out once from the player's data and then counted down by Spread, as the data
        /// doesn't change meanwhile. At zero or below the place is full and takes only spare cards.
        /// </summary>
        public int Missing { get; set; } =
            RewardUtil.GetShardThreshold(shard.ConsumableID, data) - RewardUtil.GetShardAmountReal(shard.ConsumableID, data);

        public EventReward Card => new(EventCurrencies.Shard, 1, shard.ConsumableID);
    }
}
