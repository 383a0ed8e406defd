using Dapper;
using Microsoft.Data.Sqlite;

namespace Service.Store;

/// <summary>An account, without what others must not see of it.</summary>
public sealed class Player
{
    public long Id { get; init; }

    /// <summary>The full name: the chosen one with its digits, or a made-up one until the player chooses.</summary>
    public string Username { get; init; } = "";

    public string? NameForTag { get; init; }

    public string? DigitTag { get; init; }

    public string? Email { get; set; }

    public string? Locale { get; set; }

    public string? Sex { get; set; }

    public int AvatarId { get; set; }

    public int AvatarId2 { get; set; }

    public string? PictureId { get; set; }

    public bool Payer { get; init; }

    public bool Banned { get; init; }

    /// <summary>When last, in milliseconds since 1970.</summary>
    public long? TermsAccepted { get; init; }
}

public sealed class PlayerTable(SqliteConnection db)
{
    public Player? Find(long id) =>
        db.QuerySingleOrDefault<Player>("select * from players where id = @id", new { id });

    public Player? FindByEmail(string email) =>
        db.QuerySingleOrDefault<Player>("select * from players where email = @email", new { email });

    /// <summary>In any letter case.</summary>
    public Player? FindByFullName(string username) => db.QuerySingleOrDefault<Player>(
        "select * from players where searchName = @searchName", new { searchName = username.ToLowerInvariant() });

    /// <summary>By full name, or by the chosen name alone: then at most two of those who have it.</summary>
    public List<Player> FindByAnyName(string name)
    {
        if (FindByFullName(name) is { } found)
        {
            return [found];
        }

        // All full names that begin with it and '#': the next character after that one is '$'.
        return db.Query<Player>(
            "select * from players where searchName > @name || '#' and searchName < @name || '$' limit 2",
            new { name = name.ToLowerInvariant() }).AsList();
    }

    public long Add(string username, long created) => db.ExecuteScalar<long>(
        "insert into players (username, searchName, created) values (@username, @searchName, @created) returning id",
        new { username, searchName = username.ToLowerInvariant(), created });

    public void Rename(long id, string nameForTag, string digitTag)
    {
        var username = $"{nameForTag}#{digitTag}";
        db.Execute(
            """
            update players set username = @username, searchName = @searchName, nameForTag = @nameForTag, digitTag = @digitTag
            where id = @id
            """,
            new { id, username, searchName = username.ToLowerInvariant(), nameForTag, digitTag });
    }

    public void Update(Player player) => db.Execute(
        """
        update players set email = @Email, locale = @Locale, sex = @Sex, avatarId = @AvatarId, avatarId2 = @AvatarId2,
            pictureId = @PictureId
        where id = @Id
        """,
        player);

    public void AcceptTerms(long id, long time) => db.Execute("update players set termsAccepted = @time where id = @id", new { id, time });

    /// <summary>Accounts of before that time that are logged in nowhere, and whose players have done nothing but log in.</summary>
    public List<long> NeverUsed(long before) => db.Query<long>(
        """
        select id from players where created < @before
            and not exists (select 1 from sessions where playerId = players.id)
            and not exists (select 1 from statistics where playerId = players.id and name not like 'logins:%')
        """,
        new { before }).AsList();

    /// <summary>
    /// Removes the player with everything that belongs to them, and overwrites the space that it took. Only rooms in which
    /// somebody else has played stay.
    /// </summary>
    public void Remove(long id) => db.Execute(
        """
        pragma secure_delete = on;
        delete from chatMessages where senderId = @id;
        delete from events where playerId = @id;
        delete from reports where playerId = @id or reportedId = @id;
        delete from statistics where rivalId = @id;
        delete from ratings where ownerType = 'user' and ownerId = cast(@id as text);
        delete from players where id = @id;
        update seats set origin = null where playerId = @id;
        delete from rooms where id in (select roomId from seats where playerId = @id) and not exists (
            select 1 from seats join players on players.id = playerId where roomId = rooms.id and standing not in (@Invited, @Recorded))
        """,
        new { id, Standing.Invited, Standing.Recorded });
}
