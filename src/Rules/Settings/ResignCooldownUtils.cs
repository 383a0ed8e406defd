using Base;
using LuneroCommon;

namespace Global;

/// <summary>Who gives up too many matches waits for the next random one. All times are the service's.</summary>
public static class ResignCooldownUtils
{
    private const string Prefix = "<color=cyan>[ResignCooldownUtils]:</color> ";

    public static bool AreResignationsOverLimit(
        ResignCooldownSettings settings, IReadOnlyCollection<SerializableDateTime> dates)
    {
        var limit = settings.TrackedResignationsPerPeriod;
        Log.Info($"{Prefix}{dates.Count} Resignations passed, max allowed {limit}");
        return limit > 0 && dates.Count >= limit;
    }

    /// <summary>The resignations that still count, oldest first and no more than the limit.</summary>
    public static List<SerializableDateTime> RemoveExpiredAndExcessResignations(
        ResignCooldownSettings settings,
        IReadOnlyCollection<SerializableDateTime>? dates,
        DateTime serverTime,
        out bool hasRemovedAny)
    {
        if (dates == null)
        {
            Log.Error($"{Prefix}Resignations list is null");
            dates = [];
        }

        var period = TimeSpan.FromHours(settings.PeriodLengthHours);
        var cutOff = serverTime - period;
        Log.Info($"{Prefix}Checking for dates before {cutOff}");
        var counting = dates
            .Where(date => cutOff.IsBefore(date.Date, period))
            .OrderBy(date => date.Date)
            .TakeLast(settings.TrackedResignationsPerPeriod)
            .ToList();
        Log.Info($"{Prefix}{counting.Count} Resignations still within cooldown period");
        hasRemovedAny = counting.Count < dates.Count;
        return counting;
    }

    /// <summary>Time until the oldest resignation stops counting; zero or less when nothing is blocked.</summary>
    /// <param name="dates">The list as <see cref="RemoveExpiredAndExcessResignations"/> left it.</param>
    public static TimeSpan GetSuspensionTimeRemaining(
        ResignCooldownSettings settings, IReadOnlyList<SerializableDateTime> dates, DateTime serverTime) =>
        settings.TrackedResignationsPerPeriod > 0 && dates.Count >= settings.TrackedResignationsPerPeriod
            ? (dates[0].Date ?? serverTime) - serverTime.AddHours(-settings.PeriodLengthHours)
            : TimeSpan.Zero;

    /// <summary>The two numbers that a player reads. A long wait has more than 23 hours.</summary>
    public static (int Hours, int Minutes) ToHoursAndMinutes(TimeSpan remaining) =>
        ((int)remaining.TotalHours, remaining.Minutes);
}
