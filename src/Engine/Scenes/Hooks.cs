using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>Which costly hooks a type of component overrides, so that nothing is called in vain.</summary>
internal sealed record Hooks(bool Frame, bool LateFrame)
{
    private static readonly ConcurrentDictionary<Type, Hooks> Known = new();

    public static Hooks Of(SceneComponent component) => Known.GetOrAdd(component.GetType(), Read);

    private static Hooks Read(Type type) => new(Overrides(type, "Frame"), Overrides(type, "LateFrame"));

    private static bool Overrides(Type type, string name) =>
        type.GetMethod(name, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public, [])!
            .DeclaringType != typeof(SceneComponent);
}
