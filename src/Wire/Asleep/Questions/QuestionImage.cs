/*
 * Describes a question's picture as it arrives in QuestionWithDifficulty.Image: its credit, flags
 * on its use and one address for each pixel density. It holds addresses, not image data.
 */
using System.Text.Json.Serialization;

namespace MorlenConnector;

/// <summary>The picture of a question, in four sizes.</summary>
public sealed class QuestionImage
{
    [JsonPropertyName("id")]
    public int Id { get; set; }

    [JsonPropertyName("created")]
    public Created? Created { get; set; }

    [JsonPropertyName("credit")]
    public string? Credit { get; set; }

    [JsonPropertyName("isCenter")]
    public bool IsCenter { get; set; }

    [JsonPropertyName("isLogo")]
    public bool IsLogo { get; set; }

    [JsonPropertyName("isProfilePic")]
    public bool IsProfilePic { get; set; }

    [JsonPropertyName("urlLdpi")]
    public string? UrlLdpi { get; set; }

    [JsonPropertyName("urlMdpi")]
    public string? UrlMdpi { get; set; }

    [JsonPropertyName("urlHdpi")]
    public string? UrlHdpi { get; set; }

    /// <summary>
    /// The wire name is "urlXdpi", without the h of the property; aligning the two would leave this
    /// null.
    /// </summary>
    [JsonPropertyName("urlXdpi")]
    public string? UrlXhdpi { get; set; }
}

/// <summary>
/// On the wire the creation time is an object with an id and seconds, not a bare number.
/// </summary>
public sealed record Created(
    [property: JsonPropertyName("id")] string? Id,
    [property: JsonPropertyName("totalSeconds")] int TotalSeconds);
