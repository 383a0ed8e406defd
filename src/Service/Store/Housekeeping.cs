using Base;
using MorlenConnector;
using Service.Statistics;

namespace Service.Store;

/// <summary>Lets go of what nobody will ask for again, so that the file doesn't grow for ever.</summary>
public static class Housekeeping
{
    private const int Day = 24 * 60 * 60 * 1000;

    public static void Forget(Tables tables)
    {
        var now = Utils.GetEpochTimestamp();
        tables.Wallets.ForgetGifts(now / Day - 2);
        tables.Attempts.Forget(now - (7L * Day));
        tables.Pushes.Forget(now - (7L * Day));
        tables.Events.Forget(now - (90L * Day));
        var today = DateOnly.FromDateTime(Clock.Current.UtcNow).DayNumber;
        tables.Statistics.Forget(StatisticCalendar.Daily, today - 65);
        tables.Statistics.Forget(StatisticCalendar.Weekly, today - 430);
    }
}
