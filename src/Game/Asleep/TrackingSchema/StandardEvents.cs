/*
 * Turns the classes beside StandardEvent into schema entries. AddStandardEvents walks the concrete
 * ones, names each with ToSnakeCase and takes its parameters from ParametersOf. Parameters are
 * matched by key and events by name, so a second run on the same lists adds nothing.
 */
using System.Reflection;
using System.Text.Json.Serialization;
using Kov.Core.Tracking.Standard;

namespace Kov.Core.Tracking;

/// <summary>Reads the schema of the events that all our games share from their classes.</summary>
public static class StandardEvents
{
    public const string StandardKey = "Standard";

    /// <summary>
    /// Types that are missing here, such as string, Guid, double and the enums, fall back to the
    /// default ParameterType.
    /// </summary>
    private static readonly Dictionary<Type, ParameterType> Types = new()
    {
        [typeof(bool)] = ParameterType.Bool,
        [typeof(int)] = ParameterType.Int,
        [typeof(float)] = ParameterType.Float,
        [typeof(long)] = ParameterType.Long,
        [typeof(decimal)] = ParameterType.Decimal,
    };

    /// <summary>Adds the events and parameters that the lists lack.</summary>
    public static void AddStandardEvents(List<TrackingEvent> events, List<TrackingParameter> parameters)
    {
        var classes = GetTypesInNamespace(typeof(StandardEvent).Assembly, typeof(StandardEvent).Namespace!);
        foreach (var type in classes.Where(type => !type.IsAbstract))
        {
            Log.Info($"Generating event for [{type.FullName}]");
            var made = new TrackingEvent(ToSnakeCase(type.Name), StandardKey);
            foreach (var (key, valueType) in ParametersOf(type))
            {
                // A known key is reused: xp, for example, is made for the first event and only
                // referred to by the rest. The type found first stays.
                if (parameters.Find(known => known.Key == key) is not { } parameter)
                {
                    parameters.Add(parameter = new(key, StandardKey) { ParameterType = valueType, IsInterfaceParameter = true });
                }

                // Links by id, not by key, and marks nullable properties as required too.
                made.TrackingEventParameters.Add(new(parameter.UniqueId, IsOptional: false));
            }

            // A known event keeps its own parameter list, though parameters new to the schema have
            // been added by then.
            if (!events.Exists(known => known.EventName == made.EventName))
            {
                events.Add(made);
            }
        }
    }

    /// <summary>
    /// The namespace must match exactly; nested ones don't count.
    /// </summary>
    public static List<Type> GetTypesInNamespace(Assembly assembly, string nameSpace) =>
        [.. assembly.GetTypes().Where(type => type.IsClass && type.Namespace == nameSpace)];

    /// <summary>
    /// Each capital after the first letter starts a word: GameId gives game_id, but GameID would
    /// give game_i_d. A single letter comes back unchanged, capital or not.
    /// </summary>
    public static string ToSnakeCase(string text)
    {
        ArgumentNullException.ThrowIfNull(text);
        return text.Length < 2
            ? text
            : string.Concat(text.Select((letter, i) => (i > 0 && char.IsUpper(letter) ? "_" : "") + char.ToLowerInvariant(letter)));
    }

    /// <summary>
    /// Sorting by key makes the result independent of the order in which reflection returns the
    /// properties.
    /// </summary>
    internal static IEnumerable<(string Key, ParameterType Type)> ParametersOf(Type standardEvent) => standardEvent.GetProperties()
        .Select(property => (
            Key: property.GetCustomAttribute<JsonPropertyNameAttribute>()?.Name ?? ToSnakeCase(property.Name),
            Type: Types.GetValueOrDefault(Nullable.GetUnderlyingType(property.PropertyType) ?? property.PropertyType)))
        .Where(parameter => parameter.Key is not ("eventName" or "core_hash"))
        .OrderBy(parameter => parameter.Key, StringComparer.Ordinal);
}
