using BrastelApi;
using MorlenConnector;

namespace Global;

/// <summary>What a player can do about another who bothers them. Analytics hear of it once the service has agreed.</summary>
internal static class Complaints
{
    private static UserMethods Users => Brastel.Instance!.Get<UserMethods>()!;

    public static bool HasBlocked(long id) =>
        Brastel.Instance?.Get<UserMethods>()?.CorePlayerData.GetBlockedUsers()?.Contains(id) == true;

    public static Promise Block(long id) => Users.BlockUserRequest(id).Then(_ => AnalyticsInterface.Instance.OnBlockedUser(id));

    public static Promise Report(long id, ReportContext context) => Users.ReportUserRequest("rep", id, context)
        .Then(_ => AnalyticsInterface.Instance.OnReportUser(id, context.type.ToString()));
}
