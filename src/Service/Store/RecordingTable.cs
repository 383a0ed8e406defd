using Dapper;
using Microsoft.Data.Sqlite;

namespace Service.Store;

/// <summary>One player's side of a whole match.</summary>
public sealed class Recording
{
    public long PlayerId { get; init; }

    /// <summary>Recordings of one pool have the same language, board and kind of event.</summary>
    public string Pool { get; init; } = "";

    public long Quality { get; init; }

    public string Seed { get; init; } = "";

    /// <summary>A game state whose history holds nothing but these moves.</summary>
    public string Moves { get; init; } = "";
}

public sealed class RecordingTable(SqliteConnection db)
{
    /// <summary>Each player's newest push out their older ones.</summary>
    public void Add(Recording recording, int mostOfPlayer) => db.Execute(
        """
        insert into recordings (playerId, pool, quality, seed, moves) values (@PlayerId, @Pool, @Quality, @Seed, @Moves);
        delete from recordings where id in (
            select id from recordings where playerId = @PlayerId order by id desc limit -1 offset @mostOfPlayer)
        """,
        new { recording.PlayerId, recording.Pool, recording.Quality, recording.Seed, recording.Moves, mostOfPlayer });

    /// <summary>Other players' recordings, so many on each side of a quality.</summary>
    public List<Recording> Around(string pool, long quality, long deviation, long playerId, int most) => db.Query<Recording>(
        """
        select * from (select * from recordings where pool = @pool and playerId != @playerId
            and quality between @quality and @quality + @deviation order by quality limit @most)
        union all
        select * from (select * from recordings where pool = @pool and playerId != @playerId
            and quality between @quality - @deviation and @quality - 1 order by quality desc limit @most)
        """,
        new { pool, quality, deviation, playerId, most }).AsList();
}
