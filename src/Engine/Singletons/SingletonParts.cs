using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>What the two kinds of singletons share.</summary>
internal static class SingletonParts
{
    /// <summary>
    /// Makes the object of a manager from the template named like it, or around a new component when it needs nothing
    /// set. Null when neither works.
    /// </summary>
    public static SceneObject? Make<T>(bool templateOnly = false) where T : SceneComponent
    {
        if (Templates.Build(typeof(T).Name) is { } made)
        {
            return made;
        }

        var needsMore = typeof(T).GetCustomAttribute<RequiredMemberAttribute>() != null;
        if (templateOnly || needsMore || typeof(T).GetConstructor([]) == null)
        {
            return null;
        }

        return new SceneObject(typeof(T).Name) { Activator.CreateInstance<T>() };
    }
}
