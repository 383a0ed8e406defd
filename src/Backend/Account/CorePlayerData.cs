/*
 * Holds one account and takes over what the service answers. Set for a User copies the part that
 * is known of anybody; Set for a SessionUser calls it first and then adds what belongs to the
 * player's own session. Most fields are overwritten even by null, but the password and the
 * application ids outlive an answer that lacks them, and SetCredentials keeps whatever isn't
 * given. The JSON names are the stored format: a property may be renamed freely, but with a
 * changed JSON name the saved value is no longer found.
 */
using System.Text.Json.Serialization;
using System.Text.RegularExpressions;
using MorlenConnector;

namespace BrastelApi;

/// <summary>An account as this machine knows it: the player's own, or without its secrets somebody else's.</summary>
public sealed partial class CorePlayerData
{
    /// <summary>
    /// JsonInclude lets the serializer fill a property whose setter is private; other code has to
    /// go through Set or SetCredentials.
    /// </summary>
    [JsonPropertyName("_userId"), JsonInclude]
    public long UserId { get; private set; }

    [JsonPropertyName("_username")]
    public string? Username { get; set; }

    /// <summary>The name that the player chose.</summary>
    [JsonPropertyName("_usernameForTag")]
    public string? UsernameForTag { get; set; }

    /// <summary>Tells players of the same name apart.</summary>
    [JsonPropertyName("_usernameDigitTag")]
    public string? UsernameDigitTag { get; set; }

    [JsonPropertyName("_avatarId")]
    public int AvatarId { get; set; }

    /// <summary>The one that the game uses.</summary>
    [JsonPropertyName("_avatarId2")]
    public int AvatarId2 { get; set; }

    [JsonPropertyName("_applicationAvatarUrl"), JsonInclude]
    public string? ApplicationAvatarUrl { get; private set; }

    [JsonPropertyName("_email")]
    public string? Email { get; set; }

    [JsonPropertyName("_password"), JsonInclude]
    public string? Password { get; private set; }

    [JsonPropertyName("_session"), JsonInclude]
    public string? Session { get; private set; }

    [JsonPropertyName("_deviceId"), JsonInclude]
    public string? DeviceId { get; private set; }

    [JsonPropertyName("_sex"), JsonInclude]
    public string? Sex { get; private set; }

    [JsonPropertyName("_locale")]
    public string? Locale { get; set; }

    [JsonPropertyName("_deviceToken")]
    public string? DeviceToken { get; set; }

    /// <summary>Under which a push service reaches this machine, as the service was told.</summary>
    [JsonPropertyName("_firebaseToken")]
    public string? FirebaseToken { get; set; }

    [JsonPropertyName("_adNetworkKey"), JsonInclude]
    public string? AdNetworkKey { get; private set; }

    [JsonPropertyName("_applicationIds"), JsonInclude]
    public List<int> ApplicationIds { get; private set; } = [];

    [JsonPropertyName("_blockedUsers"), JsonInclude]
    public List<long> BlockedUsers { get; private set; } = [];

    [JsonPropertyName("_payer"), JsonInclude]
    public bool Payer { get; private set; }

    [JsonPropertyName("_publicClientReadState"), JsonInclude]
    public string? PublicClientReadState { get; private set; }

    [JsonPropertyName("_publicClientReadWriteState"), JsonInclude]
    public string? PublicClientReadWriteState { get; private set; }

    /// <summary>
    /// Also true of an account that no session has filled yet, as its key is still null.
    /// </summary>
    [JsonIgnore]
    public bool IsOrganicInstall => string.IsNullOrEmpty(AdNetworkKey);

    /// <summary>Somebody else's account.</summary>
    public static CorePlayerData Of(User user)
    {
        // Starts from an empty account, so the session, email and password stay null.
        var player = new CorePlayerData();
        player.Set(user);
        return player;
    }

    /// <summary>Takes what the arguments say and keeps the rest.</summary>
    public void SetCredentials(long userId, string? username, string? email, string? password)
    {
        // An id of 0 counts as not given, like a null or empty text below. With 7 and "Ann"
        // stored, the arguments 0, null, null and "x" change only the password.
        UserId = userId != 0 ? userId : UserId;
        Username = Choose(username, Username);
        Email = Choose(email, Email);
        Password = Choose(password, Password);
    }

    /// <summary>
    /// Takes the id out before adding it again, so blocking twice leaves one entry. From 3 and 5,
    /// blocking 3 gives 5 and 3, and unblocking it leaves 5. A new list is assigned, so one handed
    /// out earlier doesn't change.
    /// </summary>
    public void SetBlocked(long userId, bool isBlocked) =>
        BlockedUsers = [.. BlockedUsers.Except([userId]), .. isBlocked ? new[] { userId } : []];

    public void Set(SessionUser sessionUser)
    {
        // The cast picks the overload for User; without it the method would call itself without
        // end.
        Set((User)sessionUser);
        Session = sessionUser.session;
        Email = sessionUser.email;
        DeviceId = sessionUser.deviceId;
        Locale = sessionUser.locale;
        Sex = sessionUser.sex;
        AdNetworkKey = sessionUser.adNetworkKey;
        Payer = sessionUser.payer;
        // An answer without a password keeps the stored one, while the session and email above are
        // replaced even by null.
        Password = Choose(sessionUser.password, Password);
        // A missing list means that nobody is blocked, so earlier entries are dropped.
        BlockedUsers = sessionUser.blockedUsers ?? [];
    }

    public void Set(User user)
    {
        UserId = user.userId;
        Username = user.username;
        UsernameDigitTag = user.userNameDigitTag;
        UsernameForTag = user.userNameForTag;
        PublicClientReadState = user.publicClientReadState;
        PublicClientReadWriteState = user.publicClientReadWriteState;
        AvatarId = user.avatarId;
        AvatarId2 = user.avatarId2;
        ApplicationAvatarUrl = user.applicationAvatarUrl;
        // Here a missing list keeps the earlier ids, unlike that of the blocked users.
        ApplicationIds = user.applications ?? ApplicationIds;
    }

    /// <summary>
    /// Keeps leading zeros, since the digits are text: "0042" gives "#0042".
    /// </summary>
    public string GetTag() => string.IsNullOrEmpty(UsernameDigitTag) ? "#0000" : "#" + UsernameDigitTag;

    /// <summary>
    /// Joins what stood on separate lines without a space between, and a missing name stays null.
    /// </summary>
    public string? GetUserNameStripped() => Username == null ? null : LineBreak().Replace(Username, "");

    private static string? Choose(string? given, string? kept) => string.IsNullOrEmpty(given) ? kept : given;

    /// <summary>
    /// The optional line feed takes a Windows line end as one match; lone carriage returns and line
    /// feeds match too.
    /// </summary>
    [GeneratedRegex("\r\n?|\n")]
    private static partial Regex LineBreak();
}
