using Dapper;
using Microsoft.Data.Sqlite;
using Service.Documents;

namespace Service.Store;

/// <summary>A place in a leaderboard, with what everybody may see of the player who has it.</summary>
public sealed class RankedPlayer
{
    public long Rank { get; init; }

    public long Value { get; init; }

    public long LastUpdate { get; init; }

    public string? Metadata { get; init; }

    public long PlayerId { get; init; }

    public string Username { get; init; } = "";

    public string? NameForTag { get; init; }

    public string? DigitTag { get; init; }

    public int AvatarId2 { get; init; }

    public string? PictureId { get; init; }

    public string? ReadState { get; init; }

    public string? ReadWriteState { get; init; }
}

/// <summary>The ranked statistics in their order. Who reached a value first stands before those who reached it later.</summary>
public sealed class RankingTable(SqliteConnection db)
{
    private const string WithPlayers =
        $"""
        select places.*, username, nameForTag, digitTag, avatarId2, pictureId,
            (select data from userStates
                where playerId = id and type = '{UserStates.PublicRead}' and namespace = '') as readState,
            (select data from userStates
                where playerId = id and type = '{UserStates.PublicReadWrite}' and namespace = '') as readWriteState
        from places join players on id = places.playerId order by rank
        """;

    public long Count(StatisticWindow window, string name) => db.ExecuteScalar<long>(
        "select count(*) from statistics where name = @name and period = @Period and start = @Start and ranked",
        new { name, window.Period, window.Start });

    public RankedPlayer? Of(long playerId, StatisticWindow window, string name) => db.QuerySingleOrDefault<RankedPlayer>(
        $"""
        with places as (
            select playerId, value, lastUpdate, metadata,
                1 + (select count(*) from statistics as better
                    where better.name = @name and better.period = @Period and better.start = @Start and better.ranked
                        and better.value >= mine.value
                        and (better.value > mine.value or (better.lastUpdate, better.playerId) < (mine.lastUpdate, mine.playerId)))
                    as rank
            from statistics as mine
            where playerId = @playerId and rivalId = 0 and zone = @Zone and period = @Period and start = @Start and name = @name
                and ranked)
        {WithPlayers}
        """,
        new { playerId, name, window.Zone, window.Period, window.Start });

    public List<RankedPlayer> From(long rank, int count, StatisticWindow window, string name) => db.Query<RankedPlayer>(
        $"""
        with places as (
            select playerId, value, lastUpdate, metadata, @rank - 1 + row_number() over () as rank from
                (select playerId, value, lastUpdate, metadata from statistics
                where name = @name and period = @Period and start = @Start and ranked
                order by value desc, lastUpdate, playerId limit @count offset @rank - 1))
        {WithPlayers}
        """,
        new { name, window.Period, window.Start, rank, count }).AsList();
}
