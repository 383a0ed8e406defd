using Dapper;
using Microsoft.Data.Sqlite;

namespace Service.Store;

public sealed class ChatThreadRow
{
    public const string Direct = "direct";
    public const string Group = "group";

    public long Id { get; init; }

    public string Type { get; init; } = "";

    /// <summary>Grows with every message.</summary>
    public long Updated { get; init; }

    /// <summary>The last message that the asking member has read.</summary>
    public long Seen { get; init; }
}

public sealed class ChatMessageRow
{
    public long Id { get; init; }

    public long SenderId { get; init; }

    /// <summary>Shown without its sender.</summary>
    public bool System { get; init; }

    public string Text { get; init; } = "";

    public long Time { get; init; }
}

/// <summary>Conversations, their members and messages.</summary>
public sealed class ChatTable(SqliteConnection db)
{
    /// <summary>
    /// The newest in which something has been said, and so many of them with people whom the player follows or has answered:
    /// strangers push out only each other.
    /// </summary>
    public IEnumerable<ChatThreadRow> Of(long playerId, int most) => db.Query<ChatThreadRow>(
        """
        with threads as (
            select id, type, updated, seen,
                exists (select 1 from chatMessages where chatMessages.threadId = chatThreads.id and senderId = @playerId)
                or exists (select 1 from chatMembers as other join follows on followedId = other.playerId
                    where other.threadId = chatThreads.id and follows.playerId = @playerId) as isKnown
            from chatMembers join chatThreads on id = threadId
            where playerId = @playerId and exists (select 1 from chatMessages where chatMessages.threadId = chatThreads.id))
        select id, type, updated, seen from (
            select *, row_number() over (partition by isKnown order by updated desc, id desc) as place from threads)
        where place <= @most order by updated desc, id desc
        """,
        new { playerId, most });

    /// <summary>Null also for who isn't a member.</summary>
    public ChatThreadRow? Find(long threadId, long playerId) => db.QuerySingleOrDefault<ChatThreadRow>(
        """
        select id, type, updated, seen from chatMembers join chatThreads on id = threadId
        where playerId = @playerId and threadId = @threadId
        """,
        new { threadId, playerId });

    /// <summary>The latest thread that has exactly these members.</summary>
    public long? FindByMembers(IReadOnlyCollection<long> members, long oneOfThem) => db.QueryFirstOrDefault<long?>(
        """
        select threadId from chatMembers join chatThreads on id = threadId
        where threadId in (select threadId from chatMembers where playerId = @oneOfThem)
        group by threadId having count(*) = @Count and sum(playerId in @members) = @Count
        order by updated desc, threadId desc
        """,
        new { oneOfThem, members, members.Count });

    public List<long> Members(long threadId) => db.Query<long>(
        "select playerId from chatMembers where threadId = @threadId order by playerId", new { threadId }).AsList();

    /// <summary>The last messages, oldest first.</summary>
    public IEnumerable<ChatMessageRow> Messages(long threadId, int most) => db.Query<ChatMessageRow>(
        "select id, senderId, system, text, time from chatMessages where threadId = @threadId order by id desc limit @most",
        new { threadId, most }).Reverse();

    /// <summary>Takes the player out of the groups that another has started.</summary>
    public void Leave(long playerId, long starterId) => db.Execute(
        """
        delete from chatMembers where playerId = @playerId and threadId in
            (select id from chatThreads where startedBy = @starterId and type = @Group)
        """,
        new { playerId, starterId, ChatThreadRow.Group });

    public int StartedBy(long playerId) => db.ExecuteScalar<int>("select count(*) from chatThreads where startedBy = @playerId", new { playerId });

    public long Start(string type, IEnumerable<long> members, long startedBy, long time)
    {
        var threadId = db.ExecuteScalar<long>(
            "insert into chatThreads (type, startedBy, updated) values (@type, @startedBy, @time) returning id", new { type, startedBy, time });
        db.Execute(
            "insert into chatMembers (threadId, playerId) values (@threadId, @playerId)",
            members.Select(playerId => new { threadId, playerId }));
        return threadId;
    }

    /// <summary>No two messages of a thread have the same time: clients tell new ones by it. Those too old to be shown go.</summary>
    public void AddMessage(long threadId, long senderId, bool system, string text, long time) => db.Execute(
        """
        update chatThreads set updated = max(@time, updated + 1) where id = @threadId;
        insert into chatMessages (threadId, senderId, system, text, time)
        select id, @senderId, @system, @text, updated from chatThreads where id = @threadId;
        delete from chatMessages where id in (
            select id from (
                select id, row_number() over newest as place, sum(length(text)) over newest as soFar
                from chatMessages where threadId = @threadId window newest as (order by id desc))
            where place > @MessagesKept or soFar > @ChatText)
        """,
        new { threadId, senderId, system, text, time, Limits.MessagesKept, Limits.ChatText });

    public void MarkRead(long threadId, long playerId) => db.Execute(
        """
        update chatMembers set seen = (select coalesce(max(id), 0) from chatMessages where threadId = @threadId)
        where threadId = @threadId and playerId = @playerId
        """,
        new { threadId, playerId });
}
