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

public sealed class RankedRow
{
    public long PlayerId { get; init; }

    public long Value { get; init; }

    public long LastUpdate { get; init; }

    public string? Metadata { get; init; }

    public long Rank { get; init; }
}

/// <summary>
/// What players achieved, a time window, alone or against a rival, and their places. Who reached a value first stands
/// before those who reached it later.
/// </summary>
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

    public void Write(long playerId, long rivalId, StatisticWindow window, IEnumerable<StatisticRow> rows) => db.Execute(
        """
        insert or replace into statistics
            (playerId, rivalId, zone, period, start, name, value, total, updates, lastUpdate, metadata, ranked)
        values (@playerId, @rivalId, @Zone, @Period, @Start, @Name, @Value, @Total, @Updates, @LastUpdate, @Metadata, @Ranked)
        """,
        rows.Select(row => new
        {
            playerId,
            rivalId,
            window.Zone,
            window.Period,
            window.Start,
            row.Name,
            row.Value,
            row.Total,
            row.Updates,
            row.LastUpdate,
            row.Metadata,
            row.Ranked,
        }));

    public long CountRanked(StatisticWindow window, string name) => db.ExecuteScalar<long>(
        "select count(*) from statistics where name = @name and period = @Period and start = @Start and ranked",
        new { name, window.Period, window.Start });

    public RankedRow? Place(long playerId, StatisticWindow window, string name) => db.QuerySingleOrDefault<RankedRow>(
        """
        select mine.playerId, mine.value, mine.lastUpdate, mine.metadata,
            1 + (select count(*) from statistics as better
                where better.name = @name and better.period = @Period and better.start = @Start and better.ranked
                    and (better.value, -better.lastUpdate, -better.playerId) > (mine.value, -mine.lastUpdate, -mine.playerId))
                as rank
        from statistics as mine
        where mine.playerId = @playerId and mine.rivalId = 0 and mine.zone = @Zone and mine.period = @Period
            and mine.start = @Start and mine.name = @name and mine.ranked
        """,
        new { playerId, name, window.Zone, window.Period, window.Start });

    public List<RankedRow> Places(StatisticWindow window, string name, long fromRank, int count) => db.Query<RankedRow>(
        """
        select playerId, value, lastUpdate, metadata, @fromRank - 1 + row_number() over () as rank from
            (select playerId, value, lastUpdate, metadata from statistics
            where name = @name and period = @Period and start = @Start and ranked
            order by value desc, lastUpdate, playerId limit @count offset @fromRank - 1)
        """,
        new { name, window.Period, window.Start, fromRank, count }).AsList();

    public void Forget(string period, int beforeStart) => db.Execute(
        "delete from statistics where period = @period and start < @beforeStart", new { period, beforeStart });
}
