/*
 * Turns plain arguments into the request objects of the service and sends them through the
 * inherited Send, which gives back a promise of the typed answer. Nothing is stored here:
 * UserMethods decides what an answer changes on this machine, and what happens when a request
 * fails. Where a request concerns this machine, the device id is either passed in or taken from
 * Utils. The activity updates differ from the rest: they go to the QueueExecutor directly and
 * bring back no promise.
 */
using Base;
using MorlenConnector;

namespace BrastelApi;

/// <summary>The requests about accounts, other players and documents.</summary>
public sealed class UserRequests(QueueExecutor queueExecutor, Utils utils) : BrastelRequests(queueExecutor, utils)
{
    /// <summary>
    /// The user object carries the device id alone. The answer is the new account, which
    /// UserMethods stores and then logs in with.
    /// </summary>
    public Promise<SessionUser> AutoRegister(string deviceId, bool acceptedTermsOfService, bool applicationSpecific) =>
        Send(new RequestAutoRegister
        {
            user = new SessionUser { deviceId = deviceId },
            acceptedTerms = acceptedTermsOfService,
            applicationSpecific = applicationSpecific,
        });

    /// <summary>
    /// Resolves to the accounts alone, without the rest of the reply. The list may be null, which
    /// UserMethods treats like an empty one, so that a registration follows.
    /// </summary>
    public Promise<List<SessionUserAndWallet>?> IdentifyUser(
        string deviceId,
        string advertisingId,
        string? facebookId,
        string? facebookBusinessToken,
        IEnumerable<BrastelConfig.CurrencyId> currencyIds,
        bool includeUserStates) =>
        Send(new RequestIdentify
        {
            deviceId = deviceId,
            advertisingId = advertisingId,
            facebookId = facebookId,
            facebookBusinessToken = facebookBusinessToken,
            walletCurrencies = [.. currencyIds.Select(id => (int)id)],
            includeUserStates = includeUserStates,
        }).Select(reply => reply.users);

    /// <summary>
    /// Sends the account as given and keeps nothing of the answer. That lets UserMethods use it
    /// both for a real login and for TryLogin, which only tests an account.
    /// </summary>
    public Promise<SessionUser> Login(SessionUser user, string advertisingId) =>
        Send(new RequestLogin { user = user, advertisingId = advertisingId });

    public Promise<SessionUser> DeviceLogin(string deviceId, string advertisingId) =>
        Send(new RequestDeviceLogin { user = new SessionUser { deviceId = deviceId }, advertisingId = advertisingId });

    public Promise<SessionUser> LoginFacebook(SessionUser user, string advertisingId) =>
        Send(new RequestFacebookLogin { user = user, advertisingId = advertisingId });

    public Promise<SessionUser> Register(SessionUser user, string advertisingId, bool acceptedTermsOfService) =>
        Send(new RequestRegister { user = user, advertisingId = advertisingId, acceptedTerms = acceptedTermsOfService });

    /// <summary>
    /// Writes this machine's device id into the object that the caller passed, so the caller sees
    /// that change too.
    /// </summary>
    public Promise<SessionUser> ResetPassword(SessionUser user)
    {
        user.deviceId = Utils.GetDeviceId();
        return Send(new RequestResetPassword { user = user });
    }

    /// <summary>Changes the account fields named in the dictionary, which gets the user id as well.</summary>
    public Promise<SessionUser> UpdateUser(long userId, Dictionary<string, object?> userDict)
    {
        // Replaces a "userId" that the caller may have put in, so the id argument decides which
        // account is changed. The entry stays in the caller's dictionary afterwards.
        userDict["userId"] = userId;
        return Send(new RequestUpdateUserDict { user = userDict });
    }

    /// <summary>
    /// The wanted name travels in userNameForTag, not in username, the field that logins use.
    /// Setting the other field would not carry the wish in this request.
    /// </summary>
    public Promise<SessionUser> UpdateUsername(string username, long userId) =>
        Send(new RequestUpdateUsername
        {
            user = new SessionUser { deviceId = Utils.GetDeviceId(), userNameForTag = username, userId = userId },
        });

    /// <summary>
    /// Ties the tokens to the device id, not to a user id. Either token may be null, as when only a
    /// Firebase token is known.
    /// </summary>
    public Promise<SessionUser> RegisterPushId(string? deviceToken, string? firebaseToken) =>
        Send(new RequestRegisterPushId
        {
            user = new SessionUser { deviceId = Utils.GetDeviceId(), deviceToken = deviceToken, firebaseToken = firebaseToken },
        });

    public Promise<SessionUser> UnregisterPushId(string? firebaseToken) =>
        Send(new RequestUnregisterPushId { user = new SessionUser { deviceId = Utils.GetDeviceId(), firebaseToken = firebaseToken } });

    public Promise<AccountTokenResponse> GenerateAccountToken() => Send(new RequestGenerateAccountToken());

    public Promise<SessionUser> ReadUserWithAccountToken(string token) => Send(new RequestReadUserWithAccountToken(token).CountOnce());

    public Promise<Response> RecoverUserWithEmailAndAccountToken(string email) =>
        Send(new RequestUserRecoveryWithEmailAndAccountToken { user = new SessionUser { email = email } });

    /// <summary>
    /// Puts the whole list into a single request. Longer lists are cut up beforehand by
    /// UserMethods.RequestReadUsers, so a direct caller has to mind the length.
    /// </summary>
    public Promise<UserList> ReadUsers(List<string> userIds) => Send(new RequestReadUsers { userIds = userIds });

    public Promise<UserList> ReadUsersByFacebookIds(List<string> facebookIds) =>
        Send(new RequestFacebookUsersByIdWithoutStats { facebookIds = facebookIds });

    public Promise<Response> ReportUser(string description, long reportedUserId, List<ReportContext> reportContext) =>
        Send(new ReportUserRequest { description = description, reportedUserId = reportedUserId, reportContext = reportContext });

    /// <summary>
    /// The id names the other player, but the answer is a SessionUser, which UserMethods takes over
    /// as the player's own account.
    /// </summary>
    public Promise<SessionUser> BlockUser(long userId) => Send(new RequestBlockUser { user = new User { userId = userId } });

    public Promise<SessionUser> UnblockUser(long userId) => Send(new RequestUnblockUser { user = new User { userId = userId } });

    public Promise<FindOnlineUsersResponse> FindOnlineUsers(
        string onlineNamespace, long referenceValue, List<FindOnlineUsersStatisticsRequest> statisticsRequests, int desiredNumberOfUsers) =>
        Send(new RequestFindOnlineUsers
        {
            onlineNamespace = onlineNamespace,
            referenceValue = referenceValue,
            statisticsRequests = statisticsRequests,
            desiredNumberOfUsers = desiredNumberOfUsers,
        });

    /// <summary>
    /// Unpacks the owner into id and type and sends only the template's Identifier, so two owners
    /// with the same id but different types make different requests.
    /// </summary>
    public Promise<RankingResponse> ReadUserRanking(RankingOwner owner, RankingTemplateName templateName, string rankingNamespace) =>
        Send(new RequestGetRanking
        {
            templateName = templateName.Identifier,
            rankingNamespace = rankingNamespace,
            ownerId = owner.Id,
            ownerType = owner.Type,
        });

    /// <summary>
    /// Reading and writing name the state by the same type text; a read passes null where
    /// WriteUserState passes the data.
    /// </summary>
    public Promise<UserStateResponse> ReadUserState(string userStateType) => Send(new RequestReadUserState2(userStateType, null));

    public Promise<UserStateResponse> WriteUserState<T>(string userStateType, T dataToWrite) =>
        Send(new RequestWriteUserState2(userStateType, dataToWrite));

    /// <summary>
    /// Takes many states in one request, with the same element type for reading and for writing.
    /// </summary>
    public Promise<UserStateBatchResponse> ReadUserStateBatched(List<UserStateRequestElement> batch) =>
        Send(new RequestReadUserStateBatched(batch));

    public Promise<UserStateBatchResponse> WriteUserStateBatched(List<UserStateRequestElement> batch) =>
        Send(new RequestWriteUserStateBatched(batch));

    /// <summary>Every later request says what the player is doing; on demand one says it now.</summary>
    public void UpdateApplicationActivity(int activityId, bool sendRequest) =>
        QueueExecutor.UpdateApplicationActivity(new ApplicationActivityStatus { activityId = activityId }, sendRequest);

    /// <summary>Also lets others find the player near a reference value, for example a rating.</summary>
    public void UpdateApplicationActivity(int activityId, string bucketNamespace, long referenceValue, bool sendRequest) =>
        QueueExecutor.UpdateApplicationActivity(
            new ApplicationActivityStatus
            {
                activityId = activityId,
                presenceBucketUpdates = [new OnlinePresenceBucketUpdate { @namespace = bucketNamespace, referenceValue = referenceValue }],
            },
            sendRequest);
}
