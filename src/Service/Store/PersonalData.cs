/*
 * Gathers a player's data from many tables into one dictionary of named sections. Queries holds
 * the SQL for each section, and Of runs them one after another with the same player id. Of does
 * nothing particular to any section, so a new table needs only a new entry in Queries.
 */
using Dapper;
using Microsoft.Data.Sqlite;

namespace Service.Store;

/// <summary>All that is kept about a player, but for what opens the account.</summary>
public sealed class PersonalData(SqliteConnection db)
{
    public static readonly IReadOnlyDictionary<string, string> Queries = new Dictionary<string, string>
    {
        ["player"] = "select * from players where id = @playerId",
        ["documents"] = "select type, namespace, data from userStates where playerId = @playerId",
        ["wallets"] = "select currency, amount from wallets where playerId = @playerId",
        ["items"] = "select name, count from items where playerId = @playerId",
        ["purchases"] = "select product, count, time from purchases where playerId = @playerId",
        ["offers"] = "select campaignKey, count from offerSales where playerId = @playerId",
        ["prizes"] = "select prize, time from prizeClaims where playerId = @playerId",
        ["statistics"] = "select * from statistics where playerId = @playerId",
        ["follows"] = "select followedId, time from follows where playerId = @playerId",
        ["blocks"] = "select blockedId from blocks where playerId = @playerId",
        ["reports"] = "select reportedId, description, time from reports where playerId = @playerId",
        ["messages"] = "select threadId, text, time from chatMessages where senderId = @playerId",
        ["support"] = "select fromPlayer, text, time from supportMessages where playerId = @playerId",
        ["rooms"] = "select template, created, state from seats join rooms on id = roomId where playerId = @playerId and listedUntil > 0",
        ["recordings"] = "select pool, quality, moves from recordings where playerId = @playerId",
        ["clan"] = "select name from clanMembers join clans on id = clanId where playerId = @playerId",
        ["clanMessages"] = "select clanId, text, time from clanMessages where senderId = @playerId",
        ["inviteLink"] = "select reference from inviteLinks where playerId = @playerId",
        ["sharedLinks"] = "select code, link from shortLinks where playerId = @playerId",
        ["invitedBy"] = "select inviterId from installs where playerId = @playerId",
        ["ratings"] = "select template, namespace, rating from ratings where ownerType = 'user' and ownerId = cast(@playerId as text)",
        ["pictures"] = "select data, time from pictures where playerId = @playerId",
        ["privacyRequests"] = "select kind, email, state, time from privacyRequests where playerId = @playerId",
        ["events"] = "select name, clientTime, tracks from events where playerId = @playerId",
    };

    /// <summary>
    /// A section without rows is still there, as an empty list. Rows come without a declared type,
    /// as dictionaries from column name to value.
    /// </summary>
    public Dictionary<string, List<IDictionary<string, object?>>> Of(long playerId) => Queries.ToDictionary(
        query => query.Key,
        query => db.Query(query.Value, new { playerId }).Select(row => (IDictionary<string, object?>)row).ToList());
}
