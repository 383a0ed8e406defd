/*
 * Lets the player change the own account, report, block and look up others, and tell the service
 * what they are doing. Each call goes through Requests; changes to the account and to blocks are
 * also written to corePlayerData, while lookups and reports pass the answer on and store nothing.
 */
using Base;
using MorlenConnector;

namespace BrastelApi;

/// <summary>What the player changes about the own account, and what concerns other players.</summary>
public sealed partial class UserMethods
{
    /// <summary>
    /// Size of one lookup: 250 ids go out as three requests, of 100, 100 and 50.
    /// </summary>
    private const int UsersAtOnce = 100;

    public event Action<CorePlayerData>? OnUsernameUpdated;

    /// <summary>Changes account fields by their names on the service, for example "avatarId2".</summary>
    public Promise<CorePlayerData> RequestUpdateUser(Dictionary<string, object?> parametersToUpdate) =>
        Requests.UpdateUser(GetUserId(), parametersToUpdate)
            .Then(UpdateLocalPlayerData)
            .Select(_ => corePlayerData.GetOrCreateNew());

    public Promise<CorePlayerData> RequestUpdateUsername(string username) =>
        Requests.UpdateUsername(username, GetUserId())
            .Then(account =>
            {
                // Stored before the event is raised, so that listeners already read the new name
                // from the data they are handed.
                corePlayerData.SetUsernames(account);
                OnUsernameUpdated?.Invoke(corePlayerData.GetOrCreateNew());
            })
            .Select(_ => corePlayerData.GetOrCreateNew());

    public Promise<Response> ReportUserRequest(string description, long reportedUserId, ReportContext reportContext) =>
        Requests.ReportUser(description, reportedUserId, [reportContext]);

    public Promise<SessionUser> BlockUserRequest(long userId) => ChangeBlock(userId, isBlocked: true, Requests.BlockUser(userId));

    public Promise<SessionUser> UnblockUserRequest(long userId) => ChangeBlock(userId, isBlocked: false, Requests.UnblockUser(userId));

    /// <summary>However many there are: the service tells of some at a time.</summary>
    public Promise<UserList> RequestReadUsers(List<string> userIds)
    {
        // Shared by the requests below. Each adds its users when its answer comes, so the result
        // follows the order of the answers and not that of userIds.
        var found = new List<User>();
        return Promise
            .All(userIds.Chunk(UsersAtOnce).Select(some => Requests.ReadUsers([.. some]).Then(answer => found.AddRange(answer.user ?? []))))
            .Select(() => new UserList { user = found });
    }

    public Promise<UserList> RequestReadUsersByFacebookIds(List<string> facebookIds) => Requests.ReadUsersByFacebookIds(facebookIds);

    /// <summary>How strong somebody plays.</summary>
    public Promise<RankingResponse> RequestUserRanking(RankingOwner rankingOwner, RankingTemplateName templateName, string rankingNamespace) =>
        Requests.ReadUserRanking(rankingOwner, templateName, rankingNamespace);

    public void RequestUpdatePlayerApplicationActivity(int activityId, bool sendRequest) =>
        Requests.UpdateApplicationActivity(activityId, sendRequest);

    public void RequestUpdatePlayerApplicationActivity(int activityId, string bucketNamespace, long referenceValue, bool sendRequest) =>
        Requests.UpdateApplicationActivity(activityId, bucketNamespace, referenceValue, sendRequest);

    /// <summary>Holds at once, as the service may be away.</summary>
    private Promise<SessionUser> ChangeBlock(long userId, bool isBlocked, Promise<SessionUser> request)
    {
        // The request was already made when it was passed in as an argument; this line doesn't
        // wait for its answer.
        corePlayerData.SetBlocked(userId, isBlocked);
        // Success takes over the whole account from the answer. Failure flips the mark back: a
        // block that fails for user 7 sets 7 to not blocked.
        return request.Then(UpdateLocalPlayerData, _ => corePlayerData.SetBlocked(userId, !isBlocked));
    }
}
