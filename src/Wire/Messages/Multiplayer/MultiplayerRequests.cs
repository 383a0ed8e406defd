/*
 * Describes the calls for finding opponents and for making, joining, playing in and leaving rooms.
 * All wait in the queue "multiplayer", and all but the refresh are marked persisted. Only
 * RequestMultiplayerInvokeEngineCommands leaves allowDuplicate unset; the others set it to false.
 * Most can carry engine commands, so that a step such as joining and the first move travel in one
 * call.
 */
namespace MorlenConnector;

[API("multiplayer/startMatchmaking", queueId = "multiplayer", persisted = true, allowDuplicate = false)]
public sealed class RequestStartMatchmaking : Request<MatchmakingResponse>
{
    public string? matchmakerTemplateName { get; set; }

    /// <summary>
    /// Commands for the coming game go inside these parameters, since there is no room yet to send
    /// them to.
    /// </summary>
    public MatchmakerParameters? matchmakerParameters { get; set; }
}

/// <summary>Looks for opponents without starting a match.</summary>
[API("multiplayer/peekMatchmaking", queueId = "multiplayer", persisted = true, allowDuplicate = false)]
public sealed class RequestPeekMatchmaking : Request<MatchmakingResponse>
{
    public string? matchmakerTemplateName { get; set; }

    public MatchmakerParameters? matchmakerParameters { get; set; }
}

/// <summary>Asks for all rooms and invites of the player, except what the client still holds.</summary>
[API("multiplayer/refresh", queueId = "multiplayer", allowDuplicate = false)]
public sealed class RequestMultiplayerRefresh : CacheableRequest<MultiplayerRefreshResponse>
{
    /// <summary>
    /// List only rooms whose copies are really held. For a room that is still good,
    /// MultiplayerRefreshResponse.ExtraCache puts the stored copy in place of what arrived, and
    /// drops the room if that copy is gone.
    /// </summary>
    public List<RoomCacheEntryMultiplayerRequest>? roomCacheEntries { get; set; }
}

/// <summary>Plays in a room.</summary>
[API("multiplayer/invokeEngineCommands", queueId = "multiplayer", persisted = true)]
public sealed class RequestMultiplayerInvokeEngineCommands : Request<MultiplayerRoomResponse>
{
    public string? roomId { get; set; }

    public List<EngineCommand>? commands { get; set; }

    /// <summary>
    /// Does for this one room what roomCacheEntries does for all rooms in a refresh.
    /// </summary>
    public RoomCacheEntryMultiplayerRequest? roomCacheEntry { get; set; }
}

/// <summary>
/// The caller gives no room id; the new one is found in the room of the reply.
/// </summary>
[API("multiplayer/createRoom", queueId = "multiplayer", persisted = true, allowDuplicate = false)]
public sealed class RequestMultiplayerCreateRoom : Request<MultiplayerRoomResponse>
{
    public string? roomTemplateName { get; set; }

    public List<long>? invitees { get; set; }

    public InitEngineParameters? initEngineParameters { get; set; }

    public List<EngineCommand>? commands { get; set; }

    public bool matchAlreadyInvited { get; set; }
}

[API("multiplayer/inviteToRoom", queueId = "multiplayer", persisted = true, allowDuplicate = false)]
public sealed class RequestMultiplayerInviteToRoom : Request<MultiplayerRoomResponse>
{
    public string? roomId { get; set; }

    public List<long>? invitees { get; set; }

    public List<EngineCommand>? commands { get; set; }
}

[API("multiplayer/declineRoomInvite", queueId = "multiplayer", persisted = true, allowDuplicate = false)]
public sealed class RequestMultiplayerDeclineRoomInvite : Request<MultiplayerRoomResponse>
{
    public string? roomId { get; set; }

    /// <summary>
    /// Declining names the inviter besides the room, while RequestMultiplayerJoinRoom needs the
    /// room alone.
    /// </summary>
    public long inviterUserId { get; set; }

    public List<EngineCommand>? commands { get; set; }
}

[API("multiplayer/joinRoom", queueId = "multiplayer", persisted = true, allowDuplicate = false)]
public sealed class RequestMultiplayerJoinRoom : Request<MultiplayerRoomResponse>
{
    public string? roomId { get; set; }

    public List<EngineCommand>? commands { get; set; }
}

[API("multiplayer/leaveRoom", queueId = "multiplayer", persisted = true, allowDuplicate = false)]
public sealed class RequestMultiplayerLeaveRoom : Request<MultiplayerRoomResponse>
{
    public string? roomId { get; set; }

    public List<EngineCommand>? commands { get; set; }
}
