using LuneroCommon;

namespace Game.Adverts;

/// <summary>Keeps count of adverts by the day, in one of the local save's two lists: those watched, or those offered.</summary>
internal static class AdUsageBook
{
    /// <summary>A record whose date can't be read counts as none.</summary>
    public static RewardedAdUsage? Latest(this List<RewardedAdUsage> usages, RewardedAdType adType, int subType) =>
        usages.FindLast(usage => usage.AdType == adType && usage.SubType == subType && usage.TimeWatched.Read() != null);

    public static RewardedAdUsage Count(this List<RewardedAdUsage> usages, RewardedAdType adType, int subType)
    {
        var now = Clock.Current.LocalNow;
        usages.RemoveAll(usage => usage.TimeWatched.Read() == null);
        if (usages.Latest(adType, subType) is not { } usage)
        {
            usages.Add(usage = new RewardedAdUsage { AdType = adType, SubType = subType });
        }

        usage.AmountWatched = usage.TimeWatched.Date >= now.Date ? usage.AmountWatched + 1 : 1;
        usage.TimeWatched.Date = now;
        usages.Sort((one, other) => Nullable.Compare(one.TimeWatched.Date, other.TimeWatched.Date));
        return usage;
    }

    public static DateTime? Read(this SerializableDateTime? stored)
    {
        try
        {
            return stored?.Date;
        }
        catch (InvalidCastException)
        {
            Log.Warning($"[AdManager]: The date '{stored!.DateString}' of an advert can't be read, and is forgotten.");
            return stored.Date = null;
        }
    }
}
