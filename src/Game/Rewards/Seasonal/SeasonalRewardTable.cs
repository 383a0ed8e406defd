using LuneroCommon;

/// <summary>The settings document "SeasonalRewardBundles".</summary>
public sealed class SeasonalRewardTable
{
    /// <summary>The service's table is ignored.</summary>
    public bool UseLocalData { get; set; }

    public List<SeasonalRewardBundle> SeasonalRewardBundles { get; private set; } = [];

    public void ImportTable(List<SeasonalRewardBundle> bundles)
    {
        if (!UseLocalData)
        {
            TableCheck.Require(bundles.TrueForAll(bundle => bundle is { IsSound: true }), "A gift lacks its rewards or has a bad date.");
            SeasonalRewardBundles = bundles;
        }
    }
}

/// <summary>A gift for all who come by between two dates.</summary>
public sealed record SeasonalRewardBundle
{
    /// <summary>Each id is given to a player once.</summary>
    public string BundleID { get; set; } = "";

    public string BundleTitleKey { get; set; } = "";

    public string BundleDescKey { get; set; } = "";

    public bool BundleEnabled { get; set; } = true;

    public List<EventReward> Rewards { get; set; } = [];

    /// <summary>In UTC, like the end; both are outside the time.</summary>
    public SerializableDateTime? AvailableFromDate { get; set; } = new();

    public SerializableDateTime? AvailableToDate { get; set; } = new();

    internal bool IsSound
    {
        get
        {
            try
            {
                _ = (AvailableFromDate?.Date, AvailableToDate?.Date);
                return TableCheck.IsFull(Rewards);
            }
            catch (InvalidCastException)
            {
                return false;
            }
        }
    }
}
