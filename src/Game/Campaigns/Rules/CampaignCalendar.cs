/*
 * Works out whether a campaign runs now and when it next starts, ends or resets. Happenings,
 * weekdays and the campaign's own dates each give an answer in seconds, and Never where they have
 * none; the public methods pick or combine these. As Never is the largest int, it loses every
 * comparison for the earliest time. The clock is read anew at each use of Now, so code that needs
 * two matching readings has to keep one.
 */
using BrastelApi.Happenings;
using static CampaignConfig;

/// <summary>When a campaign runs, by the service's clock. Counts of seconds are negative for what has passed.</summary>
public static class CampaignCalendar
{
    /// <summary>As a count of seconds: there is no such time.</summary>
    public const int Never = int.MaxValue;

    private const int Sunday = 7;

    private static DateTime Now => ServerTimeUtil.GetServerTime();

    /// <summary>
    /// DayOfWeek counts Sunday as 0, while campaigns count it as 7; Monday to Saturday are 1 to 6
    /// in both.
    /// </summary>
    private static int Today => Now.DayOfWeek == DayOfWeek.Sunday ? Sunday : (int)Now.DayOfWeek;

    /// <summary>
    /// Starts with tomorrow and leaves today out. On a Friday, 5, the range 5 to 10 becomes 6, 7,
    /// 1, 2, 3, 4.
    /// </summary>
    private static IEnumerable<int> NextSixDays => Enumerable.Range(Today, 6).Select(day => day % 7 + 1);

    private static List<HappeningData> Active => QuintleHappeningsMethods.Get()?.GetAllActiveHappenings() ?? [];

    private static List<HappeningData> Announced => QuintleHappeningsMethods.Get()?.GetAllAnnouncedHappenings() ?? [];

    /// <summary>
    /// A named supporting event decides alone: dates, weekdays and blocking events are then not
    /// looked at. Otherwise all must agree, and a missing start or end date means the campaign
    /// doesn't run, even with IgnoreEndTime.
    /// </summary>
    public static bool IsRunning(this CampaignConfig campaign) => campaign.ActiveWithEvent != ""
        ? campaign.IsSupportingEventActive()
        : !campaign.IsBlockingEventActive()
            && campaign.RunsOn(Today)
            && campaign.StartTime.Date < Now
            && campaign.EndTime.Date is { } end && (Now < end || campaign.IgnoreEndTime);

    public static bool IsScheduledForFuture(this CampaignConfig campaign) =>
        (!string.IsNullOrWhiteSpace(campaign.ActiveWithEvent) && campaign.SecondsUntilSupportingEventStarts() >= 1)
        || campaign.ActiveDaysOfWeek.Count > 0
        || campaign.StartTime.Date > Now;

    /// <summary>Also true for many that never end; <see cref="SecondsUntilCampaignEnds"/> tells.</summary>
    public static bool HasEndTime(this CampaignConfig campaign) =>
        campaign.ActiveWithEvent != "" || campaign.HasWeekdays() || campaign.InactiveWithEvent == "" || !campaign.IgnoreEndTime;

    /// <summary>
    /// Parts are compared exactly and aren't trimmed, so no blanks may stand around the ";".
    /// </summary>
    public static bool IsLinkedEventActive(string? filter) => !string.IsNullOrWhiteSpace(filter)
        && filter.Split(';').Any(part => Active.Exists(happening => happening.Type == part || happening.Name == part));

    public static bool IsSupportingEventActive(this CampaignConfig campaign) => IsLinkedEventActive(campaign.ActiveWithEvent);

    public static bool IsBlockingEventActive(this CampaignConfig campaign) => IsLinkedEventActive(campaign.InactiveWithEvent);

    public static int SecondsUntilLinkedEventStarts(string? filter) =>
        SecondsUntilFirst(Announced, filter, happening => happening.StartTimeUtc);

    public static int SecondsUntilLinkedEventEnds(string? filter) =>
        SecondsUntilFirst(Active, filter, happening => happening.EndTimeUtc);

    public static int SecondsUntilSupportingEventStarts(this CampaignConfig campaign) =>
        SecondsUntilLinkedEventStarts(campaign.ActiveWithEvent);

    public static int SecondsUntilSupportingEventFinishes(this CampaignConfig campaign) =>
        SecondsUntilLinkedEventEnds(campaign.ActiveWithEvent);

    public static int SecondsUntilBlockingEventStarts(this CampaignConfig campaign) =>
        SecondsUntilLinkedEventStarts(campaign.InactiveWithEvent);

    public static int SecondsUntilBlockingEventEnds(this CampaignConfig campaign) =>
        SecondsUntilLinkedEventEnds(campaign.InactiveWithEvent);

    /// <summary>Until its midnight, which for today has passed. Sunday is 0 or 7.</summary>
    public static int SecondsUntilDay(int weekday) => SecondsUntil(Now.Date.AddDays((weekday - Today + 7) % 7));

    /// <summary>
    /// On a Friday with days 1 and 2, the first match is Monday, 1, and (1 - 5 + 7) % 7 gives 3
    /// days. Sunday is reached as a fallback only if the list holds numbers outside 1 to 7.
    /// </summary>
    public static int SecondsUntilNextActiveDay(this CampaignConfig campaign) =>
        campaign.RunsOn(Today) ? 0 : SecondsUntilDay(NextSixDays.FirstOrDefault(campaign.RunsOn, Sunday));

    /// <summary>
    /// On a Friday with days 5 and 6, the first day off is Sunday, so this counts to the midnight
    /// two days ahead.
    /// </summary>
    public static int SecondsUntilNextInactiveDay(this CampaignConfig campaign) => !campaign.HasWeekdays() ? Never
        : !campaign.RunsOn(Today) ? 0
        : SecondsUntilDay(NextSixDays.FirstOrDefault(day => !campaign.RunsOn(day), Sunday));

    /// <summary>
    /// The supporting event comes first, then weekdays, then the start date. Weekdays are sought
    /// after today; if today is the only one, its past midnight gives a negative count, such as
    /// -36000 at ten in the morning.
    /// </summary>
    public static int SecondsUntilCampaignStarts(this CampaignConfig campaign) =>
        campaign.SecondsUntilSupportingEventStarts() is not Never and var seconds ? seconds
        : campaign.HasWeekdays() ? SecondsUntilDay(NextSixDays.FirstOrDefault(campaign.RunsOn, Today))
        : SecondsUntil(campaign.StartTime.Date);

    public static int SecondsUntilCampaignEnds(this CampaignConfig campaign)
    {
        if (!campaign.HasEndTime())
        {
            return Never;
        }

        var eventEnds = campaign.SecondsUntilSupportingEventFinishes();
        // The end date counts only when no supporting event gives an end and the campaign doesn't
        // ignore the date.
        var dateEnds = eventEnds != Never || campaign.IgnoreEndTime ? Never : SecondsUntil(campaign.EndTime.Date);
        return new[] { campaign.SecondsUntilNextInactiveDay(), eventEnds, campaign.SecondsUntilBlockingEventStarts(), dateEnds }.Min();
    }

    public static DateTime GetNextEndDateTime(this CampaignConfig campaign) =>
        campaign.SecondsUntilCampaignEnds() is not Never and var seconds ? Now.AddSeconds(seconds) : DateTime.MaxValue;

    /// <summary>
    /// Weekly means the coming Monday: 7 days from a Monday, 1 from a Sunday. Monthly goes back to
    /// the first before adding the month, because January 31 plus a month would be cut to the end
    /// of February and the step back would then miss the first.
    /// </summary>
    public static DateTime GetNextResetDateTime(this CampaignConfig campaign) => campaign.ResetInterval switch
    {
        CampaignResetInterval.Daily => Now.Date.AddDays(1),
        CampaignResetInterval.Weekly => Now.Date.AddDays(8 - Today),
        CampaignResetInterval.Monthly => Now.Date.AddDays(1 - Now.Day).AddMonths(1),
        _ => DateTime.MaxValue,
    };

    public static int SecondsUntilCampaignResets(this CampaignConfig campaign) => SecondsUntil(campaign.GetNextResetDateTime());

    /// <summary>
    /// Turns follow one another from the start date, and the remainder is how far the present one
    /// has got. With turns of 24 hours and 50 hours gone, 2 are left over, so this turn began 2
    /// hours ago. One reading of the clock serves both uses, or the result would drift.
    /// </summary>
    public static DateTime ActiveToastPeriodStartDateTime(this CampaignConfig campaign)
    {
        var (start, now) = (campaign.StartTime.Date ?? DateTime.MinValue, Now);
        return campaign.ToastTimeLimitInHours <= 0
            ? start
            : now.AddSeconds(-((now - start).TotalSeconds % (campaign.ToastTimeLimitInHours * 3600d)));
    }

    /// <summary>
    /// A turn that would outlast the campaign is cut at its end: with 24-hour turns and one begun
    /// 10 hours before the end, the end is returned.
    /// </summary>
    public static DateTime ActiveToastPeriodEndDateTime(this CampaignConfig campaign)
    {
        var end = campaign.IgnoreEndTime ? DateTime.MaxValue : campaign.EndTime.Date ?? DateTime.MaxValue;
        var start = campaign.ActiveToastPeriodStartDateTime();
        return campaign.ToastTimeLimitInHours > 0 && campaign.ToastTimeLimitInHours < (end - start).TotalHours
            ? start.AddHours(campaign.ToastTimeLimitInHours)
            : end;
    }

    private static bool HasWeekdays(this CampaignConfig campaign) => campaign.ActiveDaysOfWeek.Count is >= 1 and <= 6;

    private static bool RunsOn(this CampaignConfig campaign, int weekday) =>
        !campaign.HasWeekdays() || campaign.ActiveDaysOfWeek.Contains(weekday);

    /// <summary>
    /// Saturating keeps far dates in range: DateTime.MaxValue is more seconds away than an int
    /// holds and so becomes Never.
    /// </summary>
    private static int SecondsUntil(DateTime? time) =>
        time == null ? Never : int.CreateSaturating((time.Value - Now).TotalSeconds);

    /// <summary>
    /// Happenings are matched by Type, and the earliest time wins. Min over nullable times skips
    /// nulls and gives null for an empty list, which SecondsUntil turns into Never.
    /// </summary>
    private static int SecondsUntilFirst(List<HappeningData> happenings, string? filter, Func<HappeningData, DateTime?> time) =>
        string.IsNullOrWhiteSpace(filter)
            ? Never
            : SecondsUntil(happenings.Where(happening => filter.Split(';').Contains(happening.Type)).Min(time));
}
