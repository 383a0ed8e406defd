using System.Globalization;
using MorlenConnector;
using Service.Files;

namespace Service.Documents;

public enum HappeningRepeat
{
    Never,
    Daily,
    Weekly,
    Monthly,
}

/// <summary>A timed event and how often it comes.</summary>
/// <param name="Id">Tells happenings apart; each instance adds its day.</param>
/// <param name="BaseType">One of four texts; any other would spoil the whole list for games.</param>
/// <param name="Start">The first start, in UTC.</param>
/// <param name="Duration">How long it runs; without it, until it comes again.</param>
/// <param name="AnnouncedBefore">How long before the start players hear of it.</param>
/// <param name="RewardTime">How long after the end rewards can be fetched.</param>
/// <param name="CustomJson">What the game wants to know about it.</param>
/// <param name="Every">It comes every so many days, weeks or months.</param>
/// <param name="Turns">In place of <paramref name="CustomJson"/>: each instance takes the next, round and round.</param>
/// <param name="Days">In place of a turn: what the instance takes that runs on a day of the year, as "12-24".</param>
public sealed record HappeningPlan(
    long Id,
    string Name,
    string BaseType,
    string Type,
    DateTime Start,
    TimeSpan? Duration = null,
    HappeningRepeat Repeat = HappeningRepeat.Never,
    TimeSpan AnnouncedBefore = default,
    TimeSpan RewardTime = default,
    int Priority = 0,
    string? RoomTemplateName = null,
    Dictionary<string, string>? Resources = null,
    string? CustomJson = null,
    int Every = 1,
    List<string>? Turns = null,
    Dictionary<string, string>? Days = null)
{
    private static readonly string[] BaseTypes = ["gameEvent", "crossPromo", "offering", "message"];

    public static List<HappeningPlan> Read(string text)
    {
        // A start with an offset arrives in this machine's own time.
        var plans = ContentJson.Read<List<HappeningPlan>>(text)
            .ConvertAll(plan => plan.Start.Kind == DateTimeKind.Local ? plan with { Start = plan.Start.ToUniversalTime() } : plan);
        foreach (var plan in plans)
        {
            if (!BaseTypes.Contains(plan.BaseType))
            {
                throw ContentJson.Bad(text, plan.BaseType, $"The base type must be one of {string.Join(", ", BaseTypes)}.");
            }

            if (plan is { Duration: null, Repeat: HappeningRepeat.Never } || plan.Duration <= TimeSpan.Zero)
            {
                throw ContentJson.Bad(text, plan.Name, "It needs a duration.");
            }

            if (plan.Every is < 1 or > 366)
            {
                throw ContentJson.Bad(text, plan.Name, "It must come every 1 to 366 days, weeks or months.");
            }

            if (plan.Days?.Keys.FirstOrDefault(day => !IsDayOfTheYear(day)) is { } wrong)
            {
                throw ContentJson.Bad(text, wrong, "A day of the year is written as month and day, as 12-24.");
            }

            if (plans.Count(other => other.Id == plan.Id) > 1)
            {
                throw ContentJson.Bad(text, plan.Name, $"There are two happenings with the id {plan.Id}.");
            }
        }

        return plans;
    }

    /// <summary>All instances of which players notice something within a span of time, from announcement to last reward.</summary>
    public IEnumerable<ScheduledHappeningInstance> Between(DateTime from, DateTime to, DateTime now)
    {
        for (var count = 0; StartOf(count) is { } start && start - AnnouncedBefore < to; count++)
        {
            var end = Duration is { } duration ? start + duration : StartOf(count + 1)!.Value;
            if (end + RewardTime > from)
            {
                yield return Instance(count, start, end, now);
            }
        }
    }

    private static bool IsDayOfTheYear(string day) =>
        DateTime.TryParseExact($"2000-{day}", "yyyy-MM-dd", CultureInfo.InvariantCulture, DateTimeStyles.None, out _);

    private DateTime? StartOf(int count) => Repeat switch
    {
        HappeningRepeat.Daily => Start.AddDays(count * Every),
        HappeningRepeat.Weekly => Start.AddDays(7 * count * Every),
        HappeningRepeat.Monthly => Start.AddMonths(count * Every),
        _ => count == 0 ? Start : null,
    };

    private ScheduledHappeningInstance Instance(int count, DateTime start, DateTime end, DateTime now) => new()
    {
        ApplicationId = Players.People.ApplicationId,
        Priority = Priority,
        Id = string.Create(CultureInfo.InvariantCulture, $"{Id}-{start:yyyyMMdd}"),
        HappeningId = Id,
        Name = Name,
        BaseType = BaseType,
        Type = Type,
        Published = true,
        StartTimeUtcEpochMs = Milliseconds(start - DateTime.UnixEpoch),
        CurrentTimeUtcEpochMs = Milliseconds(now - DateTime.UnixEpoch),
        MsUntilAnnounce = Milliseconds(start - AnnouncedBefore - now),
        MsUntilRegistrationOpen = Milliseconds(start - now),
        MsUntilRegistrationClosed = Milliseconds(end - now),
        MsUntilStart = Milliseconds(start - now),
        MsDuration = Milliseconds(end - start),
        MsUntilRewardClaimStart = Milliseconds(end - now),
        MsRewardClaimDuration = Milliseconds(RewardTime),
        RoomTemplateName = RoomTemplateName,
        Resources = [.. (Resources ?? []).Select(resource => new KeyValue(resource.Key, resource.Value))],
        CustomJson = OfItsDay(start, end) ?? (Turns is { Count: > 0 } ? Turns[count % Turns.Count] : CustomJson),
    };

    private string? OfItsDay(DateTime start, DateTime end)
    {
        for (var day = start; Days is not null && day < end; day = day.AddDays(1))
        {
            if (Days.TryGetValue(day.ToString("MM-dd", CultureInfo.InvariantCulture), out var custom))
            {
                return custom;
            }
        }

        return null;
    }

    private static long Milliseconds(TimeSpan span) => (long)span.TotalMilliseconds;
}
