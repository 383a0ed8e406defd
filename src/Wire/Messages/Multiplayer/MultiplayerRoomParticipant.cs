/*
 * Describes a player as seen in a room, and compares two such descriptions by value. Equality and
 * hash code both go through Identity, so a new field counts as a change only once it is added
 * there. The timestamp is left out: two copies that differ in nothing else are equal.
 */
namespace MorlenConnector;

public sealed class MultiplayerRoomParticipant : IEquatable<MultiplayerRoomParticipant>
{
    public long userId { get; set; }

    public string? username { get; set; }

    public string? usernameForTag { get; set; }

    public string? usernameDigitTag { get; set; }

    public int avatarId { get; set; }

    public string? avatarUrl { get; set; }

    public string? publicReadState { get; set; }

    public string? publicWriteState { get; set; }

    public List<KeyValue>? metadata { get; set; }

    /// <summary>The version of this data; tells the service what the client holds.</summary>
    public long timestamp { get; set; }

    // The metadata counts by identity: a freshly read list is a changed one.
    private object Identity =>
        (userId, username, usernameForTag, usernameDigitTag, avatarId, avatarUrl, publicReadState, publicWriteState, metadata);

    /// <summary>
    /// Leaves metadata null and timestamp 0, as neither is taken from the user. The result
    /// therefore never equals a participant that has a metadata list, not even an empty one.
    /// </summary>
    public static MultiplayerRoomParticipant Of(User user) => new()
    {
        userId = user.userId,
        username = user.username,
        usernameForTag = user.userNameForTag,
        usernameDigitTag = user.userNameDigitTag,
        avatarId = user.avatarId2,
        avatarUrl = user.applicationAvatarUrl,
        publicReadState = user.publicClientReadState,
        publicWriteState = user.publicClientReadWriteState,
    };

    /// <summary>
    /// The operator == is not overloaded and still compares references, so use Equals to compare
    /// contents.
    /// </summary>
    public bool Equals(MultiplayerRoomParticipant? other) => other != null && Identity.Equals(other.Identity);

    public override bool Equals(object? obj) => Equals(obj as MultiplayerRoomParticipant);

    /// <summary>
    /// Built from settable properties: changing one while the object is in a hash set or is a
    /// dictionary key makes it impossible to find.
    /// </summary>
    public override int GetHashCode() => Identity.GetHashCode();

    public override string ToString() => $"[MultiplayerRoomParticipant] userId:{userId} userName:{username}";
}
