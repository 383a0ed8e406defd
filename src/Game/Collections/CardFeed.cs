namespace Game.Collections;

/// <summary>Deals open cards to one tile back, round by round. No card is lost: what it can't use becomes coins.</summary>
internal static class CardFeed
{
    public static void Feed(List<EventReward> rewards, ProgressionRewardUnlockable tile, QvPrivateUserStateData data)
    {
        var thresholds = TileRewardUtil.GetCurrentThresholdSettingsForTile(tile, data) ?? new();
        var places = tile.ShardsToUnlock.ConvertAll(shard =>
            new Place(shard, thresholds.For(shard.Rarity) - RewardUtil.GetShardAmountReal(shard.ConsumableID, data)));
        var coins = 0;
        foreach (var cards in Rarities.All.GroupBy(rarity => TakenAs(rarity, tile), rarity => rewards.CountOf(rarity)))
        {
            var spare = Deal(cards.Sum(), places.FindAll(place => place.Shard.Rarity == cards.Key));
            coins += spare * GameData.Instance.RewardTable.UnlockablesConfigurationData.DuplicateWorthOf(cards.Key);
        }

        rewards.RemoveAll(Rarities.IsRarityShard);
        rewards.AddRange(places.Where(place => place.Received > 0)
            .Select(place => new EventReward(EventCurrencies.Shard, place.Received, place.Shard.ConsumableID)));
        if (coins > 0)
        {
            rewards.Add(new EventReward(EventCurrencies.CraftingDust, coins));
        }
    }

    /// <summary>A rarity that the tile back lacks counts as the nearest that it has.</summary>
    private static Rarity TakenAs(Rarity rarity, ProgressionRewardUnlockable tile) => rarity
        .Choose<Rarity[]>([Rarity.Common, Rarity.Rare], [Rarity.Rare, Rarity.Common], [Rarity.Epic, Rarity.Rare, Rarity.Common])
        .FirstOrDefault(taken => tile.ShardsToUnlock.Exists(shard => shard.Rarity == taken), rarity);

    /// <returns>How many were spare.</returns>
    private static int Deal(int cards, List<Place> places)
    {
        while (cards > 0 && places.FindAll(place => place.Received < place.Missing) is [_, ..] open)
        {
            var round = open.Take(cards).ToList();
            round.ForEach(place => place.Received++);
            cards -= round.Count;
        }

        // Spare cards are shown too, before they turn into coins.
        for (var i = 0; i < cards && places.Count > 0; i++)
        {
            places[i % places.Count].Received++;
        }

        return Math.Max(0, cards);
    }

    private sealed record Place(ProgressionRewardConsumable Shard, int Missing)
    {
        public int Received { get; set; }
    }
}
