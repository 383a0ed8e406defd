/*
 * Turns the service's various player records into DisplayUser. Sources that hold the name and the
 * digit tag apart go straight to Person, while those with only a full name pass through
 * ByFullName, which splits it. Person also hands the public document to GetUserPublicData, so a
 * conversion can update the newest state known of that player.
 */
using Backend;
using BrastelApi;
using MorlenMultiplayer;
using MorlenMultiplayer.MultiplayerEvent;
using User = MorlenConnector.User;

namespace Global;

/// <summary>Each part of the service describes a player in its own way; screens get one kind of record.</summary>
public sealed partial class LocalProfileManager
{
    /// <summary>
    /// Only null falls through to the next choice; an empty usernameForTag is returned as it is.
    /// </summary>
    public static string GetSafeUserNameForTag(string? username, string? usernameForTag) => usernameForTag ?? username ?? "";

    public static string GetSafeUserNameForTag(CorePlayerData player) => GetSafeUserNameForTag(player.Username, player.UsernameForTag);

    public static string GetSafeUserNameForTag(User user) => GetSafeUserNameForTag(user.username, user.userNameForTag);

    public static string GetSafeUserNameForTag(RoomParticipant player) => GetSafeUserNameForTag(player.Username, player.UsernameForTag);

    public static string GetSafeUserNameForTag(MultiplayerEventParticipant<QvEventPlayerState> player) =>
        GetSafeUserNameForTag(player.RoomParticipant);

    public DisplayUser GetDisplayUserFromCorePlayerData(CorePlayerData player) => Person(
        player.UserId,
        GetSafeUserNameForTag(player),
        player.Username,
        player.UsernameDigitTag,
        player.ApplicationAvatarUrl,
        player.PublicClientReadWriteState);

    public DisplayUser GetDisplayUserFromMorLenUser(User user) => GetDisplayUserFromRoomParticipant(new RoomParticipant(user));

    public DisplayUser GetDisplayUserFromRoomParticipant(RoomParticipant player) => Person(
        player.UserId,
        GetSafeUserNameForTag(player),
        player.Username,
        player.UsernameDigitTag,
        player.AvatarUrl,
        player.PublicWriteState);

    public DisplayUser GetDisplayUserFromEventRoomParticipant(MultiplayerEventParticipant<QvEventPlayerState> player) =>
        GetDisplayUserFromRoomParticipant(player.RoomParticipant);

    /// <summary>Also brings the stored record up to date with what was seen of the player since.</summary>
    public DisplayUser GetDisplayUserFromUserVersusInfo(UserVersusInfo record)
    {
        // Built first, because this step picks the newer of the record's public state and the one
        // already known; the check then works with that result.
        var user = ByFullName(record.UserID, record.Username, record.AvatarURL, record.PublicWriteState);
        SaveDataManager.Instance.CheckValidateUserVersusEntry(user);
        return user;
    }

    /// <summary>
    /// An entry without a user gets the one shared anonymous record, so a change to it would show
    /// wherever else it is used.
    /// </summary>
    public DisplayUser GetDisplayUserFromStatsLeaderboardEntry(LeaderboardEntry entry) => entry.LeaderboardUser is { } player
        ? ByFullName(player.UserId, player.Username, player.AvatarUrl, player.PublicClientReadWriteState)
        : GetDisplayUserForAnonymous();

    private DisplayUser ByFullName(long id, string? username, string? picture, string? publicState)
    {
        // "Ann#1234" gives the name "Ann" and the tag "1234"; "Ann" gives a null tag, which
        // Namesakes passes over. Split returns at least one part, so a null username ends as an
        // empty name.
        var parts = (username ?? "").Split('#');
        return Person(id, parts[0], username, parts.ElementAtOrDefault(1), picture, publicState);
    }

    /// <summary>
    /// The record is new on each call, so callers may change its DisplayName. Its PublicWriteData
    /// may be the very object kept for that id, shared with other records.
    /// </summary>
    private DisplayUser Person(long id, string name, string? username, string? tag, string? picture, string? publicState) => new()
    {
        DisplayName = name,
        Username = username ?? "",
        Tag = tag,
        ID = id,
        ImageURL = picture,
        PublicWriteData = GetUserPublicData(id, publicState),
    };
}
