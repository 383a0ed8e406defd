using BrastelApi.Happenings;

/// <summary>How far a happening is by the service's clock. The very moments of start and end belong to no period.</summary>
public static class HappeningsTimeUtil
{
    public static TimeSpan TimeUntilAnnounced(HappeningData happening, DateTime? serverTime = null) =>
        Until(happening.CurrentServerTimeUtc + happening.UntilAnnounce, serverTime);

    public static TimeSpan TimeUntilStarts(HappeningData happening, DateTime? serverTime = null) =>
        Until(happening.StartTimeUtc, serverTime);

    public static TimeSpan TimeUntilEnds(HappeningData happening, DateTime? serverTime = null) => Until(happening.EndTimeUtc, serverTime);

    /// <summary>Until its rewards can no longer be claimed.</summary>
    public static TimeSpan TimeUntilExpires(HappeningData happening, DateTime? serverTime = null) =>
        Until(happening.CurrentServerTimeUtc + happening.UntilRewardClaimStart + happening.RewardClaimDuration, serverTime);

    public static bool IsInAnnouncePeriod(HappeningData happening) => IsBetween(happening, TimeUntilAnnounced, TimeUntilStarts);

    public static bool IsInRunningPeriod(HappeningData happening) => IsBetween(happening, TimeUntilStarts, TimeUntilEnds);

    public static bool IsInRewardPeriod(HappeningData happening) => IsBetween(happening, TimeUntilEnds, TimeUntilExpires);

    /// <summary>Matches that began before the end may bring their scores a little later.</summary>
    public static bool DoPlacesStand(HappeningData happening) =>
        Until(happening.CurrentServerTimeUtc + happening.UntilRewardClaimStart, serverTime: null) < TimeSpan.Zero;

    private static TimeSpan Until(DateTime moment, DateTime? serverTime) => moment - (serverTime ?? ServerTimeUtil.GetServerTime());

    private static bool IsBetween(
        HappeningData happening, Func<HappeningData, DateTime?, TimeSpan> first, Func<HappeningData, DateTime?, TimeSpan> last)
    {
        var now = ServerTimeUtil.GetServerTime();
        return first(happening, now) < TimeSpan.Zero && last(happening, now) > TimeSpan.Zero;
    }
}
