using System.Reflection;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

/// <summary>What becomes of a count that two of the player's machines have raised apart.</summary>
public enum Tally
{
    /// <summary>What both have counted.</summary>
    Adds,

    Highest,
}

/// <summary>Marks a member of a document that counts something, or a list or table of such counts.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class ApartAttribute(Tally tally) : Attribute
{
    /// <summary>The counts of a document by their stored names.</summary>
    internal static Dictionary<string, ApartAttribute> In(Type document) => document.GetProperties()
        .Where(member => member.IsDefined(typeof(ApartAttribute)))
        .ToDictionary(
            member => member.GetCustomAttribute<JsonPropertyNameAttribute>()!.Name,
            member => member.GetCustomAttribute<ApartAttribute>()!);

    internal JsonNode? Join(JsonNode? before, JsonNode? ours, JsonNode? theirs) => (ours, theirs) switch
    {
        (JsonObject mine, JsonObject others) => new JsonObject(mine.Select(count => count.Key).Union(others.Select(count => count.Key))
            .Select(name => KeyValuePair.Create(name, Join((before as JsonObject)?[name], mine[name], others[name])))),
        (JsonArray mine, JsonArray others) => new JsonArray([.. Enumerable.Range(0, Math.Max(mine.Count, others.Count))
            .Select(place => Join(At(before, place), At(mine, place), At(others, place)))]),
        _ when Number(ours) is { } mine && Number(theirs) is { } others =>
            tally == Tally.Adds ? mine + others - (Number(before) ?? 0) : Math.Max(mine, others),

        // Only a newer game knows what it means.
        _ => theirs?.DeepClone(),
    };

    private static JsonNode? At(JsonNode? list, int place) => (list as JsonArray)?.ElementAtOrDefault(place);

    private static int? Number(JsonNode? count) =>
        count == null ? 0 : count is JsonValue value && value.TryGetValue(out int number) ? number : null;
}
