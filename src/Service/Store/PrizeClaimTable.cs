using Dapper;
using Microsoft.Data.Sqlite;

namespace Service.Store;

/// <summary>The first claim that a player made for each prize.</summary>
public sealed class PrizeClaimTable(SqliteConnection db)
{
    /// <summary>The claim that stands, which is this one when there was none before.</summary>
    public string Keep(long playerId, string prize, string claimId, long time) => db.QuerySingle<string>(
        """
        insert into prizeClaims (playerId, prize, claimId, time) values (@playerId, @prize, @claimId, @time)
        on conflict do update set claimId = claimId returning claimId
        """,
        new { playerId, prize, claimId, time });
}
