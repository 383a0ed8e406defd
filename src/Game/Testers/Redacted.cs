using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace Game.Testers;

/// <summary>JSON for people to read, and to paste into a report: indented, and without what would let a reader into the account.</summary>
internal static partial class Redacted
{
    public const string Mask = "********";

    private static readonly JsonSerializerOptions Indented = new()
    {
        WriteIndented = true,
        IndentSize = 4,
        NewLine = "\n",
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    public static string Json(JsonNode? node)
    {
        Hide(node);
        return node?.ToJsonString(Indented) ?? "null";
    }

    public static string Json(string? text) => Json(Read(text));

    /// <summary>What is no JSON can't be searched for secrets, and isn't shown.</summary>
    public static JsonNode? Read(string? text)
    {
        try
        {
            return text == null ? null : JsonNode.Parse(text.TrimStart('\uFEFF'));
        }
        catch (JsonException)
        {
            return JsonValue.Create("(no JSON)");
        }
    }

    private static void Hide(JsonNode? node)
    {
        if (node is JsonArray items)
        {
            items.ToList().ForEach(Hide);
        }

        foreach (var (name, value) in (node as JsonObject)?.ToList() ?? [])
        {
            if (value != null && Secret().IsMatch(name))
            {
                node![name] = Mask;
            }
            else
            {
                Hide(value);
            }
        }
    }

    // Requests that wait on the disk hold the session inside their bodies.
    [GeneratedRegex("password|secret|^_?session$|accessToken|tokenForBusiness|^persisted_requests", RegexOptions.IgnoreCase)]
    private static partial Regex Secret();
}
