using System.Text.Json;
using Dapper;
using Microsoft.Data.Sqlite;

namespace Service.Store;

/// <summary>A span of days over which values are gathered. Everything that ever happened has one window, too.</summary>
/// <param name="Zone">"utc" or "local", and empty where it makes no difference.</param>
public readonly record struct StatisticWindow(string Zone, string Period, int Start);

/// <summary>A statistic's value in one window.</summary>
public sealed class StatisticRow
{
    public string Name { get; init; } = "";

    public long Value { get; init; }

    /// <summary>The sum of all changes: what an average is made from.</summary>
    public long Total { get; init; }

    public long Updates { get; init; }

    public long LastUpdate { get; init; }

    public string? Metadata { get; init; }

    /// <summary>Has a place among those of all players.</summary>
    public bool Ranked { get; init; }
}

/// <summary>What players achieved, a time window, alone or against a rival.</summary>
public sealed class StatisticTable(SqliteConnection db)
{
    public IEnumerable<StatisticRow> Read(long playerId, long rivalId, StatisticWindow window, IEnumerable<string> names) =>
        db.Query<StatisticRow>(
            """
            select name, value, total, updates, lastUpdate, metadata, ranked from statistics
            where playerId = @playerId and rivalId = @rivalId and zone = @Zone and period = @Period and start = @Start
                and name in @names
            """,
            new { playerId, rivalId, window.Zone, window.Period, window.Start, names });

    /// <summary>All in one statement: at the end of a match there are hundreds of rows, and everybody's changes wait.</summary>
    public void Write(long playerId, long rivalId, StatisticWindow window, IEnumerable<StatisticRow> rows) => db.Execute(
        """
        insert into statistics
            (playerId, rivalId, zone, period, start, name, value, total, updates, lastUpdate, metadata, ranked)
        select @playerId, @rivalId, @Zone, @Period, @Start,
            row ->> 'Name', row ->> 'Value', row ->> 'Total', row ->> 'Updates', row ->> 'LastUpdate', row ->> 'Metadata', row ->> 'Ranked'
        from (select value as row from json_each(@json)) where true
        on conflict do update set (value, total, updates, lastUpdate, metadata, ranked)
            = (excluded.value, excluded.total, excluded.updates, excluded.lastUpdate, excluded.metadata, excluded.ranked)
        """,
        new { playerId, rivalId, window.Zone, window.Period, window.Start, json = JsonSerializer.Serialize(rows) });
}
