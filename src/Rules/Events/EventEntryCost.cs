namespace Global;

/// <summary>What an event charges for an entry.</summary>
public sealed class EventEntryCost
{
    public EventCurrencies Currency { get; set; }

    public int Amount { get; set; }

    public string? ItemId { get; set; }
}
