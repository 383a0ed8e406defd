using System.Text.Json.Serialization;

namespace Global;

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

    public EventReward(EventReward other) : this(other.Currency, other.Amount, other.ItemId)
    {
    }

    public EventCurrencies Currency { get; set; } = currency;

    public int Amount { get; set; } = amount;

    /// <summary>Which tile back, card pack or the like; empty where the currency says it all.</summary>
    public string ItemId { get; set; } = string.IsNullOrWhiteSpace(itemId) ? "" : itemId;

    public EventReward Clone() => new(this);

    public bool ContentEquals(EventReward? other) =>
        other != null && Currency == other.Currency && Amount == other.Amount && ItemId == other.ItemId;

    public override string ToString() =>
        $"EventReward({Currency}, {Amount}, {(string.IsNullOrEmpty(ItemId) ? "none" : ItemId)})";
}
