using Dapper;
using Microsoft.Data.Sqlite;

namespace Service.Store;

/// <summary>Complaints about players, for a person to read.</summary>
public sealed class ReportTable(SqliteConnection db)
{
    /// <summary>A report that arrives twice is kept once.</summary>
    public void Add(long playerId, long reportedId, string? description, string? context, long time) => db.Execute(
        """
        insert into reports (playerId, reportedId, description, context, time)
        select @playerId, @reportedId, @description, @context, @time
        where not exists (select 1 from reports where playerId = @playerId and reportedId = @reportedId
            and description is @description and context is @context)
        """,
        new { playerId, reportedId, description, context, time });
}
