namespace Service.Store;

/// <summary>What answering a request has cost.</summary>
public sealed class Bill
{
    /// <summary>All but the changes, counted in plain requests.</summary>
    public double Requests { get; set; } = 1;

    /// <summary>Written or removed, also by a change that was undone.</summary>
    public long Rows { get; set; }

    /// <summary>By which the store has grown.</summary>
    public long Bytes { get; set; }

    /// <summary>How many they may become.</summary>
    public double Room { get; init; } = double.PositiveInfinity;
}
