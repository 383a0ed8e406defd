/*
 * Answers RequestAllAvailableClanTemplates with the kinds of clan that can be founded. Each
 * template brings its size limit, its fixed data and the criteria by which such clans can be
 * searched.
 */
using System.Text.Json.Serialization;

namespace MorlenConnector;

public sealed class ClanTemplates : Response
{
    [JsonPropertyName("templates")]
    public List<ClanTemplate>? AvailableTemplatesList { get; set; }
}

/// <summary>A kind of clan.</summary>
public sealed class ClanTemplate
{
    [JsonPropertyName("applicationId")]
    public int ApplicationId { get; set; }

    [JsonPropertyName("templateId")]
    public long TemplateId { get; set; }

    [JsonPropertyName("maxMembers")]
    public int MaxMembers { get; set; }

    /// <summary>
    /// JSON held as a string, as in Clan.StaticDictionary, so it needs parsing of its own.
    /// </summary>
    [JsonPropertyName("staticDictionary")]
    public string? StaticDictionary { get; set; }

    [JsonPropertyName("searchParameters")]
    public List<CriteriaSearchDefinition>? SearchDefinitions { get; set; }
}

/// <summary>What a clan can be searched by: the game's name for it, and the service's.</summary>
public sealed record CriteriaSearchDefinition(
    [property: JsonPropertyName("gamePropertyName")] string? GamePropertyName,
    [property: JsonPropertyName("searchParam")] ClanSearchParam? SearchParam);

/// <summary>
/// An object around one string, which nests on the wire: {"searchParam":{"searchParameter":"x"}}
/// gives CriteriaId "x".
/// </summary>
public sealed record ClanSearchParam([property: JsonPropertyName("searchParameter")] string? CriteriaId);
