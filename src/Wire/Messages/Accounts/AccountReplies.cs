/*
 * Holds the answers to account requests and the parts they are made of, with one part of a request
 * at the end. A list stays null when the answer lacks it, so callers have to check before they
 * walk through it.
 */
namespace MorlenConnector;

public sealed class UserList : Response
{
    /// <summary>
    /// Singular although it holds a list, because the property name is also the JSON name.
    /// </summary>
    public List<User>? user { get; set; }
}

public sealed class IdentifyResponse : Response
{
    public List<SessionUserAndWallet>? users { get; set; }
}

public sealed class SessionUserAndWallet
{
    public SessionUser? user { get; set; }

    public List<CommerceWallet>? wallets { get; set; }
}

public sealed class AccountTokenResponse : Response
{
    public string? token { get; set; }

    public long expiration { get; set; }
}

public sealed class FindOnlineUsersResponse : Response
{
    public List<UserWithStats>? users { get; set; }
}

public sealed class UserWithStats
{
    public User? user { get; set; }

    public List<GetStatisticsEntry>? statisticEntries { get; set; }
}

public sealed class FindOnlineUsersStatisticsRequest
{
    public List<string>? statisticNames { get; set; }

    /// <summary>A period, such as "weekly".</summary>
    public string? aggregation { get; set; }
}
