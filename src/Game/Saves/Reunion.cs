using System.Text.Json.Nodes;
using BrastelApi.UserState;

/// <summary>
/// One document of what two machines have made of it apart. What only one of them has changed is as it left it. Where both
/// did, counts become what their member says, lists get what either has added, and everything else is the service's.
/// </summary>
internal static class Reunion
{
    private delegate JsonNode? Join(JsonNode? before, JsonNode? ours, JsonNode? theirs);

    /// <param name="before">The last copy that both knew.</param>
    public static T Of<T>(T before, T ours, T theirs) where T : UserStateData
    {
        var counts = ApartAttribute.In(typeof(T));
        return DocumentJson.Read<T>(Tables(
            DocumentJson.Write(before),
            DocumentJson.Write(ours),
            DocumentJson.Write(theirs),
            name => counts.TryGetValue(name, out var count) ? count.Join : Member));
    }

    private static JsonObject Tables(JsonObject before, JsonObject ours, JsonObject theirs, Func<string, Join> joinOf)
    {
        var whole = new JsonObject();
        foreach (var name in theirs.Select(member => member.Key).Union(ours.Select(member => member.Key)))
        {
            var value = JsonNode.DeepEquals(theirs[name], before[name]) ? ours[name]
                : JsonNode.DeepEquals(ours[name], before[name]) ? theirs[name]
                : joinOf(name)(before[name], ours[name], theirs[name]);
            if (value != null)
            {
                whole[name] = value.DeepClone();
            }
        }

        return whole;
    }

    private static JsonNode? Member(JsonNode? before, JsonNode? ours, JsonNode? theirs) => (ours, theirs) switch
    {
        (null, null) => null,

        // What is empty may be stored as nothing.
        (JsonObject or null, JsonObject or null) =>
            Tables(before as JsonObject ?? [], ours as JsonObject ?? [], theirs as JsonObject ?? [], _ => Entry),
        (JsonArray or null, JsonArray or null) => Lists(before as JsonArray ?? [], ours as JsonArray ?? [], theirs as JsonArray ?? []),
        _ => theirs,
    };

    private static JsonNode? Entry(JsonNode? before, JsonNode? ours, JsonNode? theirs) => theirs;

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
