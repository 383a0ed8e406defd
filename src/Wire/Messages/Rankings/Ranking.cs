/*
 * Carries ratings as plain JSON data: Ranking holds a current value, RankingUpdate one value
 * before and one after a change. Both identify the rating by the same application, owner,
 * namespace and template fields, so an update can be matched to a Ranking.
 */
using System.Text.Json.Serialization;

namespace MorlenConnector;

public sealed class Ranking
{
    public int applicationId { get; set; }

    public string? ownerId { get; set; }

    public string? ownerType { get; set; }

    /// <summary>
    /// The attribute sets the JSON name, because namespace is a reserved word in C#.
    /// </summary>
    [JsonPropertyName("namespace")]
    public string? rankingNamespace { get; set; }

    public string? templateName { get; set; }

    public double rating { get; set; }
}

/// <summary>A change of a rating, as the answers about rooms bring it.</summary>
public sealed class RankingUpdate
{
    public int applicationId { get; set; }

    public string? ownerId { get; set; }

    public string? ownerType { get; set; }

    [JsonPropertyName("namespace")]
    public string? rankingNamespace { get; set; }

    public string? templateName { get; set; }

    public double ratingBefore { get; set; }

    public double ratingAfter { get; set; }
}
