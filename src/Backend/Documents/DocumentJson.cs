/*
 * Reads and writes documents without losing the parts that this version can't read. Read tries the
 * whole object first; if that fails, it tests the members one by one, and then the entries of a
 * failing list or table. What fails stays in the document's Unread, and Write merges it back into
 * the JSON.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Base;

namespace BrastelApi.UserState;

/// <summary>
/// Documents as JSON. A newer game may have written them, so whatever this one doesn't know or can't read is kept, and
/// goes back as it came.
/// </summary>
public static class DocumentJson
{
    public static JsonObject Write(UserStateData document)
    {
        // The runtime type is given because the members of the base class alone would not make up
        // the document.
        var json = (JsonObject)JsonSerializer.SerializeToNode(document, document.GetType(), DocumentShape.Options)!;
        Add(json, document.Unread);
        return json;
    }

    public static T Read<T>(JsonObject json) where T : UserStateData => TryRead<T>(json) ?? ReadInPieces<T>(json);

    private static T? TryRead<T>(JsonObject json) where T : class
    {
        try
        {
            return json.Deserialize<T>(DocumentShape.Options);
        }
        catch (Exception error) when (error is JsonException or InvalidCastException)
        {
            return null;
        }
    }

    private static T ReadInPieces<T>(JsonObject json) where T : UserStateData
    {
        var (good, unread) = (new JsonObject(), new JsonObject());
        foreach (var member in json.Select(member => Piece(member.Key, member.Value)))
        {
            // Of a list with three entries, one of them unreadable, two go to good and one to
            // unread, both under the list's name.
            foreach (var piece in TryRead<T>(member) == null ? Split(member) : [member])
            {
                Add(TryRead<T>(piece) == null ? unread : good, piece);
            }
        }

        var document = good.Deserialize<T>(DocumentShape.Options)!;
        document.Unread = unread;
        Log.Warning($"[{typeof(T).Name}] can't read all, and keeps the rest as it is: {string.Join(", ", unread.Select(member => member.Key))}");
        return document;
    }

    /// <summary>
    /// A JsonNode can have one parent only, so the value is cloned before it enters a new object.
    /// </summary>
    private static JsonObject Piece(string name, JsonNode? value) => new() { [name] = value?.DeepClone() };

    /// <summary>Of a list or a table, one entry that can't be read takes no other with it.</summary>
    private static IEnumerable<JsonObject> Split(JsonObject member)
    {
        var (name, value) = member.Single();
        return value switch
        {
            JsonArray { Count: > 0 } list => list.Select(entry => Piece(name, new JsonArray(entry?.DeepClone()))),
            JsonObject { Count: > 0 } table => table.Select(entry => Piece(name, Piece(entry.Key, entry.Value))),
            _ => [member],
        };
    }

    private static void Add(JsonObject whole, JsonObject part)
    {
        foreach (var (name, value) in part)
        {
            if ((whole[name], value) is (JsonArray list, JsonArray more))
            {
                // Unread entries land at the end of the list, whatever their place was before.
                more.ToList().ForEach(entry => list.Add(entry?.DeepClone()));
            }
            else if ((whole[name], value) is (JsonObject table, JsonObject entries))
            {
                Add(table, entries);
            }
            else
            {
                // Unless both sides are lists or both are tables, the part wins, so an unread
                // value replaces the default that the document wrote in its place.
                whole[name] = value?.DeepClone();
            }
        }
    }
}
