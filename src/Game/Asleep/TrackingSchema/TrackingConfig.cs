/*
 * Holds the schema in two pairs of lists, the game's own and the standard one, in a form fit for
 * JSON. SetStandardEvents fills the standard pair from the event classes, and GetParameterFromId
 * searches the parameters of both.
 */
using System.Text.Json.Serialization;

namespace Kov.Core.Tracking;

public enum Accessor
{
    Public = 0,
    Internal = 1,
}

/// <summary>The tracking schema as data, for tools and tests. The running game goes by <see cref="TrackingApi"/>.</summary>
public sealed class TrackingConfig
{
    public string Version { get; set; } = "1.6.0";

    public string? MethodsScriptFolder { get; set; }

    public List<TrackingEvent> TrackingEvents { get; init; } = [];

    public List<TrackingParameter> TrackingParameters { get; init; } = [];

    public List<TrackingEvent> StandardTrackingEvents { get; init; } = [];

    public List<TrackingParameter> StandardTrackingParameters { get; init; } = [];

    public string ScriptName { get; set; } = nameof(TrackingApi);

    public string ParameterInterfaceName { get; set; } = nameof(ITrackingParameters);

    public Accessor Accessor { get; set; }

    /// <summary>The name in older files.</summary>
    [JsonInclude]
    private string CustomParameterInterfaceName
    {
        // With no getter, the old name is read from a file but not written back.
        set => ParameterInterfaceName = value;
    }

    public void SetStandardEvents() => StandardEvents.AddStandardEvents(StandardTrackingEvents, StandardTrackingParameters);

    /// <summary>Parameters that are met without an id get one.</summary>
    public TrackingParameter? GetParameterFromId(string? id)
    {
        // An empty id ends in null without giving out ids. The game's own parameters come first
        // and win if an id occurs twice.
        foreach (var parameter in string.IsNullOrEmpty(id) ? [] : TrackingParameters.Concat(StandardTrackingParameters))
        {
            if (string.IsNullOrEmpty(parameter.UniqueId))
            {
                // The new id isn't compared with the one sought, and parameters behind a match
                // aren't reached.
                parameter.SetUniqueId();
            }
            else if (parameter.UniqueId == id)
            {
                return parameter;
            }
        }

        return null;
    }
}
