/*
 * Fills the shop's card offer at random, up to the number of stacks configured for each rarity.
 * Generate gathers the candidates of each rarity, empties the player's present list, then deals
 * cards in rounds until nothing is wanted. The new stacks are only returned, so the caller has to
 * store them.
 */
using BrastelApi;

namespace Game.Collections;

/// <summary>Puts together the shop's stacks from the cards that the player is after.</summary>
internal static class CardStacks
{
    private static UnlockablesConfigurationData Configuration => GameData.Instance.RewardTable.UnlockablesConfigurationData;

    public static List<CardStackData> Generate(QvPrivateUserStateData data)
    {
        // A negative target counts as 0. Left negative, it would cancel out another rarity's
        // target in the sum that keeps the loop below running.
        var wanted = Rarities.All.ToDictionary(
            rarity => rarity, rarity => Math.Max(0, Configuration.CardStacksFor(rarity).TargetAmountOfStacks));
        // Has to run before CardStacks is cleared, because Candidates compares with the stacks
        // still on offer. A rarity with no target of its own keeps its whole list, which is used
        // only if a lower rarity runs short.
        var cards = Rarities.All.ToDictionary(rarity => rarity, rarity => Candidates(rarity, wanted[rarity] > 0, data));
        var isEpicOnly = wanted[Rarity.Common] + wanted[Rarity.Rare] == 0;
        data.CardStacks.Clear();

        var stacks = new List<CardStackData>();
        // A round makes at most one stack per rarity, so targets of 2, 1 and 1 mix the rarities
        // instead of grouping them. Each visit lowers a count, moves it up a rarity or drops it at
        // Epic, and so the loop ends.
        while (wanted.Values.Sum() > 0)
        {
            foreach (var rarity in Rarities.All.Where(rarity => wanted[rarity] > 0))
            {
                if (cards[rarity].PickOne() is { } card)
                {
                    // When only Epic was asked for, the first CARD_STACK_EPIC_ONLY_COIN_GEN stacks
                    // cost coins and those after them gems. Otherwise the price is in coins.
                    stacks.Add(Make(card, rarity, forGems: isEpicOnly && stacks.Count >= RewardTerms.CARD_STACK_EPIC_ONLY_COIN_GEN));
                    cards[rarity].Remove(card);
                    wanted[rarity]--;
                    continue;
                }

                if (rarity != Rarity.Epic)
                {
                    // The shortfall goes to the next rarity: with 3 Common wanted and one
                    // candidate, one stack is made and 2 are added to Rare.
                    wanted[rarity + 1] += wanted[rarity];
                }

                wanted[rarity] = 0;
            }
        }

        return stacks;
    }

    /// <param name="preferNew">Leaves out what is on offer now, if there is a choice.</param>
    private static List<string> Candidates(Rarity rarity, bool preferNew, QvPrivateUserStateData data)
    {
        var cards = TileRewardUtil.GetShardsAndAmountsCollectible(rarity, data).Select(card => card.ShardID).Where(IsInSeason).ToList();
        // A lone candidate stays even when it is on offer now, as the rarity would otherwise have
        // nothing to sell.
        if (preferNew && cards.Count >= 2)
        {
            cards.RemoveAll(card => data.CardStacks.Exists(stack => stack.CardID == card));
        }

        return cards;
    }

    /// <summary>A set's cards are sold only while its journey runs.</summary>
    private static bool IsInSeason(string card) =>
        RewardUtil.GetThemedSetForShard(card) is not { } set || RewardUtil.GetActiveHappeningAssociatedWithThemedSet(set) != null;

    private static CardStackData Make(string card, Rarity rarity, bool forGems)
    {
        var settings = Configuration.CardStacksFor(rarity);
        return new CardStackData
        {
            StackUpdatedOn = new() { Date = ServerTimeUtil.GetServerTime() },
            CardID = card,
            AmountOfCards = settings.CardAmountAwarded,
            PurchaseCost = forGems ? settings.StackGemCost : settings.StackCoinCost,
            PurchaseCurrency = forGems ? BrastelConfig.CurrencyId.Gem : BrastelConfig.CurrencyId.CustomCurrency1,
        };
    }
}
