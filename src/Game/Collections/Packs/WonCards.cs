namespace Game.Collections;

/// <summary>What a list of rewards puts on the table: piles of one tile back's cards, and coins for the spare ones.</summary>
public sealed record WonCards(
    ProgressionRewardUnlockable Tile, IReadOnlyList<(ProgressionRewardConsumable Card, int Copies)> Piles, int Coins)
{
    public const int Places = 4;

    /// <summary>Null when there is no card among them. The piles lie in the order of the tile back's row.</summary>
    /// <param name="fillsPlaces">Large piles are halved, so that there is more to turn over.</param>
    public static WonCards? In(List<EventReward> rewards, bool fillsPlaces)
    {
        var cards = rewards.FindAll(RewardUtil.IsRewardShardType);
        if (RewardUtil.GetUnlockableFromShard(cards.LastOrDefault()?.ItemId) is not { } tile)
        {
            return null;
        }

        var piles = cards
            .Join(tile.ShardsToUnlock, won => won.ItemId, card => card.ConsumableID, (won, card) => (Card: card, Copies: won.Amount))
            .ToList();
        if (fillsPlaces)
        {
            Halve(piles);
        }

        var coins = rewards.AmountOf(EventCurrencies.CraftingDust);
        return new(tile, [.. piles.OrderBy(pile => tile.ShardsToUnlock.IndexOf(pile.Card)).Take(Places)], coins);
    }

    /// <summary>A half that was split off stays whole.</summary>
    private static void Halve(List<(ProgressionRewardConsumable Card, int Copies)> piles)
    {
        var first = piles.Count;
        for (var turn = 0; turn < first * Places && piles.Count < Places; turn++)
        {
            if (piles[turn % first] is (var card, >= 2 and var copies))
            {
                piles[turn % first] = (card, copies / 2);
                piles.Add((card, copies - copies / 2));
            }
        }
    }
}
