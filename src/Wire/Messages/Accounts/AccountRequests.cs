/*
 * Describes the calls that create, find, change and report accounts. The API attribute on a
 * request gives its path and how it is sent, the type argument of Request gives the class of its
 * answer, and the public properties are its fields. WireJson writes these under their declared
 * names, nulls included, so renaming a property changes the message.
 */
namespace MorlenConnector;

[API("user/autoRegister", requiresLogin = false)]
public sealed class RequestAutoRegister : Request<SessionUser>
{
    public SessionUser? user { get; set; }

    public bool applicationSpecific { get; set; }

    public bool userTransfer { get; set; }

    public bool acceptedTerms { get; set; }
}

/// <summary>Asks which accounts belong to this device.</summary>
[API("user/identify", requiresLogin = false)]
public sealed class RequestIdentify : Request<IdentifyResponse>
{
    public string? facebookId { get; set; }

    public string? facebookBusinessToken { get; set; }

    /// <summary>The currencies whose wallets come with the answer.</summary>
    public List<int>? walletCurrencies { get; set; }

    public bool includeUserStates { get; set; }

    public bool includeWallets { get; set; }
}

[API("user/device", requiresLogin = false)]
public sealed class RequestDeviceLogin : Request<SessionUser>
{
    public SessionUser? user { get; set; }
}

[API("user/login", requiresLogin = false)]
public sealed class RequestLogin : Request<SessionUser>
{
    public SessionUser? user { get; set; }

    public bool updateDevice { get; set; }
}

[API("user/loginFacebookUser", requiresLogin = false)]
public sealed class RequestFacebookLogin : Request<SessionUser>
{
    public SessionUser? user { get; set; }
}

[API("user/register", requiresLogin = false)]
public sealed class RequestRegister : Request<SessionUser>
{
    public SessionUser? user { get; set; }

    public bool acceptedTerms { get; set; }
}

[API("user/resetPassword", requiresLogin = false)]
public sealed class RequestResetPassword : Request<SessionUser>
{
    public SessionUser? user { get; set; }
}

/// <summary>Asks for a mail that holds an account token.</summary>
[API("user/userRecoveryWithEmailAndAccountToken", requiresLogin = false)]
public sealed class RequestUserRecoveryWithEmailAndAccountToken : Request<Response>
{
    public SessionUser? user { get; set; }
}

/// <summary>
/// Carries a whole SessionUser. Nulls and defaults are written too, so a new one with only its
/// email set also sends avatarId 0 and an empty inventory. To send single fields, use
/// RequestUpdateUserDict, which has the same path.
/// </summary>
[API("user/updateUser", persisted = true)]
public sealed class RequestUpdateUser : Request<SessionUser>
{
    public SessionUser? user { get; set; }
}

/// <summary>Changes only the named fields of the account.</summary>
[API("user/updateUser", persisted = true)]
public sealed class RequestUpdateUserDict : Request<SessionUser>
{
    /// <summary>
    /// Keys go out exactly as they stand, so they have to be spelled like the JSON fields, such as
    /// "email". A key with a null value is sent as null, while a key left out isn't sent at all.
    /// </summary>
    public Dictionary<string, object?>? user { get; set; }
}

[API("user/updateUsername", persisted = true)]
public sealed class RequestUpdateUsername : Request<SessionUser>
{
    public SessionUser? user { get; set; }
}

[API("user/registerPushId")]
public sealed class RequestRegisterPushId : Request<SessionUser>
{
    public SessionUser? user { get; set; }
}

[API("user/unregisterPushId")]
public sealed class RequestUnregisterPushId : Request<SessionUser>
{
    public SessionUser? user { get; set; }
}

[API("user/readUsers")]
public sealed class RequestReadUsers : Request<UserList>
{
    public List<string>? userIds { get; set; }
}

/// <summary>
/// Takes a list of ids although its answer is one User; RequestReadUsers is the one answered with a
/// list.
/// </summary>
[API("user/readOtherUser")]
public sealed class RequestReadUser : Request<User>
{
    public List<string>? userIds { get; set; }
}

[API("user/readUsersByFacebookIds")]
public sealed class RequestFacebookUsersById : Request<UserList>
{
    public List<string>? facebookIds { get; set; }
}

/// <summary>
/// Has the same field and answer type as RequestFacebookUsersById and differs only in its path.
/// </summary>
[API("user/readUsersByFacebookIdsWithoutStats")]
public sealed class RequestFacebookUsersByIdWithoutStats : Request<UserList>
{
    public List<string>? facebookIds { get; set; }
}

/// <summary>Asks for a short-lived code that moves the account to another device.</summary>
[API("user/generateAccountToken")]
public sealed class RequestGenerateAccountToken : Request<AccountTokenResponse>;

/// <summary>
/// Trades a token, as found in AccountTokenResponse, for the account. It requires no login, because
/// a device that takes over an account need not be logged in to one.
/// </summary>
[API("user/readUserWithAccountToken", requiresLogin = false)]
public sealed class RequestReadUserWithAccountToken(string? token) : Request<SessionUser>
{
    public string? token { get; set; } = token;
}

[API("user/report", persisted = true)]
public sealed class ReportUserRequest : Request<Response>
{
    public string? description { get; set; }

    public long reportedUserId { get; set; }

    /// <summary>
    /// The factories of ReportContext make the entries and fill in the fields that belong to each
    /// type.
    /// </summary>
    public List<ReportContext>? reportContext { get; set; }
}

/// <summary>
/// Names the other player by a User, but is answered with the player's own account, which has the
/// list blockedUsers.
/// </summary>
[API("user/blockUser", persisted = true)]
public sealed class RequestBlockUser : Request<SessionUser>
{
    public User? user { get; set; }
}

[API("user/unblockUser", persisted = true)]
public sealed class RequestUnblockUser : Request<SessionUser>
{
    public User? user { get; set; }
}

/// <summary>Looks for players who are online, near a value such as a rating.</summary>
[API("user/findOnlineUsers")]
public sealed class RequestFindOnlineUsers : Request<FindOnlineUsersResponse>
{
    public string? onlineNamespace { get; set; }

    public int desiredNumberOfUsers { get; set; }

    public long referenceValue { get; set; }

    /// <summary>
    /// Names the statistics and their period. In the answer, statisticEntries has room for them
    /// beside each player.
    /// </summary>
    public List<FindOnlineUsersStatisticsRequest>? statisticsRequests { get; set; }
}
