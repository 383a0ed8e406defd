/*
 * Carries the service's answers about clans: a whole clan, search hits, or the actions on offer.
 * ClanResult can also be cached, under a key that it derives from its clan when none is set. It
 * turns the clan's stored non-member actions from JSON text into NonClanMemberRequest records on
 * demand.
 */
using System.Text.Json.Serialization;

namespace MorlenConnector;

/// <summary>A whole clan, as it is after what was asked.</summary>
public sealed class ClanResult : CachedResponse
{
    /// <summary>
    /// Morlen.CreateRawRequest requires a reply type with a public parameterless constructor.
    /// </summary>
    public ClanResult()
    {
    }

    public ClanResult(Clan clan) => this.clan = clan;

    public Clan? clan { get; set; }

    /// <summary>
    /// A set cacheKey wins; otherwise clan 7 gives "clan_7", and a missing clan gives "clan_".
    /// </summary>
    [JsonIgnore]
    public override object CacheIdentifier => string.IsNullOrEmpty(cacheKey) ? $"clan_{clan?.Id}" : cacheKey;

    public List<NonClanMemberRequest> getNonMemberRequests() => clan?.NonMemberActionList?.ConvertAll(NonClanMemberRequest.Parse) ?? [];
}

/// <summary>What a player who isn't a member has asked of a clan.</summary>
public sealed record NonClanMemberRequest(Dictionary<string, object?> request)
{
    /// <summary>Who asks.</summary>
    public long Requestee => WireJson.Read<long>(WireJson.Write(request["requestee"]));

    /// <summary>
    /// For {"requestee":42} Requestee gives 42: the value is held as object, so it is written back
    /// to JSON and read as a long. Without that key, Requestee throws.
    /// </summary>
    public static NonClanMemberRequest Parse(string json) => new(WireJson.ReadOrNew<Dictionary<string, object?>>(json));
}

public sealed class ClanSearchResult : Response
{
    [JsonPropertyName("result")]
    public List<Clan>? SearchResult { get; set; }
}

public sealed class ClanActions : Response
{
    [JsonPropertyName("actions")]
    public List<ClanActionWithDescription>? AvailableActionsList { get; set; }
}

public sealed record ClanActionWithDescription(
    [property: JsonPropertyName("description")] string? Description,
    [property: JsonPropertyName("action")] ClanAction? Action);

public sealed record ClanAction([property: JsonPropertyName("actionId")] string? Id);
