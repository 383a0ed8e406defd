/*
 * Carries what goes into a matchmaking request and what comes out of it. Of builds the parameters
 * from a template name, client parameters and at most one command, and MatchmakingResult wraps the
 * service's answer with its rooms.
 */
using MorlenConnector;

namespace MorlenMultiplayer.Matchmaking;

/// <summary>Names a way in which the service puts players into rooms.</summary>
public sealed record MatchmakerTemplateName(string Identifier);

public sealed class StartMatchmakingParameters
{
    public required MatchmakerTemplateName MatchmakerTemplateName { get; set; }

    public StartMatchmakingMatchmakerParameters? MatchmakerParameters { get; set; }

    /// <summary>
    /// Without a command, Commands is null and not an empty list, and it goes into the request as
    /// null.
    /// </summary>
    internal static StartMatchmakingParameters Of(
        string template, Dictionary<string, string> clientParameters, IEngineCommandRequest? command = null) => new()
        {
            MatchmakerTemplateName = new MatchmakerTemplateName(template),
            MatchmakerParameters = new StartMatchmakingMatchmakerParameters
            {
                ClientParameters = clientParameters,
                Commands = command == null ? null : AsyncInvokedCommand.ListOf(command),
            },
        };
}

public sealed class StartMatchmakingMatchmakerParameters
{
    public Dictionary<string, string>? ClientParameters { get; set; }

    public List<AsyncInvokedCommand>? Commands { get; set; }
}

/// <summary>
/// Each instance wraps the rooms anew, so two results made from one answer hold different room
/// objects.
/// </summary>
public sealed class MatchmakingResult(MatchmakingResponse answer)
{
    public string? Status { get; } = answer.status;

    public string? RoomId { get; } = answer.roomId;

    public string? MatchId { get; } = answer.matchId;

    /// <summary>
    /// A missing list becomes an empty one, so it can be searched without a null check.
    /// </summary>
    public List<IRoom> UpdatedRooms { get; } = [.. (answer.updatedRooms ?? []).Select(room => new RoomFromMorlenConnector(room))];

    /// <summary>The room that the player was given, if it came along.</summary>
    internal IRoom? Room => UpdatedRooms.Find(room => room.Id == RoomId);
}
