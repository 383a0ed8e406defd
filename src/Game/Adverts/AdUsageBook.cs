/*
 * Swaps the latest record of an advert type and subtype for a new one that carries the time and
 * the day's count. Count finds the old record through Latest and replaces it through Exchange.
 * Exchange sorts by date, oldest first, and Latest relies on that order when it searches from the
 * end.
 */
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
        // Must come first, because the code below and the sort read the dates directly, where an
        // unreadable one throws.
        usages.RemoveAll(usage => usage.TimeWatched.Read() == null);
        var last = usages.Latest(adType, subType);
        // Three counted earlier today make 4; after a last one yesterday, or none, the count
        // starts at 1.
        var usage = new RewardedAdUsage
        {
            AdType = adType,
            SubType = subType,
            TimeWatched = new() { Date = now },
            AmountWatched = last?.TimeWatched.Date?.Date == now.Date ? last.AmountWatched + 1 : 1,
        };
        usages.Exchange(last, usage);
        return usage;
    }

    /// <summary>
    /// A null old removes nothing and a null usage adds nothing, so either half works alone.
    /// </summary>
    public static void Exchange(this List<RewardedAdUsage> usages, RewardedAdUsage? old, RewardedAdUsage? usage)
    {
        usages.RemoveAll(known => known == old);
        if (usage != null)
        {
            usages.Add(usage);
        }

        usages.Sort((one, other) => Nullable.Compare(one.TimeWatched.Date, other.TimeWatched.Date));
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
