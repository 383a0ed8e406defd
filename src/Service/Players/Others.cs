/*
 * Answers requests in which one player looks up, finds, reports or blocks another. Map ties each
 * kind of request to its handler; lookups run inside database.Read and changes inside
 * database.Change, so a handler works on one set of tables from start to end. Others are described
 * by People.Public, while blocking and unblocking return the caller's own whole account, because
 * clients replace what they know with it.
 */
using System.Globalization;
using MorlenConnector;
using Service.Http;
using Service.Rooms;
using Service.Statistics;
using Service.Store;

namespace Service.Players;

/// <summary>What players learn of each other, and how they keep each other off.</summary>
public sealed class Others(Database database, Presence presence, RoomKeeper rooms)
{
    public void Map(Routes routes)
    {
        routes.Add<RequestReadUsers, UserList>((request, caller) => Read(request.userIds, caller));
        // Goes through the same reading as a list; an id that leads to nobody gives an empty list,
        // which becomes a refusal here.
        routes.Add<RequestReadUser, User>((request, caller) =>
            Read(request.userIds, caller).user!.FirstOrDefault() ?? throw new Refused(ServerError.USER_NOT_FOUND));
        routes.Add<RequestFacebookUsersById, UserList>(FindNobody);
        routes.Add<RequestFacebookUsersByIdWithoutStats, UserList>(FindNobody);
        routes.Add<RequestFindOnlineUsers, FindOnlineUsersResponse>(FindOnline);
        // Only acknowledges; nothing is recorded by this handler.
        routes.Add<RequestUpdateOnlinePresence, UserStateResponse>((_, _) => new UserStateResponse { status = CachedResponse.Fresh });
        routes.Add<ReportUserRequest, Response>(Report);
        routes.Add<RequestBlockUser, SessionUser>(Block);
        routes.Add<RequestUnblockUser, SessionUser>(Unblock);
    }

    /// <summary>
    /// Ids that aren't numbers or belong to nobody drop out silently, so the reply can be shorter
    /// than the request and must be matched by user id, not by position.
    /// </summary>
    private UserList Read(List<string>? userIds, Caller caller) => database.Read(tables => new UserList
    {
        user = userIds.AtMost(Limits.UsersAtOnce)
            .Select(id => long.TryParse(id, CultureInfo.InvariantCulture, out var number) ? tables.Players.Find(number) : null)
            .OfType<Player>()
            .Select(player => People.Public(tables, player, caller.Address))
            .ToList(),
    });

    /// <summary>No account is tied to a social network.</summary>
    private static UserList FindNobody(Request request, Caller caller) => new() { user = [] };

    private FindOnlineUsersResponse FindOnline(RequestFindOnlineUsers request, Caller caller) => database.Read(tables =>
    {
        var statistics = request.statisticsRequests.AtMost(Limits.StatisticsOfOthers);
        // A negative wish becomes 0 and finds nobody.
        var wanted = Math.Clamp(request.desiredNumberOfUsers, 0, Limits.UsersAtOnce);
        // Checks the size of the whole reply before any searching: 10 players with requests for 2
        // and 3 names make 10 * (2 + 3) = 50 values.
        PlayerStatistics.BoundValues(wanted * statistics.Sum(asked => asked.statisticNames?.Count ?? 0));
        // Keeps the order of Near, closest value first. Take comes last, so the caller, blocked
        // players and removed accounts use up no places. The query runs only at ToList below,
        // which must stay inside this read because it still uses the tables.
        var found = presence.Near(request.onlineNamespace ?? "", request.referenceValue)
            .Where(id => id != caller.Id && !tables.Blocks.Between(id, caller.Id))
            .Select(tables.Players.Find)
            .OfType<Player>()
            .Take(wanted);
        return new FindOnlineUsersResponse
        {
            users = found.Select(player => new UserWithStats
            {
                user = People.Public(tables, player, caller.Address),
                statisticEntries = statistics
                    .SelectMany(asked => PlayerStatistics.Current(tables, player.Id, asked.aggregation, asked.statisticNames))
                    .ToList(),
            }).ToList(),
        };
    });

    private Task<Response> Report(ReportUserRequest request, Caller caller) => database.Change(tables =>
    {
        var reported = tables.Players.Find(request.reportedUserId) ?? throw new Refused(ServerError.USER_NOT_FOUND);
        var context = WireJson.Write(request.reportContext);
        tables.Reports.Add(caller.Id, reported.Id, request.description, context, Utils.GetEpochTimestamp());
        return new Response { status = CachedResponse.Fresh };
    });

    private Task<SessionUser> Block(RequestBlockUser request, Caller caller) => database.Change(tables =>
    {
        // A request without a user counts as id 0.
        var blocked = tables.Players.Find(request.user?.userId ?? 0) ?? throw new Refused(ServerError.USER_NOT_FOUND);
        // Blocking oneself changes nothing and still returns the account.
        if (blocked.Id != caller.Id)
        {
            tables.Blocks.Add(caller.Id, blocked.Id);
            tables.Chats.Leave(caller.Id, blocked.Id);
            rooms.Separate(tables, caller.Id, blocked.Id);
        }

        var user = People.Own(tables, caller);
        // Counted after the new block is in, so exactly Limits.Blocks are still allowed.
        return user.blockedUsers!.Count <= Limits.Blocks ? user : throw Refused.Bad("Those are too many blocked players.");
    });

    private Task<SessionUser> Unblock(RequestUnblockUser request, Caller caller) => database.Change(tables =>
    {
        // The other player isn't looked up, so a missing account is no reason for refusal here.
        tables.Blocks.Remove(caller.Id, request.user?.userId ?? 0);
        return People.Own(tables, caller);
    });
}
