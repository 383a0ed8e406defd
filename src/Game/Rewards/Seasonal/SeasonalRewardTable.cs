using LuneroCommon;

/// <summary>The settings document "SeasonalRewardBundles".</summary>
public sealed class SeasonalRewardTable
{
    /// <summary>The service's table is ignored.</summary>
    public bool UseLocalData { get; set; }

    public List<SeasonalRewardBundle> SeasonalRewardBundles { get; private set; } = [];

    /// <summary>The gifts as they stand at that time: a yearly one in the last of its seasons that has begun.</summary>
    public List<SeasonalRewardBundle> BundlesAt(DateTime time) => SeasonalRewardBundles.ConvertAll(bundle => bundle.At(time));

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
    /// <summary>Each id is given to a player once. In a yearly gift "{year}" stands for the year in which its season began.</summary>
    public string BundleID { get; set; } = "";

    public string BundleTitleKey { get; set; } = "";

    public string BundleDescKey { get; set; } = "";

    public bool BundleEnabled { get; set; } = true;

    public List<EventReward> Rewards { get; set; } = [];

    /// <summary>What comes in place of the rewards for who has all of them already.</summary>
    public EventReward? Instead { get; set; }

    /// <summary>In UTC, like the end; both are outside the time.</summary>
    public SerializableDateTime? AvailableFromDate { get; set; } = new();

    public SerializableDateTime? AvailableToDate { get; set; } = new();

    /// <summary>The dates hold in every later year too.</summary>
    public bool EveryYear { get; set; }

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

    internal SeasonalRewardBundle At(DateTime time)
    {
        if (!EveryYear || AvailableFromDate?.Date is not { } from || AvailableToDate?.Date is not { } to)
        {
            return this;
        }

        var years = time.Year - from.Year;
        years = Math.Max(0, from.AddYears(years) < time ? years : years - 1);
        return this with
        {
            BundleID = BundleID?.Replace("{year}", $"{from.Year + years}", StringComparison.Ordinal) ?? "",
            AvailableFromDate = new() { Date = from.AddYears(years) },
            AvailableToDate = new() { Date = to.AddYears(Math.Min(years, DateTime.MaxValue.Year - to.Year)) },
        };
    }
}
