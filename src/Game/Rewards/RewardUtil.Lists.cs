/*
 * Tells what kind a reward is by its currency, and makes lists of rewards ready to be given.
 * ValidateMergeRewardsList is the main path: it copies and tidies the rewards, merges equal ones,
 * draws rarities for open cards, assigns those to the cards of one tile back, merges again, drops
 * what can't be given and puts some kinds last. The order matters, as each step works on what the
 * one before has produced. MergeDuplicateRewards, MoveRewardsToLast and DrawOpenRarities change
 * the list they are given, so a caller who needs the old one must pass a copy.
 */
using static Global.EventCurrencies;

/// <summary>What kind a reward is, and lists of rewards made ready to be given.</summary>
public static partial class RewardUtil
{
    /// <summary>
    /// None and LevelRequirement are defined currencies too, so they have to come before the
    /// IsValidCurrency arm or they would count as consumables. A number that the enum doesn't
    /// define throws.
    /// </summary>
    public static ProgressionRewardType GetProgressionRewardType(EventReward reward) => reward.Currency switch
    {
        None or LevelRequirement => ProgressionRewardType.None,
        TileBack => ProgressionRewardType.Unlockable,
        _ when IsValidCurrency(reward.Currency) => ProgressionRewardType.Consumable,
        _ => throw new ArgumentOutOfRangeException(nameof(reward), reward.Currency, null),
    };

    /// <summary>It is counted somewhere on the home screen, and flies there.</summary>
    public static bool IsRewardTopBarCurrency(EventCurrencies currency) => currency
        is Ticket or Gem or XP or CraftingDust or Collectable or MiniGameTicket or MiniGameBooster or Wildcard or GlobalLeaderboardPoint;

    /// <summary>
    /// A box comes either as Lootbox, with its item id telling which, or as a currency of its own
    /// for each chest and pack.
    /// </summary>
    public static bool IsRewardLootboxType(EventReward reward) =>
        reward.Currency == Lootbox || IsRewardCurrencyChestType(reward) || IsRewardCardPackType(reward);

    public static bool IsRewardCurrencyChestType(EventReward reward) =>
        reward.Currency is CurrencyChestBronze or CurrencyChestSilver or CurrencyChestGold or CurrencyChestPlatinum;

    public static bool IsRewardCardPackType(EventReward reward) => reward.Currency is CardPackCommon or CardPackRare or CardPackEpic;

    /// <summary>
    /// Covers plain cards, whose rarity may still be open, and cards whose currency already states
    /// the rarity.
    /// </summary>
    public static bool IsRewardShardType(EventReward reward) => reward.Currency == Shard || reward.IsRarityShard();

    /// <summary>
    /// Rejects numbers without an enum member. None is defined and so passes.
    /// </summary>
    public static bool IsValidCurrency(EventCurrencies value) => Enum.IsDefined(value);

    /// <summary>Cards, and nothing else but coins.</summary>
    public static bool IsRewardListSuitableForCardPack(List<EventReward> rewards) =>
        rewards.Exists(IsRewardShardType) && rewards.TrueForAll(reward => IsRewardShardType(reward) || reward.Currency == CraftingDust);

    /// <summary>
    /// Such cards have a rarity, but it isn't decided yet which tile's cards they are.
    /// </summary>
    public static bool RewardListHasUnassignedRarityShards(List<EventReward> rewards) => rewards.Exists(Rarities.IsRarityShard);

    public static bool RewardListHasUngeneratedShards(List<EventReward> rewards) =>
        rewards.Exists(reward => reward.Currency == Shard && string.IsNullOrEmpty(reward.ItemId));

    /// <summary>The first of each kind gets the sum, in the list itself.</summary>
    [return: System.Diagnostics.CodeAnalysis.NotNullIfNotNull(nameof(rewards))]
    public static List<EventReward>? MergeDuplicateRewards(List<EventReward>? rewards)
    {
        // Goes backwards, so that removing an entry shifts only those already seen; the first
        // entry has none before it to join. For Gem 5, XP 10, Gem 3 the last finds index 0, and
        // Gem 8, XP 10 remain. A null list starts at -1, skips the loop and comes back as null.
        for (var i = (rewards?.Count ?? 0) - 1; i > 0; i--)
        {
            var reward = rewards![i];
            // The search finds the entry itself at the latest, so a smaller index means an earlier
            // one of the same currency and id.
            if (rewards.FindIndex(other => other.Currency == reward.Currency && other.ItemId == reward.ItemId) is var first && first < i)
            {
                // Changes the reward object itself, not just the list. That is why
                // ValidateMergeRewardsList merges copies.
                rewards[first].Add(reward);
                rewards.RemoveAt(i);
            }
        }

        return rewards;
    }

    /// <summary>A new list of copies: merged, and without what can't be given now.</summary>
    /// <param name="enforcedTile">Gets the open cards; without one a tile back is drawn.</param>
    /// <param name="autoAssignShards">Decides which cards the open ones are.</param>
    public static List<EventReward> ValidateMergeRewardsList(
        IEnumerable<EventReward> rewards,
        QvPrivateUserStateData data,
        ProgressionRewardUnlockable? enforcedTile = null,
        bool autoAssignShards = true)
    {
        // Filtered before Tidied, which would fail on null. Tidied before the merge, so that two
        // gem rewards with different, meaningless ids become one.
        var result = MergeDuplicateRewards([.. rewards.Where(reward => reward != null && IsValidCurrency(reward.Currency)).Select(Tidied)]);
        if (autoAssignShards)
        {
            DrawOpenRarities(result);
            // Asked after the draw, because drawing turns plain cards into just these rarity
            // cards.
            if (RewardListHasUnassignedRarityShards(result))
            {
                var set = TileRewardUtil.GetBestThemedSetForDistribution(result);
                // The enforced tile wins, then the best one for this distribution; the wildcard
                // tile back takes the cards when neither exists.
                var tile = enforcedTile ?? TileRewardUtil.GetBestTileForShardDistribution(result, data, set) ?? Table.WildcardTileBack;
                TileRewardUtil.AssignShardsForTileback(ref result, tile, data);
                // Assigned cards can match cards that the list already named, so equal ones are
                // joined once more, in the list itself.
                MergeDuplicateRewards(result);
            }
        }

        // Comes after the assignment, so that the cards it made are checked as well.
        result.RemoveAll(reward => !CanBeGiven(reward, data));
        // Each call moves its kind to the very end, so the last call wins: Collectable, Gem,
        // MiniGameTicket becomes Gem, MiniGameTicket, Collectable.
        MoveRewardsToLast(MiniGameTicket, result);
        MoveRewardsToLast(MiniGameBooster, result);
        MoveRewardsToLast(Collectable, result);
        return result;
    }

    /// <summary>Replaces all plain cards of the list by cards of drawn rarities.</summary>
    public static void GenerateShardsWithRarity(ref List<EventReward> rewards, ChanceSettings chanceSettings, Random? random = null)
    {
        var cards = rewards.FindAll(reward => reward.Currency == Shard);
        rewards.RemoveAll(cards.Contains);
        // Amounts count, not entries. If they add up to less than 1, the plain cards are gone and
        // nothing replaces them.
        var count = cards.Sum(card => card.Amount);
        if (count < 1)
        {
            return;
        }

        // The diploma's cards replace the draw whatever the count was: 3 plain cards also become 9
        // common and 1 rare. Chances, random and a set's id are not used then.
        if (IsGraduationDue)
        {
            rewards.AddRange(GraduationCards());
            return;
        }

        // One set for the whole draw: the first one named by a card is passed on to all the drawn
        // cards, including those from cards that named none.
        var set = cards.Find(card => TileRewardUtil.IsIdForThemedSet(card.ItemId))?.ItemId;
        // Rolls once per card and makes one reward per rarity, ordered by rarity. Five cards that
        // roll three commons, a rare and an epic give amounts of 3, 1 and 1. A caller that passes
        // its own Random decides the sequence of rolls.
        rewards.AddRange(Enumerable.Range(0, count)
            .CountBy(_ => chanceSettings.Roll(random ?? Luck.Current.Random))
            .OrderBy(drawn => drawn.Key)
            .Select(drawn => new EventReward(drawn.Key.Currency(), drawn.Value, set)));
    }

    /// <summary>
    /// The order within the moved rewards, and within the others, stays the same.
    /// </summary>
    public static void MoveRewardsToLast(EventCurrencies currency, List<EventReward> validatedRewards)
    {
        var moved = validatedRewards.FindAll(reward => reward.Currency == currency);
        validatedRewards.RemoveAll(moved.Contains);
        validatedRewards.AddRange(moved);
    }

    public static List<EventReward> ConvertToEventRewardList(IEnumerable<ProgressionRewardContainer> progressionRewardContainers) =>
        [.. progressionRewardContainers.Select(container => container.ToEventReward())];

    /// <summary>
    /// Keeps a null for a reward without a container, so the result has as many entries as the
    /// input and its user must skip the nulls.
    /// </summary>
    public static List<ProgressionRewardContainer?> ConvertToProgressionRewardContainerList(IEnumerable<EventReward> serializedRewards) =>
        [.. serializedRewards.Select(reward => reward.ToProgressionRewardContainer())];

    /// <summary>Just what the diploma takes.</summary>
    internal static List<EventReward> GraduationCards() => [new(ShardCommon, 9), new(ShardRare, 1)];

    /// <summary>Gives a rarity to the cards that name no card, and leaves the others as they are.</summary>
    internal static void DrawOpenRarities(List<EventReward> rewards)
    {
        // A set's id narrows the choice but names no card, so these count as open too.
        var open = rewards.FindAll(reward =>
            reward.Currency == Shard && (reward.ItemId == "" || TileRewardUtil.IsIdForThemedSet(reward.ItemId)));
        rewards.RemoveAll(open.Contains);
        // Works on the separate list, so cards that name a card can't be drawn anew. With no open
        // cards it returns early, even when the graduation is due.
        GenerateShardsWithRarity(ref open, Table.UnlockablesConfigurationData.NonLootboxChanceSettings);
        rewards.AddRange(open);
    }

    /// <summary>A copy whose item id is empty where it says nothing, and whole where it names a tile back.</summary>
    private static EventReward Tidied(EventReward reward) => new(reward.Currency, reward.Amount, reward.Currency switch
    {
        Ticket or Gem or XP or CraftingDust or Collectable or Wildcard or GlobalLeaderboardPoint => "",
        TileBack => RewardTerms.GetFullRewardID(RewardTerms.TILEBACK_PREFIX, reward.ItemId),
        _ => reward.ItemId,
    })
    {
        // The constructor doesn't take the parts, so without this line the copy would lose them.
        Parts = reward.Parts,
    };

    /// <summary>
    /// A tile back is judged by whether it is known and still missing, not by its amount.
    /// Collectables and leaderboard points are refused without a running event; with one their
    /// guard fails and they reach the last arm, where 5 passes and 0 doesn't. None and
    /// LevelRequirement stay in the list.
    /// </summary>
    private static bool CanBeGiven(EventReward reward, QvPrivateUserStateData data) => reward.Currency switch
    {
        None or LevelRequirement => true,
        TileBack => UnlockableExists(reward.ItemId, data) && !IsUnlockableAcquired(reward.ItemId, data),
        Collectable when !CollectionEventMethods.Get().HasActiveHappening() => false,
        GlobalLeaderboardPoint when !GlobalLeaderboardEventMethods.Get().HasActiveHappening() => false,
        _ => reward.Amount > 0,
    };
}
