/*
 * Names the owner of a rating by type and id, so that user 42 becomes "user:42" whatever the
 * machine's culture.
 */
using System.Globalization;

namespace BrastelApi;

/// <summary>Whose rating it is.</summary>
public sealed record RankingOwner(string Type, string Id)
{
    public static RankingOwner FromUserId(long userId) => new("user", userId.ToString(CultureInfo.InvariantCulture));

    public override string ToString() => $"{Type}:{Id}";
}
