/*
 * Keeps one number for an owner, template and namespace, read and overwritten through the
 * connection it is given.
 */
using Dapper;
using Microsoft.Data.Sqlite;

namespace Service.Store;

/// <summary>How well somebody plays, a template and namespace.</summary>
public sealed class RatingTable(SqliteConnection db)
{
    /// <summary>
    /// Null means that nothing has been stored yet, which differs from a rating of 0.
    /// </summary>
    public double? Read(string ownerType, string ownerId, string template, string name) => db.QuerySingleOrDefault<double?>(
        """
        select rating from ratings
        where ownerType = @ownerType and ownerId = @ownerId and template = @template and namespace = @name
        """,
        new { ownerType, ownerId, template, name });

    /// <summary>
    /// Inserts the first rating and replaces a later one; excluded.rating is the value that the
    /// insert brought.
    /// </summary>
    public void Write(string ownerType, string ownerId, string template, string name, double rating) => db.Execute(
        """
        insert into ratings (ownerType, ownerId, template, namespace, rating)
        values (@ownerType, @ownerId, @template, @name, @rating)
        on conflict do update set rating = excluded.rating
        """,
        new { ownerType, ownerId, template, name, rating });
}
