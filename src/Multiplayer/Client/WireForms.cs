/*
 * Translates the game's objects into the plain lists that requests carry. A null list stays null
 * and does not become an empty one, so callers need no check of their own.
 */
using MorlenConnector;
using MorlenMultiplayer.Matchmaking;

namespace MorlenMultiplayer;

/// <summary>Commands, parameters and invitees as requests carry them.</summary>
internal static class WireForms
{
    /// <summary>
    /// The payload travels as Base64, so the bytes 1, 2, 3 become "AQID", and an empty payload as
    /// null. The generic payload is passed on as its JSON text.
    /// </summary>
    public static List<EngineCommand>? ToEngineCommands(this List<AsyncInvokedCommand>? commands) =>
        commands?.Select(command => command.EngineCommandRequest).Select(request => new EngineCommand
        {
            command = request.Command,
            genericPayload = request.GenericPayload.Json,
            payload = request.Payload.Empty ? null : Convert.ToBase64String(request.Payload.GetByteArray()),
        }).ToList();

    public static List<KeyValue>? ToKeyValues(this Dictionary<string, string>? parameters) =>
        parameters?.Select(parameter => new KeyValue(parameter.Key, parameter.Value)).ToList();

    public static List<long>? ToUserIds(this List<IParticipant>? invitees) => invitees?.ConvertAll(invitee => invitee.UserId);

    /// <summary>
    /// Null parameters give null; otherwise each of the two parts may still be null by itself.
    /// </summary>
    public static MatchmakerParameters? ToWire(this StartMatchmakingMatchmakerParameters? parameters) => parameters == null
        ? null
        : new() { clientParameters = parameters.ClientParameters.ToKeyValues(), commands = parameters.Commands.ToEngineCommands() };
}
