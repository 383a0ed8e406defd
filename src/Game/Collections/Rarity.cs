namespace Global;

public enum Rarity
{
    Common = 0,
    Rare = 1,
    Epic = 2,
}

public enum TileCollectionType
{
    /// <summary>Collected from the cards of any pack.</summary>
    Generic = 0,

    /// <summary>Collected from the cards of its set.</summary>
    Themed = 1,

    /// <summary>Has no cards and is given whole.</summary>
    Independent = 2,
}

/// <summary>Cards of a rarity are a currency as long as it is open which cards they are.</summary>
public static class Rarities
{
    public static IReadOnlyList<Rarity> All { get; } = [Rarity.Common, Rarity.Rare, Rarity.Epic];

    public static EventCurrencies Currency(this Rarity rarity) =>
        rarity.Choose(EventCurrencies.ShardCommon, EventCurrencies.ShardRare, EventCurrencies.ShardEpic);

    public static bool IsRarityShard(this EventReward reward) =>
        reward.Currency is EventCurrencies.ShardCommon or EventCurrencies.ShardRare or EventCurrencies.ShardEpic;

    /// <summary>How many open cards of that rarity the rewards hold.</summary>
    public static int CountOf(this IEnumerable<EventReward> rewards, Rarity rarity) => rewards.AmountOf(rarity.Currency());

    public static T Choose<T>(this Rarity rarity, T common, T rare, T epic) => rarity switch
    {
        Rarity.Common => common,
        Rarity.Rare => rare,
        Rarity.Epic => epic,
        _ => throw new ArgumentOutOfRangeException(nameof(rarity), rarity, null),
    };
}
