using System.Text.Json.Serialization;

namespace Global;

/// <param name="Id">The same on all of the player's machines.</param>
public sealed record RewardPart(string Id, int Amount);

/// <summary>What a match, a place or a task gives.</summary>
[method: JsonConstructor]
public sealed class EventReward(EventCurrencies currency, int amount, string? itemId)
{
    public EventReward(EventCurrencies currency, int amount) : this(currency, amount, "")
    {
    }

    public EventReward(EventCurrencies currency, string? itemId) : this(currency, 0, itemId)
    {
    }

    public EventReward(EventReward other) : this(other.Currency, other.Amount, other.ItemId) => Parts = other.Parts;

    public EventCurrencies Currency { get; set; } = currency;

    public int Amount { get; set; } = amount;

    /// <summary>Which tile back, card pack or the like; empty where the currency says it all.</summary>
    public string ItemId { get; set; } = string.IsNullOrWhiteSpace(itemId) ? "" : itemId;

    /// <summary>Of money, chests and packs that wait to be paid: what they were won with. The rest of the amount has no name.</summary>
    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)]
    public List<RewardPart>? Parts { get; set; }

    public EventReward Clone() => new(this);

    /// <summary>Takes in another of the same kind.</summary>
    public void Add(EventReward other)
    {
        Amount += other.Amount;
        Parts = other.Parts == null ? Parts : [.. Parts ?? [], .. other.Parts];
    }

    public bool ContentEquals(EventReward? other) =>
        other != null && Currency == other.Currency && Amount == other.Amount && ItemId == other.ItemId;

    public override string ToString() =>
        $"EventReward({Currency}, {Amount}, {(string.IsNullOrEmpty(ItemId) ? "none" : ItemId)})";
}
