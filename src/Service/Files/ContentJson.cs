/*
 * Turns the text of hand-edited JSON into objects, and what is wrong with it into a
 * BadContentException that names a line, which ContentFile logs. Read makes typed content under
 * Options, while ReadDocuments keeps the values of one object as texts under DocumentOptions.
 * Handbook and SupportSettings check further rules on what Read gives them and report through the
 * public Bad.
 */
using System.Collections;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;
using MorlenConnector;

namespace Service.Files;

/// <summary>
/// How files of data are written: JSON with comments, every name known, none twice. Where a message carries JSON as text,
/// the file holds the JSON itself.
/// </summary>
public static class ContentJson
{
    private static readonly JsonSerializerOptions Options = new()
    {
        PropertyNameCaseInsensitive = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        AllowDuplicateProperties = false,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
        Converters = { new JsonStringEnumConverter(null, allowIntegerValues: false), new TextOrJsonConverter() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { RefuseEmptyEntries } },
    };

    /// <summary>
    /// Duplicates have to be refused at parsing: ToDictionary in ReadDocuments would answer a
    /// second name with an ArgumentException, which ContentFile doesn't catch.
    /// </summary>
    private static readonly JsonDocumentOptions DocumentOptions = new()
    {
        CommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        AllowDuplicateProperties = false,
    };

    public static T Read<T>(string text)
    {
        try
        {
            return JsonSerializer.Deserialize<T>(text, Options) ?? throw new BadContentException(1, "The file is empty.");
        }
        catch (JsonException error)
        {
            throw Bad(error);
        }
    }

    /// <summary>Reads an object whose values this service only passes on: their texts by name.</summary>
    public static Dictionary<string, string> ReadDocuments(string text)
    {
        try
        {
            using var document = JsonDocument.Parse(text, DocumentOptions);
            return document.RootElement.ValueKind == JsonValueKind.Object
                ? document.RootElement.EnumerateObject().ToDictionary(entry => entry.Name, entry => Compact(entry.Value))
                : throw new BadContentException(1, "An object of documents was expected.");
        }
        catch (JsonException error)
        {
            throw Bad(error);
        }
    }

    /// <summary>Refuses an entry, with the line in which its name first stands.</summary>
    public static BadContentException Bad(string text, string name, string reason)
    {
        var place = Math.Max(0, text.IndexOf($"\"{name}\"", StringComparison.Ordinal));
        return new BadContentException(1 + text.AsSpan(0, place).Count('\n'), $"{name}: {reason}");
    }

    /// <summary>
    /// RespectNullableAnnotations doesn't reach the entries of a list, so a null among them would
    /// get through. This looks through each list once it is filled.
    /// </summary>
    private static void RefuseEmptyEntries(JsonTypeInfo type)
    {
        if (type.Kind == JsonTypeInfoKind.Enumerable)
        {
            type.OnDeserialized = list =>
            {
                if (((IEnumerable)list).Cast<object?>().Contains(null))
                {
                    throw new JsonException("An entry of this list is empty.");
                }
            };
        }
    }

    private static BadContentException Bad(JsonException error)
    {
        var reason = error.Message.Split(" Path: ")[0].Split(" LineNumber: ")[0];
        return new BadContentException((int)(error.LineNumber ?? 0) + 1, reason);
    }

    private static string Compact(JsonElement value) => WireJson.Write(value);

    private sealed class TextOrJsonConverter : JsonConverter<string>
    {
        public override string? Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
        {
            // An object or array is read to its end and becomes text; numbers and booleans are
            // refused. A null isn't handed to this converter, so the nullable annotations decide
            // about it.
            if (reader.TokenType is not (JsonTokenType.StartObject or JsonTokenType.StartArray))
            {
                return reader.TokenType == JsonTokenType.String ? reader.GetString() : throw new JsonException("A text was expected.");
            }

            return Compact(JsonElement.ParseValue(ref reader));
        }

        public override void Write(Utf8JsonWriter writer, string value, JsonSerializerOptions options) =>
            writer.WriteStringValue(value);
    }
}
