using MorlenConnector;
using Service.Http;
using Service.Store;

namespace Service.Documents;

/// <summary>Keeps what games report about their use.</summary>
public sealed class EventLog(Database database)
{
    private const int MostEvents = 1000;

    public void Map(Routes routes)
    {
        routes.Add<RequestRegisterCustomEvent, Response>((request, caller) =>
            Keep(caller, [new LoggedEvent(request.eventName ?? "", Utils.GetEpochTimestamp(), Text(request.tracks))]));
        routes.Add<RequestRegisterBatchedCustomEvent, Response>((request, caller) =>
            Keep(caller, request.batchedEvents.AtMost(MostEvents).Select(entry =>
                new LoggedEvent(entry.name ?? "", entry.clientTimestamp, Text(entry.tracks)))));
        routes.Add<RequestRegisterEvents, Response>((request, caller) =>
            Keep(caller, request.events.AtMost(MostEvents).Select(line => new LoggedEvent(request.header ?? "", Utils.GetEpochTimestamp(), line))));
    }

    private async Task<Response> Keep(Caller caller, IEnumerable<LoggedEvent> events)
    {
        await database.Change(tables => tables.Events.Add(caller.Id, events));
        return new Response { status = CachedResponse.Fresh };
    }

    private static string? Text(List<KeyValue>? tracks) => tracks is { Count: > 0 } ? WireJson.Write(tracks) : null;
}
