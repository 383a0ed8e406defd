/*
 * Works out by reflection which hooks a component's type overrides, and caches the answer by type
 * so that its instances share it.
 */
using System.Collections.Concurrent;
using System.Reflection;
using SkiaSharp;

namespace Engine;

/// <summary>Which costly hooks a type of component overrides, so that nothing is called in vain.</summary>
internal sealed record Hooks(bool Frame, bool LateFrame, bool Draw)
{
    private static readonly ConcurrentDictionary<Type, Hooks> Known = new();

    public static Hooks Of(SceneComponent component) => Known.GetOrAdd(component.GetType(), Read);

    /// <summary>
    /// Draw is looked up only for types below Drawable, since the lookup's result is used without a
    /// null check.
    /// </summary>
    private static Hooks Read(Type type) => new(
        Overrides(type, "Frame"),
        Overrides(type, "LateFrame"),
        type.IsSubclassOf(typeof(Drawable)) && Overrides(type, "Draw", typeof(SKCanvas), typeof(SKRect), typeof(float)));

    private static bool Overrides(Type type, string name, params Type[] parameters)
    {
        var method = type.GetMethod(name, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public, parameters)!;
        // The base definition is where the virtual method was first declared, so an override
        // inherited from a class in between counts too.
        return method.DeclaringType != method.GetBaseDefinition().DeclaringType;
    }
}
