/*
 * Describes one planned happening and works out from its start and duration whether it is still to
 * come, running or over. From builds it out of the service's answer, turning milliseconds into
 * dates and spans and the base type's name into an enum value. HappeningsMethods keeps lists of
 * these objects in a store on this machine, so one may be read long after it was fetched. For that
 * reason the status is not a stored field: GetStatus compares the times with the clock at each
 * call.
 */
using System.Text.Json.Serialization;
using Base;
using MorlenConnector;

namespace BrastelApi.Happenings;

public enum HappeningBaseType
{
    GameEvent = 0,
    CrossPromotion = 1,
    Offering = 2,
    Message = 3,
}

/// <summary>
/// GetStatus works this out and returns only the last three; Undefined is never its answer.
/// </summary>
public enum HappeningStatus
{
    Undefined = 0,
    Scheduled = 1,
    Running = 2,
    Finished = 3,
}

/// <summary>A picture or other file of a happening.</summary>
public sealed record HappeningAsset(string? Name, string? Url);

/// <summary>Something that the service has planned for a certain time. The clock of this machine says how far it is.</summary>
public sealed class HappeningData
{
    /// <summary>
    /// The JSON names belong to the stored form; changing one would leave that value unread in
    /// lists that were saved before.
    /// </summary>
    [JsonPropertyName("_published")]
    public bool Published { get; init; }

    [JsonPropertyName("_name")]
    public string? Name { get; init; }

    [JsonPropertyName("_baseType")]
    public HappeningBaseType BaseType { get; init; }

    [JsonPropertyName("_priority")]
    public int Priority { get; init; }

    /// <summary>Of this one time that it takes place.</summary>
    [JsonPropertyName("_id")]
    public string? Id { get; init; }

    /// <summary>
    /// Unlike Id, which belongs to a single occurrence.
    /// </summary>
    [JsonPropertyName("_happeningId")]
    public long HappeningId { get; init; }

    [JsonPropertyName("_applicationId")]
    public int ApplicationId { get; init; }

    /// <summary>The game's own name for this kind of happening.</summary>
    [JsonPropertyName("_type")]
    public string? Type { get; init; }

    [JsonPropertyName("_roomTemplateName")]
    public string? RoomTemplateName { get; init; }

    /// <summary>
    /// Never null after From, which puts an empty list where the service sent none.
    /// </summary>
    [JsonPropertyName("_resources")]
    public List<HappeningAsset> Resources { get; init; } = [];

    [JsonPropertyName("_customJson")]
    public string? CustomJson { get; init; }

    [JsonPropertyName("_startTimeUtcDateTime")]
    public DateTime StartTimeUtc { get; init; }

    /// <summary>
    /// The service's clock at the moment of its answer. It stands still afterwards, also in a
    /// stored copy.
    /// </summary>
    [JsonPropertyName("_currentServerTimeUtcDateTime")]
    public DateTime CurrentServerTimeUtc { get; init; }

    /// <summary>From the service's clock at its answer, like all spans named "until".</summary>
    [JsonPropertyName("_untilAnnounceTimeSpan")]
    public TimeSpan UntilAnnounce { get; init; }

    [JsonPropertyName("_untilRegistrationOpenTimeSpan")]
    public TimeSpan UntilRegistrationOpen { get; init; }

    [JsonPropertyName("_untilRegistrationClosedTimeSpan")]
    public TimeSpan UntilRegistrationClosed { get; init; }

    /// <summary>
    /// Fixed when the answer was made and not counted down, so in a list from the cache it is too
    /// long by the age of that list. HasStarted uses StartTimeUtc instead.
    /// </summary>
    [JsonPropertyName("_untilStartTimeSpan")]
    public TimeSpan UntilStart { get; init; }

    [JsonPropertyName("_durationOfHappeningTimeSpan")]
    public TimeSpan DurationOfHappening { get; init; }

    [JsonPropertyName("_untilRewardClaimStartTimeSpan")]
    public TimeSpan UntilRewardClaimStart { get; init; }

    [JsonPropertyName("_rewardClaimDurationTimeSpan")]
    public TimeSpan RewardClaimDuration { get; init; }

    /// <summary>
    /// Derived, and therefore kept out of the JSON: a start at 10:00 with a duration of 90 minutes
    /// gives 11:30.
    /// </summary>
    [JsonIgnore]
    public DateTime EndTimeUtc => StartTimeUtc + DurationOfHappening;

    [JsonIgnore]
    public DateTime StartTimeLocal => Clock.Current.ToLocal(StartTimeUtc);

    [JsonIgnore]
    public DateTime CurrentServerTimeLocal => Clock.Current.ToLocal(CurrentServerTimeUtc);

    /// <summary>
    /// An unknown base type throws. HappeningsMethods converts a whole answer in one go, so a
    /// single such entry stops the conversion of the entire list.
    /// </summary>
    public static HappeningData From(ScheduledHappeningInstance instance) => new()
    {
        ApplicationId = instance.ApplicationId,
        Priority = instance.Priority,
        Id = instance.Id,
        HappeningId = instance.HappeningId,
        Name = instance.Name,
        BaseType = instance.BaseType switch
        {
            "gameEvent" => HappeningBaseType.GameEvent,
            "crossPromo" => HappeningBaseType.CrossPromotion,
            "offering" => HappeningBaseType.Offering,
            "message" => HappeningBaseType.Message,
            _ => throw new InvalidHappeningBaseTypeException(instance.BaseType),
        },
        Type = instance.Type,
        Published = instance.Published,
        RoomTemplateName = instance.RoomTemplateName,
        CustomJson = instance.CustomJson,
        StartTimeUtc = DateTime.UnixEpoch.AddMilliseconds(instance.StartTimeUtcEpochMs),
        CurrentServerTimeUtc = DateTime.UnixEpoch.AddMilliseconds(instance.CurrentTimeUtcEpochMs),
        UntilAnnounce = TimeSpan.FromMilliseconds(instance.MsUntilAnnounce),
        UntilRegistrationOpen = TimeSpan.FromMilliseconds(instance.MsUntilRegistrationOpen),
        UntilRegistrationClosed = TimeSpan.FromMilliseconds(instance.MsUntilRegistrationClosed),
        UntilStart = TimeSpan.FromMilliseconds(instance.MsUntilStart),
        DurationOfHappening = TimeSpan.FromMilliseconds(instance.MsDuration),
        UntilRewardClaimStart = TimeSpan.FromMilliseconds(instance.MsUntilRewardClaimStart),
        RewardClaimDuration = TimeSpan.FromMilliseconds(instance.MsRewardClaimDuration),
        Resources = [.. (instance.Resources ?? []).Select(resource => new HappeningAsset(resource.key, resource.value))],
    };

    /// <summary>
    /// The start itself counts as started, and in HasFinished the end itself counts as finished.
    /// From 10:00 to 11:30, it runs at 10:00 but no longer at 11:30.
    /// </summary>
    public bool HasStarted() => StartTimeUtc <= Clock.Current.UtcNow;

    public bool HasFinished() => EndTimeUtc <= Clock.Current.UtcNow;

    public bool IsRunning() => HasStarted() && !HasFinished();

    /// <summary>
    /// Whatever neither runs nor has finished must lie ahead. With a duration of zero it goes from
    /// Scheduled straight to Finished, because start and end are reached together.
    /// </summary>
    public HappeningStatus GetStatus() =>
        IsRunning() ? HappeningStatus.Running : HasFinished() ? HappeningStatus.Finished : HappeningStatus.Scheduled;

    /// <summary>
    /// Names are compared exactly and the first match wins. Null means that there is no such
    /// resource, or that it has no address.
    /// </summary>
    public string? TryGetResourceAssetUrl(string key) => Resources.Find(resource => resource.Name == key)?.Url;

    public override string ToString() => $"{Name} ({GetStatus()}, priority {Priority}, {StartTimeUtc:u} to {EndTimeUtc:u})";
}

public sealed class InvalidHappeningBaseTypeException(string? baseType)
    : ArgumentException($"Unsupported happening base type '{baseType}'");
