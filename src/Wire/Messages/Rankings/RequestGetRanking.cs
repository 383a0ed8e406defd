using System.Text.Json.Serialization;

namespace MorlenConnector;

/// <summary>Reads one rating, such as a player's strength.</summary>
[API("ranking/read")]
public sealed class RequestGetRanking : Request<RankingResponse>
{
    public string? templateName { get; set; }

    [JsonPropertyName("namespace")]
    public string? rankingNamespace { get; set; }

    public string? ownerId { get; set; }

    /// <summary>"user" for a player.</summary>
    public string? ownerType { get; set; }
}

public sealed class RankingResponse : Response
{
    public Ranking? Ranking { get; set; }
}
