/*
 * Carries the timed events found by a search, and the answer to a claim for a prize. Each event
 * gives its start as a moment and its other phases as spans in milliseconds, measured against the
 * service's clock that comes with it. The attributes fix the names on the wire, so a property can
 * be renamed in C# as long as its attribute stays.
 */
using System.Text.Json.Serialization;

namespace MorlenConnector;

public sealed class HappeningsResponses : Response
{
    [JsonPropertyName("instances")]
    public List<ScheduledHappeningInstance>? Instances { get; set; }
}

public sealed class ClaimPrizeResponse : Response
{
    /// <summary>
    /// Going by the rule of ClaimPrizeRequest, claim "a" sent twice is granted both times, while a
    /// later claim "b" for the same prize is not.
    /// </summary>
    public bool isFirst { get; set; }
}

/// <summary>One run of a timed event.</summary>
public sealed class ScheduledHappeningInstance
{
    [JsonPropertyName("applicationId")]
    public int ApplicationId { get; set; }

    [JsonPropertyName("priority")]
    public int Priority { get; set; }

    [JsonPropertyName("id")]
    public string? Id { get; set; }

    [JsonPropertyName("happeningId")]
    public long HappeningId { get; set; }

    [JsonPropertyName("name")]
    public string? Name { get; set; }

    /// <summary>"gameEvent", "crossPromo", "offering" or "message".</summary>
    [JsonPropertyName("baseType")]
    public string? BaseType { get; set; }

    /// <summary>The game's own name for this kind.</summary>
    [JsonPropertyName("type")]
    public string? Type { get; set; }

    [JsonPropertyName("published")]
    public bool Published { get; set; }

    [JsonPropertyName("startTimeUtcEpochMs")]
    public long StartTimeUtcEpochMs { get; set; }

    /// <summary>The service's clock; all spans below count from it.</summary>
    [JsonPropertyName("currentTimeUtcEpochMs")]
    public long CurrentTimeUtcEpochMs { get; set; }

    /// <summary>
    /// The spans do not shrink as this object ages: a reader must take off the time gone by since
    /// CurrentTimeUtcEpochMs. A span missing from the JSON stays 0, which looks the same as "now".
    /// </summary>
    [JsonPropertyName("msUntilAnnounce")]
    public long MsUntilAnnounce { get; set; }

    [JsonPropertyName("msUntilRegistrationOpen")]
    public long MsUntilRegistrationOpen { get; set; }

    [JsonPropertyName("msUntilRegistrationClosed")]
    public long MsUntilRegistrationClosed { get; set; }

    /// <summary>
    /// With CurrentTimeUtcEpochMs at 1,000,000, a value of 60,000 puts the start at 1,060,000.
    /// Counting this way does not depend on the device's clock being right.
    /// </summary>
    [JsonPropertyName("msUntilStart")]
    public long MsUntilStart { get; set; }

    [JsonPropertyName("msDuration")]
    public long MsDuration { get; set; }

    [JsonPropertyName("msUntilRewardClaimStart")]
    public long MsUntilRewardClaimStart { get; set; }

    [JsonPropertyName("msRewardClaimDuration")]
    public long MsRewardClaimDuration { get; set; }

    [JsonPropertyName("roomTemplateName")]
    public string? RoomTemplateName { get; set; }

    /// <summary>Names and addresses of pictures and the like.</summary>
    [JsonPropertyName("resources")]
    public List<KeyValue>? Resources { get; set; }

    /// <summary>JSON text for the game.</summary>
    [JsonPropertyName("customJson")]
    public string? CustomJson { get; set; }
}
