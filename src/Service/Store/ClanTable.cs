using Dapper;
using Microsoft.Data.Sqlite;

namespace Service.Store;

public sealed record ClanRow(long Id, string Name, long TemplateId, long Created, long Updated);

/// <summary>Clans, their members and what these say. A clan ends with its last member.</summary>
public sealed class ClanTable(SqliteConnection db)
{
    private const string Clans = "select id, name, templateId, created, updated from clans";

    public ClanRow? Find(long id) => db.QuerySingleOrDefault<ClanRow>($"{Clans} where id = @id", new { id });

    public ClanRow? Of(long playerId) => db.QuerySingleOrDefault<ClanRow>(
        $"{Clans} where id = (select clanId from clanMembers where playerId = @playerId)", new { playerId });

    /// <summary>Those whose name begins so, in any letter case.</summary>
    public IEnumerable<ClanRow> Named(string beginning, int most) => db.Query<ClanRow>(
        $"{Clans} where searchName >= @first and searchName < @first || char(0x10FFFF) order by searchName limit @most",
        new { first = beginning.ToLowerInvariant(), most });

    public IEnumerable<ClanRow> Newest(int most) => db.Query<ClanRow>($"{Clans} order by id desc limit @most", new { most });

    /// <summary>Null when the name is taken.</summary>
    public long? Add(string name, long templateId, long time) => db.QuerySingleOrDefault<long?>(
        """
        insert into clans (name, searchName, templateId, created, updated) values (@name, @searchName, @templateId, @time, @time)
        on conflict do nothing returning id
        """,
        new { name, searchName = name.ToLowerInvariant(), templateId, time });

    /// <summary>No two changes of a clan have the same time: a message is known by it.</summary>
    public void Touch(long id, long time) => db.Execute("update clans set updated = max(@time, updated + 1) where id = @id", new { id, time });

    /// <summary>The longest member first.</summary>
    public List<long> Members(long clanId) => db.Query<long>(
        "select playerId from clanMembers where clanId = @clanId order by seat", new { clanId }).AsList();

    public void Join(long clanId, long playerId) => db.Execute(
        "insert into clanMembers (playerId, clanId) values (@playerId, @clanId)", new { clanId, playerId });

    public void Leave(long playerId) => db.Execute("delete from clanMembers where playerId = @playerId", new { playerId });

    public IEnumerable<ChatMessageRow> Messages(long clanId) => db.Query<ChatMessageRow>(
        "select senderId, text, time from clanMessages where clanId = @clanId order by time", new { clanId });

    /// <summary>At the time of the clan's last change. Those too old to be shown go.</summary>
    public void AddMessage(long clanId, long senderId, string text) => db.Execute(
        """
        insert into clanMessages (clanId, time, senderId, text) select id, updated, @senderId, @text from clans where id = @clanId;
        delete from clanMessages where clanId = @clanId and time <=
            (select time from clanMessages where clanId = @clanId order by time desc limit 1 offset @MessagesKept)
        """,
        new { clanId, senderId, text, Limits.MessagesKept });
}
