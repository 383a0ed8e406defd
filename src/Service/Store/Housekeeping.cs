using Base;
using Dapper;
using MorlenConnector;
using Service.Statistics;

namespace Service.Store;

/// <summary>
/// Lets go of what nobody will ask for again, so that the file doesn't grow for ever. The long search is a reader's; the
/// writer gets a few players at a time, and others' changes pass between.
/// </summary>
public static class Housekeeping
{
    private const long Day = 24 * 60 * 60 * 1000;
    private const int DaysOfASession = 60;
    private const int PlayersAtOnce = 10;
    private const int EventsAtOnce = 200;

    /// <summary>Each of these tables finds its rows by "playerId".</summary>
    private static readonly (string Table, string IsOld)[] Rules =
    [
        ("gifts", $"day < @now / {Day} - 2"),
        ("attempts", $"time < @now - {DaysOfASession * Day}"),
        ("pushes", $"time < @now - {7 * Day}"),
        ("sessions", $"lastSeen < @now - {DaysOfASession * Day}"),
        ("prizeClaims", $"time < @now - {90 * Day}"),
        ("accountTokens", "expires <= @now"),
        ("statistics", $"period = '{StatisticCalendar.Daily}' and start < @today - 65"),
        ("statistics", $"period = '{StatisticCalendar.Weekly}' and start < @today - 430"),
    ];

    public static async Task Forget(Database database, CancellationToken ending)
    {
        var now = Utils.GetEpochTimestamp();
        var today = DateOnly.FromDateTime(Clock.Current.UtcNow).DayNumber;
        foreach (var (table, isOld) in Rules)
        {
            var owners = database.Read(tables =>
                tables.Connection.Query<long>($"select distinct playerId from {table} where {isOld}", new { now, today }));
            foreach (var some in owners.Chunk(PlayersAtOnce))
            {
                ending.ThrowIfCancellationRequested();
                await database.Change(tables =>
                    tables.Connection.Execute($"delete from {table} where playerId in @some and {isOld}", new { some, now, today }));
            }
        }

        foreach (var some in database.Read(tables => tables.Players.NeverUsed(now - (DaysOfASession * Day))).Chunk(PlayersAtOnce))
        {
            ending.ThrowIfCancellationRequested();
            await database.Change(tables => Array.ForEach(some, tables.Players.Remove));
        }

        while (await database.Change(tables => tables.Events.Forget(now - (90 * Day), EventsAtOnce)) > 0)
        {
            ending.ThrowIfCancellationRequested();
        }
    }
}
