/*
 * Turns a template's name and a client's parameters into the plan of the room to enter: game type,
 * event id, pool, size and times. Find works out events and leagues itself, with times that start
 * at the request, and hands happenings on to Happening, which follows the running instance and a
 * settings document. The pool is built from name and event id alone, and Matchmaker looks rooms up
 * by it, so equal input must go on giving an equal string. A plan without times still carries its
 * pool, which lets players back into a room they already have.
 */
using System.Globalization;
using System.Text.Json.Nodes;
using Base;
using MorlenConnector;
using MorlenMultiplayer;
using Service.Documents;
using Service.Files;

namespace Service.Rooms;

/// <summary>What a new room of an event would be like.</summary>
/// <param name="Times">Null while it takes no new players.</param>
public sealed record ContestPlan(string GameType, string EventId, string Pool, int Size, EventDictionaryState? Times);

/// <summary>Knows when events, leagues and happenings run, and how many compete in one room.</summary>
public sealed class ContestCalendar(ContentFile<List<HappeningPlan>> happenings, SettingsFolder settings)
{
    public ContestPlan Find(string name, RoomSettings rooms, Dictionary<string, string> parameters)
    {
        var template = rooms.Template(name);
        if (template.Kind == RoomKind.Happening)
        {
            return Happening(
                name, rooms, parameters.Needed(RoomParameter.HappeningsInstanceId), parameters.Needed(RoomParameter.Namespace));
        }

        var eventId = parameters.Needed(RoomParameter.EventId);
        // With a template size of 50, a wish of 10 gives 10, 0 gives 1 and 80 gives 50; a missing
        // or unreadable wish gives 50. Parsing as long lets a number beyond int be clamped before
        // the cast instead of wrapping round.
        var size = long.TryParse(parameters.GetValueOrDefault(RoomParameter.MaxParticipants), CultureInfo.InvariantCulture, out var wish)
            ? (int)Math.Clamp(wish, 1, template.Size)
            : template.Size;
        var now = Utils.GetEpochTimestamp();
        var end = now + (long)template.Duration.TotalMilliseconds;
        return new ContestPlan(
            template.Kind == RoomKind.League ? GameType.League : GameType.Event,
            eventId,
            $"{name}/{eventId}",
            size,
            new EventDictionaryState(end, end + (long)template.RewardTime.TotalMilliseconds, now));
    }

    /// <summary>The worst place that anything in a document pays for.</summary>
    private static int? LastPaidPlace(JsonNode? node) => node switch
    {
        JsonArray list => list.Max(LastPaidPlace),
        JsonObject board when Number(board["MaxPeopleInLeaderboard"]) is > 0 and var most => most,
        JsonObject bucket when Number(bucket["PayoutWorstPosition"]) is { } last => last,
        JsonObject other => other.Max(member => LastPaidPlace(member.Value)),
        _ => null,
    };

    /// <summary>
    /// Null for a missing node, a text or a fraction, so an odd document is passed over and doesn't
    /// throw.
    /// </summary>
    private static int? Number(JsonNode? node) => node is JsonValue value && value.TryGetValue<int>(out var number) ? number : null;

    private ContestPlan Happening(string name, RoomSettings rooms, string instanceId, string partition)
    {
        var template = rooms.Template(name);

        // Clients find their room by this id alone.
        var eventId = $"{instanceId}-{partition}";
        var closed = new ContestPlan(GameType.Happening, eventId, $"{name}/{eventId}", template.Size, null);
        var clock = Clock.Current.UtcNow;
        var instance = happenings.Current
            .SelectMany(plan => plan.Between(clock, clock.AddSeconds(1), clock))
            .FirstOrDefault(one => one.Id == instanceId);
        // An unknown id gives null, which fails the pattern too. The second test lets the room
        // stay open for a while after registration: if LateScores is 60 s, -59,000 ms still passes
        // and -60,000 ms doesn't.
        if (instance is not { MsUntilRegistrationOpen: <= 0 }
            || instance.MsUntilRegistrationClosed <= -rooms.LateScores.TotalMilliseconds)
        {
            return closed;
        }

        var start = instance.StartTimeUtcEpochMs;
        // The instance gives offsets from its own current time, so they are added to that to get a
        // moment: 1,000,000 + 5,000 + 2,000 = 1,007,000.
        var lastClaim = instance.CurrentTimeUtcEpochMs + instance.MsUntilRewardClaimStart + instance.MsRewardClaimDuration;
        // Nested Max calls pass over nulls, so payouts down to places 10 and 25 give 25. A
        // template size of 50 caps a larger number, and stands in when the document names no
        // place.
        return closed with
        {
            Size = Math.Clamp(LastPaidPlace(Content(instance.CustomJson)) ?? template.Size, 1, template.Size),
            Times = new EventDictionaryState(start + instance.MsDuration, lastClaim, start),
        };
    }

    /// <summary>The settings document that a happening points to.</summary>
    private JsonNode? Content(string? customJson)
    {
        // Missing JSON or an unmatched key ends in parsing the text "null", which gives a null
        // node and thereby the template's size. Malformed JSON throws.
        var key = (JsonNode.Parse(customJson ?? "null") as JsonObject)?["ApplicationSetting"]?.ToString();
        return JsonNode.Parse(settings.Documents.Find(document => document.key == key)?.value ?? "null");
    }
}
