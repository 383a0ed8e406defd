/*
 * Holds an unchanging set of properties copied from the service's participant data, with equality
 * by value. A User is first turned into the same participant data, so both constructors fill the
 * properties in one place.
 */
using MorlenConnector;

namespace MorlenMultiplayer;

/// <summary>A player as the others in a room see them.</summary>
public sealed class RoomParticipant : IParticipant, IEquatable<RoomParticipant>
{
    public RoomParticipant(MultiplayerRoomParticipant participant)
    {
        UserId = participant.userId;
        Username = participant.username;
        UsernameDigitTag = participant.usernameDigitTag;
        UsernameForTag = participant.usernameForTag;
        AvatarId = participant.avatarId;
        AvatarUrl = participant.avatarUrl;
        PublicReadState = participant.publicReadState;
        PublicWriteState = participant.publicWriteState;
        Metadata = MorlenConnector.Utils.ToDictionary(participant.metadata);
    }

    public RoomParticipant(User user) : this(MultiplayerRoomParticipant.Of(user))
    {
    }

    public long UserId { get; }

    public string? Username { get; }

    public string? UsernameDigitTag { get; }

    public string? UsernameForTag { get; }

    /// <summary>Of whoever has removed their account, only the id is left.</summary>
    public bool HasAccount => !string.IsNullOrEmpty(Username);

    public int AvatarId { get; }

    public string? AvatarUrl { get; }

    public string? PublicReadState { get; }

    public string? PublicWriteState { get; }

    public Dictionary<string, string?>? Metadata { get; }

    /// <summary>Whether the player's picture is the one at <see cref="AvatarUrl"/>.</summary>
    public bool UrlAvatar => AvatarId == 1;

    /// <summary>
    /// Equality and hash code both use this tuple, so they can't drift apart. Metadata isn't in it:
    /// two participants who differ only there count as equal. A new property that should tell
    /// participants apart must be added here.
    /// </summary>
    private object Identity =>
        (UserId, Username, UsernameDigitTag, UsernameForTag, AvatarId, AvatarUrl, PublicReadState, PublicWriteState);

    public bool Equals(RoomParticipant? other) => other != null && Identity.Equals(other.Identity);

    /// <summary>
    /// Null or an object of another type becomes null in the cast and gives false. The == operator
    /// isn't overloaded and still compares references.
    /// </summary>
    public override bool Equals(object? obj) => Equals(obj as RoomParticipant);

    public override int GetHashCode() => Identity.GetHashCode();
}
