using LuneroCommon;

/// <summary>The two boxes of the shop that videos open.</summary>
public sealed class RewardedVideoGiftboxesUserState
{
    public GiftboxUserState Giftbox1 { get; set; } = new();

    public GiftboxUserState Giftbox2 { get; set; } = new();

    public sealed class GiftboxUserState
    {
        /// <summary>Null until the shop has drawn one.</summary>
        public ShopGiftboxData? Giftbox { get; set; }

        /// <summary>When an opened box is replaced by a new one.</summary>
        public SerializableDateTime? NewAt { get; set; }

        public int Watches { get; set; }
    }
}

/// <summary>What may be in such a box, and what it takes to open it.</summary>
public sealed class ShopGiftboxData
{
    /// <summary>Boxes that differ only in their cooldown or weight are the same.</summary>
    public static IEqualityComparer<ShopGiftboxData?> CloseEnoughComparer { get; } = EqualityComparer<ShopGiftboxData?>.Create(
        (one, other) => one?.Essence == other?.Essence, box => box?.Essence.GetHashCode() ?? 0);

    public EventCurrencies EventCurrency { get; set; }

    public int Min { get; set; }

    public int Max { get; set; }

    /// <summary>Videos that open the box.</summary>
    public int Views { get; set; }

    /// <summary>Minutes until the next box.</summary>
    public int Cooldown { get; set; }

    public int Weight { get; set; }

    private (EventCurrencies, int, int, int) Essence => (EventCurrency, Min, Max, Views);
}
