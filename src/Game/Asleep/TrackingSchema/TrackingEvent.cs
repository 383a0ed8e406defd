/*
 * Describes one event of the tracking schema as editable data: it refers to shared parameters by
 * their UniqueId, and takes its own id from the clock when it is constructed.
 */
namespace Kov.Core.Tracking;

/// <summary>How an event refers to one of its parameters.</summary>
public readonly record struct TrackingEventParameter(string? UniqueId, bool IsOptional);

/// <summary>An event of the tracking schema.</summary>
public sealed class TrackingEvent(string eventName, string group)
{
    public string UniqueId { get; set; } = NewId();

    public string EventName { get; set; } = eventName;

    public List<TrackingEventParameter> TrackingEventParameters { get; init; } = [];

    public string? EventTooltip { get; set; }

    public string Group { get; set; } = group;

    public void SetUniqueId() => UniqueId = NewId();

    /// <summary>
    /// Compares the ids alone, so an optional parameter counts as contained too.
    /// </summary>
    public bool ContainsParameter(string uniqueId) => TrackingEventParameters.Exists(parameter => parameter.UniqueId == uniqueId);

    private static string NewId() => $"event_{Clock.Current.LocalNow.Ticks}";
}
