/*
 * Translates enumeration members to the texts in their Id attributes and back. Both ways use one
 * dictionary for each enumeration, built by reflection when Ids is first used for that type.
 */
using System.Reflection;

namespace BrastelApi;

/// <summary>The texts by which the service knows the members of an enumeration.</summary>
public static class EnumUtils
{
    /// <summary>
    /// Throws for a value that has no Id, such as a number cast to the enumeration without a
    /// member.
    /// </summary>
    public static string GetId<T>(T value) where T : struct, Enum => Ids<T>.ByMember[value];

    /// <summary>The first member when no text fits.</summary>
    public static T Parse<T>(string? id) where T : struct, Enum =>
        Ids<T>.ByMember.Where(member => member.Value == id).Select(member => member.Key).FirstOrDefault(Enum.GetValues<T>()[0]);

    [AttributeUsage(AttributeTargets.Field)]
    public sealed class Id(string value) : Attribute
    {
        public string Value { get; } = value;
    }

    private static class Ids<T> where T : struct, Enum
    {
        public static readonly IReadOnlyDictionary<T, string> ByMember = typeof(T)
            .GetFields(BindingFlags.Public | BindingFlags.Static)
            .Where(field => field.IsDefined(typeof(Id)))
            .ToDictionary(field => (T)field.GetValue(null)!, field => field.GetCustomAttribute<Id>()!.Value);
    }
}
