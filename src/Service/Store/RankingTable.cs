/*
 * Answers leaderboard questions for one statistic in one window: how many are ranked, where a
 * player stands, and who is at the top or around them. Ranks are counted through stretches, which
 * hold the size of a run of places, so only the places in one stretch are counted singly. Call Of
 * first: Above and Below number their players from the rank it sets.
 */
using Dapper;
using Microsoft.Data.Sqlite;
using Service.Documents;

namespace Service.Store;

/// <summary>A place in a leaderboard, with what everybody may see of the player who has it.</summary>
public sealed class RankedPlayer
{
    public long Rank { get; set; }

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
    private const string Board = "name = @name and period = @Period and start = @Start";
    private const string Key = "(behind, lastUpdate, playerId)";
    /// <summary>
    /// Negated because behind sorts ascending: a value of 500 becomes -500 and stands before -400.
    /// Equal values go by the earlier update, then by the lower player id.
    /// </summary>
    private const string Mine = "(-@Value, @LastUpdate, @PlayerId)";
    private const string Downwards = "order by behind, lastUpdate, playerId";
    private const string Upwards = "order by behind desc, lastUpdate desc, playerId desc";

    private const string Shown =
        $"""
        value, statistics.lastUpdate, metadata, id as playerId, username, nameForTag, digitTag, avatarId2, pictureId,
            (select data from userStates
                where playerId = id and type = '{UserStates.PublicRead}' and namespace = '') as readState,
            (select data from userStates
                where playerId = id and type = '{UserStates.PublicReadWrite}' and namespace = '') as readWriteState
        """;

    private const string StatisticOfPlayer = $"statistics.playerId = id and rivalId = 0 and zone = @Zone and {Board}";

    public long Count(StatisticWindow window, string name) => db.ExecuteScalar<long>(
        $"select coalesce(sum(size), 0) from stretches where {Board}", new { name, window.Period, window.Start });

    /// <summary>
    /// Null for a player without a ranked row, and then the second query isn't run. Say the
    /// stretches up to the own hold 100, 100 and 80 places and the player is fifth in the last: 280
    /// - 80 + 5 gives 205.
    /// </summary>
    public RankedPlayer? Of(long playerId, StatisticWindow window, string name)
    {
        var own = db.QuerySingleOrDefault<RankedPlayer>(
            $"select {Shown} from players cross join statistics on {StatisticOfPlayer} where id = @playerId and ranked",
            new { playerId, name, window.Zone, window.Period, window.Start });

        // The stretches before the own one, and the places in it down to the own.
        own?.Rank = db.ExecuteScalar<long>(
            $"""
            select (select sum(size) from stretches where {Board} and {Key} <= {Mine}) - stretch.size
                + (select count(*) from places where {Board}
                    and {Key} >= (stretch.behind, stretch.lastUpdate, stretch.playerId) and {Key} <= {Mine})
            from (select * from stretches where {Board} and {Key} <= {Mine} {Upwards} limit 1) as stretch
            """,
            new { name, window.Period, window.Start, own.Value, own.LastUpdate, own.PlayerId });
        return own;
    }

    /// <summary>
    /// Downwards compares with nobody, so the blank player only fills parameters that this query
    /// doesn't use.
    /// </summary>
    public List<RankedPlayer> Top(int count, StatisticWindow window, string name) =>
        Numbered(Some(Downwards, new RankedPlayer(), count, window, name), 1);

    public List<RankedPlayer> Above(RankedPlayer own, int count, StatisticWindow window, string name)
    {
        var above = Some($"and {Key} < {Mine} {Upwards}", own, count, window, name);
        // Upwards picked the nearest, and Some has put them best first. With own rank 10 and three
        // found, they get 7, 8 and 9; near the top fewer are found, so the number found counts,
        // not the number wanted.
        return Numbered(above, own.Rank - above.Count);
    }

    public List<RankedPlayer> Below(RankedPlayer own, int count, StatisticWindow window, string name) =>
        Numbered(Some($"and {Key} > {Mine} {Downwards}", own, count, window, name), own.Rank + 1);

    private static List<RankedPlayer> Numbered(List<RankedPlayer> players, long rank)
    {
        players.ForEach(player => player.Rank = rank++);
        return players;
    }

    /// <summary>
    /// The limit works on places before the joins, so only the chosen are looked up. A count below
    /// 0 must not reach SQLite, which takes a negative limit for none. The text of which becomes
    /// part of the SQL: pass only constants.
    /// </summary>
    private List<RankedPlayer> Some(string which, RankedPlayer own, int count, StatisticWindow window, string name) => count <= 0
        ? []
        : db.Query<RankedPlayer>(
            $"""
            select {Shown} from (select playerId from places where {Board} {which} limit @count) as chosen
                cross join players on id = chosen.playerId cross join statistics on {StatisticOfPlayer}
            order by value desc, statistics.lastUpdate, id
            """,
            new { name, window.Zone, window.Period, window.Start, own.Value, own.LastUpdate, own.PlayerId, count }).AsList();
}
