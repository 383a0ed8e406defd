public enum OrderState
{
    Waiting,

    /// <summary>No answer so far. If the service says yes later, the goods come then.</summary>
    Delayed,
    Delivered,

    /// <summary>Nothing was charged.</summary>
    Refused,
}

/// <summary>A purchase as screens see it. They hear of its changes from <see cref="Purchases.Changed"/>.</summary>
public sealed class Order(OpenPurchase purchase)
{
    public OpenPurchase Purchase => purchase;

    public OrderState State { get; internal set; }

    public bool IsOpen => State is OrderState.Waiting or OrderState.Delayed;

    /// <summary>Whoever placed it.</summary>
    internal Action<OrderState>? Told { get; init; }
}
