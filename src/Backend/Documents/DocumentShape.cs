using System.Runtime.CompilerServices;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using LuneroCommon;
using MorlenConnector;

namespace BrastelApi.UserState;

/// <summary>How the classes of a document look as JSON. Members that only a newer game knows stay with their object.</summary>
internal static class DocumentShape
{
    private static readonly ConditionalWeakTable<object, Dictionary<string, JsonElement>> UnknownMembers = [];

    public static JsonSerializerOptions Options { get; } = Make();

    private static JsonSerializerOptions Make()
    {
        var options = new JsonSerializerOptions(WireJson.Options)
        {
            TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { KeepUnknownMembers, TakeNullForNothing, RefuseUnknownValues } },
        };

        // Where a list has become something else, the wire's way would take that for its only entry.
        options.Converters.Clear();
        return options;
    }

    private static void KeepUnknownMembers(JsonTypeInfo type)
    {
        if (type.Kind == JsonTypeInfoKind.Object && !type.Type.IsValueType)
        {
            var unknown = type.CreateJsonPropertyInfo(typeof(Dictionary<string, JsonElement>), nameof(UnknownMembers));
            unknown.IsExtensionData = true;
            unknown.Get = holder => UnknownMembers.TryGetValue(holder, out var kept) ? kept : null;
            unknown.Set = (holder, kept) => UnknownMembers.AddOrUpdate(holder, (Dictionary<string, JsonElement>)kept!);
            type.Properties.Add(unknown);
        }
    }

    private static void TakeNullForNothing(JsonTypeInfo type)
    {
        foreach (var property in type.Properties.Where(property => property is { IsSetNullable: false, Set: not null }))
        {
            var set = property.Set!;
            property.Set = (holder, value) =>
            {
                if (value != null)
                {
                    set(holder, value);
                }
            };
        }
    }

    /// <summary>Else a date in another form, or a number that only a newer game knows, would show when somebody uses it.</summary>
    private static void RefuseUnknownValues(JsonTypeInfo type)
    {
        var choices = type.Properties.Where(property => property is { PropertyType.IsEnum: true, Get: not null })
            .Select(property => (Of: property.Get!, Highest: Enum.GetValues(property.PropertyType).Cast<object>().Max(Convert.ToInt64)))
            .ToList();
        if (type.Type == typeof(SerializableDateTime))
        {
            type.OnDeserialized = date => _ = ((SerializableDateTime)date).Date;
        }
        else if (choices.Count > 0)
        {
            type.OnDeserialized = holder =>
            {
                if (choices.Exists(choice => Convert.ToInt64(choice.Of(holder)) > choice.Highest))
                {
                    throw new JsonException($"Only a newer game knows this kind of {type.Type.Name}.");
                }
            };
        }
    }
}
