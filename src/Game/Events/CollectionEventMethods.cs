/// <summary>Things to collect on the board during matches.</summary>
public sealed class CollectionEventMethods : EventMethodsBase
{
    public static CollectionEventMethods Get() => World.Current.Get<CollectionEventMethods>();
}

public enum CollectionTheme
{
    None = 0,
    Music = 1,
    Forest = 2,
    Golf = 3,
}

/// <summary>How a collection event puts its things on the board.</summary>
public sealed class CollectionEventContent
{
    public CollectionTheme Theme { get; set; }

    /// <summary>They lie on a line's last square, not anywhere.</summary>
    public bool ForceRight { get; set; } = true;

    public int MaxItemsPerPaidSwap { get; set; } = 2;

    public int[] PaidSwapItemWeights { get; set; } = [];

    public int WinBonus { get; set; } = 5;
}
