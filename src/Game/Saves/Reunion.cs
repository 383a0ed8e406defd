using System.Text.Json.Nodes;

/// <summary>
/// One document of what two machines have made of it apart. What only one of them has changed is as it left it; where both
/// did, lists get what either has added, and everything else is the service's.
/// </summary>
internal static class Reunion
{
    /// <param name="before">The last copy that both knew.</param>
    public static JsonObject Of(JsonObject before, JsonObject ours, JsonObject theirs) => Tables(before, ours, theirs, depth: 0);

    private static JsonObject Tables(JsonObject before, JsonObject ours, JsonObject theirs, int depth)
    {
        var whole = new JsonObject();
        foreach (var name in theirs.Select(member => member.Key).Union(ours.Select(member => member.Key)))
        {
            if (Choose(before[name], ours[name], theirs[name], depth) is { } value)
            {
                whole[name] = value.DeepClone();
            }
        }

        return whole;
    }

    private static JsonNode? Choose(JsonNode? before, JsonNode? ours, JsonNode? theirs, int depth) => (ours, theirs) switch
    {
        _ when JsonNode.DeepEquals(theirs, before) => ours,
        _ when JsonNode.DeepEquals(ours, before) => theirs,
        (JsonObject mine, JsonObject others) when depth == 0 => Tables(before as JsonObject ?? [], mine, others, depth + 1),
        (JsonArray mine, JsonArray others) when depth == 0 => Lists(before as JsonArray ?? [], mine, others),
        _ => theirs,
    };

    private static JsonArray Lists(JsonArray before, JsonArray ours, JsonArray theirs)
    {
        var whole = Without(theirs, Without(before, ours));
        var added = Without(ours, before);

        // Of levels or names each counts once, but two matches may have left the same reward.
        whole.AddRange(added.All(entry => entry is JsonValue) ? Without(added, whole) : added);
        return [.. whole.Select(entry => entry?.DeepClone())];
    }

    /// <summary>Entries may be alike: each of the others takes away one.</summary>
    private static List<JsonNode?> Without(IEnumerable<JsonNode?> list, IEnumerable<JsonNode?> others)
    {
        var rest = list.ToList();
        foreach (var other in others)
        {
            if (rest.FindIndex(entry => JsonNode.DeepEquals(entry, other)) is >= 0 and var i)
            {
                rest.RemoveAt(i);
            }
        }

        return rest;
    }
}
