using System.Reflection;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace MorlenMultiplayer;

public enum NameFormatting
{
    None = 0,
    CamelCase = 1,
    SnakeCase = 2,
}

/// <summary>How the members of a record are named in a dictionary payload; camel case where this is missing.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class GenericPayloadAttribute(NameFormatting formatting = NameFormatting.CamelCase) : Attribute
{
    public NameFormatting Formatting => formatting;
}

/// <summary>The ways in which payloads are written.</summary>
internal static class PayloadJson
{
    public static readonly JsonSerializerOptions AsDeclared = With(null);
    public static readonly JsonSerializerOptions CamelCase = With(JsonNamingPolicy.CamelCase);
    private static readonly JsonSerializerOptions SnakeCase = With(new Underscores());

    public static JsonSerializerOptions For(Type record) =>
        record.GetCustomAttribute<GenericPayloadAttribute>()?.Formatting switch
        {
            null or NameFormatting.CamelCase => CamelCase,
            NameFormatting.None => AsDeclared,
            NameFormatting.SnakeCase => SnakeCase,
            var unknown => throw new InvalidOperationException($"NameFormatting {unknown} not found"),
        };

    private static JsonSerializerOptions With(JsonNamingPolicy? names) => new()
    {
        PropertyNamingPolicy = names,
        PropertyNameCaseInsensitive = true,
        IncludeFields = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    /// <summary>One before every capital; the library's own rule would keep a run of capitals together.</summary>
    private sealed class Underscores : JsonNamingPolicy
    {
        public override string ConvertName(string name) => string
            .Concat(name.Select((letter, place) => place > 0 && char.IsUpper(letter) ? $"_{letter}" : $"{letter}"))
            .ToLowerInvariant();
    }
}
