/*
 * Declares the requests that concern clans, each pairing an address and a queue, through its API
 * attribute, with the reply type named in its base class. Morlen.CreateRawRequest reads the
 * attribute and copies address and queue into the RawRequest. Creating, executing and refreshing
 * use CacheableRequest and are answered with a ClanResult; the others use the plain Request.
 */
using System.Text.Json.Serialization;

namespace MorlenConnector;

public static class ClanRequests
{
    /// <summary>
    /// A const because attribute arguments must be known at compile time.
    /// </summary>
    private const string Queue = "clan";

    [API("clan/listClanActions", queueId = Queue, description = "Fetch a list of all available clan actions")]
    public sealed class RequestAllAvailableClanActions : Request<ClanActions>;

    [API("clan/listClanTemplates", queueId = Queue, description = "Fetch a list of all available clan templates")]
    public sealed class RequestAllAvailableClanTemplates : Request<ClanTemplates>;

    /// <summary>
    /// The part after the last slash, here "createClan", goes into the ticket that Envelope.Ticket
    /// computes, so a changed address changes the signature too.
    /// </summary>
    [API("clan/createClan", queueId = Queue, description = "Create a new clan and apply an initial list of actions to it")]
    public sealed class RequestCreateClan : CacheableRequest<ClanResult>
    {
        [JsonPropertyName("templateId")]
        public long TemplateId { get; set; }

        public string? clanName { get; set; }

        public List<ClanApiInvocation>? actionInvocations { get; set; }
    }

    [API("clan/execute", queueId = Queue, description = "Execute a list of actions on a clan")]
    public sealed class RequestExecuteActions : CacheableRequest<ClanResult>
    {
        [JsonPropertyName("clanId")]
        public long ClanId { get; set; }

        public List<ClanApiInvocation>? actionInvocations { get; set; }
    }

    [API("clan/refresh", queueId = Queue, description = "Refresh a list of actions on a clan")]
    public sealed class RefreshClan : CacheableRequest<ClanResult>
    {
        /// <summary>
        /// Key and stamp go into the inherited cache fields, so the request tells which copy of the
        /// clan the caller holds.
        /// </summary>
        public RefreshClan(ClanId id, string? key, string? stamp) => (clanId, cacheKey, cacheTimestamp) = (id.clanId, key, stamp);

        /// <summary>
        /// The attribute makes the serializer use this private constructor; the public one has
        /// parameters, key and stamp, that match no property names.
        /// </summary>
        [JsonConstructor]
        private RefreshClan()
        {
        }

        public long clanId { get; set; }
    }

    [API("clan/search", queueId = Queue, description = "Search for a set of clans")]
    public sealed class ClanSearchRequest : Request<ClanSearchResult>
    {
        public string? clanName { get; set; }

        public bool onlyClansWithOpenSeats { get; set; }

        public int maxPlayers { get; set; }

        public List<ClanSearchExpression>? searchExpressions { get; set; }
    }

    [API("clan/delete", queueId = Queue, description = "Delete a clan (you must be leader and no other members in clan)")]
    public sealed class ClanDeleteRequest : Request<Response>
    {
        public long clanId { get; set; }
    }

    /// <summary>
    /// The @ merely lets C# accept a keyword as a name; the property itself is called operator.
    /// </summary>
    public sealed record ClanSearchExpression(string? parameter, string? @operator, object? argument);

    public sealed record ClanApiInvocation(ClanAction? action, string? argument);
}
