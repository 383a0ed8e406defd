using System.Reflection;

namespace Kov.Core.Utils;

/// <summary>Walks the fields of an object.</summary>
public static class ReflectionUtils
{
    public static void ProcessFields(object source, Action<FieldInfo> action, BindingFlags flags) =>
        Array.ForEach(source.GetType().GetFields(flags), action);

    /// <summary>Only the fields that carry the attribute.</summary>
    public static void ProcessAttributes<TAttribute>(object source, Action<FieldInfo, TAttribute> action, BindingFlags flags)
        where TAttribute : Attribute =>
        ProcessFields(
            source,
            field =>
            {
                if (field.GetCustomAttribute<TAttribute>() is { } attribute)
                {
                    action(field, attribute);
                }
            },
            flags);

    /// <summary>The values of the fields that carry the attribute. One that is missing or of another type is an error.</summary>
    public static void ProcessValues<TAttribute, TValue>(
        object source, Action<TValue> valueAction, Action<FieldInfo>? errorAction, BindingFlags flags) where TAttribute : Attribute =>
        ProcessAttributes<TAttribute>(
            source,
            (field, _) =>
            {
                if (field.GetValue(source) is TValue value)
                {
                    valueAction(value);
                }
                else
                {
                    errorAction?.Invoke(field);
                }
            },
            flags);
}
