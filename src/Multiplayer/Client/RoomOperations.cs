/*
 * Holds the parameters that the game fills in for MultiplayerMethods. Actions on an existing room
 * share RoomOperation, which lets one method there handle them alike; creating a room stands
 * apart, as there is no room id yet.
 */
namespace MorlenMultiplayer;

public sealed class CreateRoomParameter
{
    /// <summary>
    /// May be null by type, but CreateRoom throws an ArgumentException without it.
    /// </summary>
    public RoomTemplateName? RoomTemplateName { get; set; }

    public List<IParticipant>? Invitees { get; set; }

    public CreateRoomGameInitParameter? GameInitParameter { get; set; }

    public List<AsyncInvokedCommand>? InvokedCommands { get; set; }

    public bool MatchAlreadyInvited { get; set; }
}

public sealed class CreateRoomGameInitParameter
{
    public Dictionary<string, string>? ClientParameters { get; set; }
}

/// <summary>Something to do in a room that exists.</summary>
public abstract class RoomOperation
{
    public string? RoomId { get; set; }

    /// <summary>
    /// Null means no commands. Their response objects are told when the request is answered or
    /// fails.
    /// </summary>
    public List<AsyncInvokedCommand>? InvokedCommands { get; set; }
}

public sealed class InviteToRoomParameter : RoomOperation
{
    public required List<IParticipant> Invitees { get; set; }
}

public sealed class DeclineInviteToRoomParameter : RoomOperation
{
    /// <summary>
    /// The user id of the one whose invite is declined.
    /// </summary>
    public long Inviter { get; set; }
}

public sealed class JoinRoomParameter : RoomOperation;

public sealed class LeaveRoomParameter : RoomOperation;

public sealed class InvokeEngineCommandsParameter : RoomOperation;
