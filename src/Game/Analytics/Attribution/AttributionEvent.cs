/// <summary>A milestone or deed that the attribution service knows under a token.</summary>
public sealed class AttributionEvent
{
    /// <summary>What the game posts it by.</summary>
    public string Name { get; init; } = "";

    public string EventCode { get; init; } = "";

    /// <summary>Older versions of the game remembered these on the machine, not with the player.</summary>
    public bool UniqueEvent { get; init; }

    public AttributionReport GetEvent() => new(Name, EventCode);
}

/// <summary>One occurrence of an event; a purchase also says what it brought in.</summary>
public sealed record AttributionReport(string Name, string Token)
{
    public double? Revenue { get; init; }

    public string? Currency { get; init; }

    public string? TransactionId { get; init; }
}
