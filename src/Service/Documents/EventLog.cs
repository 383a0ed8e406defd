/*
 * Stores the events that games report, through three routes that differ in the shape of the
 * request. Each route turns its request into LoggedEvent entries and hands them to Keep, which
 * trims them with Bounded and adds them for the caller in one database change.
 */
using MorlenConnector;
using Service.Http;
using Service.Store;

namespace Service.Documents;

/// <summary>Keeps what games report about their use.</summary>
public sealed class EventLog(Database database)
{
    public void Map(Routes routes)
    {
        routes.Add<RequestRegisterCustomEvent, Response>((request, caller) =>
            Keep(caller, [new LoggedEvent(request.eventName ?? "", Utils.GetEpochTimestamp(), Text(request.tracks))]));
        // Batched events keep the time that the game gave; the other two routes stamp the
        // service's own.
        routes.Add<RequestRegisterBatchedCustomEvent, Response>((request, caller) =>
            Keep(caller, request.batchedEvents.AtMost(Limits.EventsAtOnce).Select(entry =>
                new LoggedEvent(entry.name ?? "", entry.clientTimestamp, Text(entry.tracks))))).Takes(Limits.EventsText);
        routes.Add<RequestRegisterEvents, Response>((request, caller) =>
            Keep(caller, request.events.AtMost(Limits.EventsAtOnce).Select(line => new LoggedEvent(request.header ?? "", Utils.GetEpochTimestamp(), line))))
            .Takes(Limits.EventsText);
    }

    private async Task<Response> Keep(Caller caller, IEnumerable<LoggedEvent> events)
    {
        // The list is built here, so the lazy shaping of the entries is done before the database
        // change begins.
        var kept = events.Select(Bounded).ToList();
        await database.Change(tables => tables.Events.Add(caller.Id, kept));
        return new Response { status = CachedResponse.Fresh };
    }

    /// <summary>One giant must not cost a game the events that came with it.</summary>
    private static LoggedEvent Bounded(LoggedEvent entry) => entry with
    {
        Name = entry.Name[..Math.Min(entry.Name.Length, Limits.EventName)],
        Tracks = entry.Tracks?.Length > Limits.EventText ? null : entry.Tracks,
    };

    /// <summary>
    /// A missing list and an empty one are both kept as null.
    /// </summary>
    private static string? Text(List<KeyValue>? tracks) => tracks is { Count: > 0 } ? WireJson.Write(tracks) : null;
}
