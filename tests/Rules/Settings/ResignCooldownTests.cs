/*
 * Checks the rules by which giving up too often suspends a player, using the default settings, a
 * fixed clock and lists of dates. Callers first drop old and surplus dates with
 * RemoveExpiredAndExcessResignations, then ask whether the rest is over the limit and how long the
 * suspension lasts. The utilities get the current time as an argument, so no test has to wait.
 */
using Base;
using Global;
using LuneroCommon;

namespace Rules.Tests.Settings;

public class ResignCooldownTests
{
    private static readonly DateTime Start = new(2026, 12, 26, 8, 0, 0, DateTimeKind.Utc);

    [Fact]
    public void Five_resignations_in_a_day_block_until_the_first_is_a_day_old()
    {
        using var world = new World().Enter();
        var settings = new ResignCooldownSettings();
        // The dates are out of order on purpose: the oldest, at hour 0, has to be found by value.
        // It expires at hour 24, so at hour 5 there are 24 - 5 = 19 hours left.
        var dates = At(4, 0, 1, 3, 2);
        var now = Start.AddHours(5);
        dates = ResignCooldownUtils.RemoveExpiredAndExcessResignations(settings, dates, now, out var removed);
        Assert.False(removed);
        Assert.True(ResignCooldownUtils.AreResignationsOverLimit(settings, dates));
        Assert.Equal(19, ResignCooldownUtils.GetSuspensionTimeRemaining(settings, dates, now).TotalHours);

        // At exactly 24 hours the oldest date already counts as expired. Four remain, one below
        // the five that block.
        now = Start.AddHours(24);
        dates = ResignCooldownUtils.RemoveExpiredAndExcessResignations(settings, dates, now, out removed);
        Assert.True(removed);
        Assert.False(ResignCooldownUtils.AreResignationsOverLimit(settings, dates));
        Assert.Equal(TimeSpan.Zero, ResignCooldownUtils.GetSuspensionTimeRemaining(settings, dates, now));
    }

    [Fact]
    public void Only_the_newest_count_and_no_limit_blocks_nobody()
    {
        using var world = new World().Enter();
        var dates = At(0, 1, 2, 3, 4, 5, 6);
        // At hour 7 none of the seven dates is a day old, so only the cap of five removes
        // anything, and it takes the oldest two.
        var kept = ResignCooldownUtils.RemoveExpiredAndExcessResignations(new(), dates, Start.AddHours(7), out _);
        Assert.Equal([2, 3, 4, 5, 6], kept.Select(date => date.Date!.Value.Hour - Start.Hour));

        var unlimited = new ResignCooldownSettings { FeatureEnabled = true, TrackedResignationsPerPeriod = 0 };
        Assert.False(ResignCooldownUtils.AreResignationsOverLimit(unlimited, dates));
        Assert.Equal(TimeSpan.Zero, ResignCooldownUtils.GetSuspensionTimeRemaining(unlimited, [], Start));
    }

    /// <summary>
    /// The hours are the total, 30, and not the 6 left over after a whole day. The 59 seconds are
    /// dropped, not rounded up.
    /// </summary>
    [Fact]
    public void A_long_wait_is_told_in_all_its_hours() =>
        Assert.Equal((30, 5), ResignCooldownUtils.ToHoursAndMinutes(new TimeSpan(30, 5, 59)));

    private static List<SerializableDateTime> At(params int[] hours) =>
        [.. hours.Select(hour => new SerializableDateTime { Date = Start.AddHours(hour) })];
}
