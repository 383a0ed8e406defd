using System.Collections.Concurrent;
using System.Reflection;
using Base;

namespace Engine;

/// <summary>Marks a static function without arguments that builds the object known by this path.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class TemplateAttribute(string path) : Attribute
{
    public string Path { get; } = path;
}

/// <summary>Marks a static function without arguments that returns several such functions by their paths.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class TemplateFamilyAttribute : Attribute;

/// <summary>Finds the functions that build objects by their paths.</summary>
public static class Templates
{
    private static readonly ConcurrentDictionary<string, Func<SceneObject>> Known = new();
    private static readonly ConcurrentDictionary<Assembly, Lazy<Assembly>> Scanned = new();

    public static IEnumerable<string> Names => Known.Keys.Order(StringComparer.Ordinal);

    /// <summary>Adds all templates of an assembly, once. A path that two functions claim is a fault of the program.</summary>
    public static void Scan(Assembly assembly) => _ = Scanned.GetOrAdd(assembly, static assembly => new(() => Add(assembly))).Value;

    public static bool Has(string path) => Known.ContainsKey(path);

    /// <summary>
    /// Makes the object under a parent, by default the active scene; it has woken when this returns.
    /// A path that leads nowhere or to something broken gives null and a line in the log.
    /// </summary>
    public static SceneObject? Make(string path, SceneObject? parent = null)
    {
        if (!Has(path))
        {
            Log.Error($"[Templates] Nothing is known as '{path}'.");
        }

        var made = Build(path);
        if (made != null)
        {
            (parent ?? Stage.Current.Scenes.Root).Add(made);
        }

        return made;
    }

    private static Assembly Add(Assembly assembly)
    {
        const BindingFlags functions = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;
        foreach (var method in assembly.GetTypes().SelectMany(type => type.GetMethods(functions)))
        {
            foreach (var template in method.GetCustomAttributes<TemplateAttribute>())
            {
                Add(template.Path, method.CreateDelegate<Func<SceneObject>>());
            }

            if (method.IsDefined(typeof(TemplateFamilyAttribute)))
            {
                foreach (var (path, build) in method.CreateDelegate<Func<Dictionary<string, Func<SceneObject>>>>()())
                {
                    Add(path, build);
                }
            }
        }

        return assembly;
    }

    private static void Add(string path, Func<SceneObject> build)
    {
        if (!Known.TryAdd(path, build))
        {
            throw new InvalidOperationException($"Both {Known[path].Method.DeclaringType} and {build.Method.DeclaringType} build '{path}'.");
        }
    }

    internal static SceneObject? Build(string path)
    {
        try
        {
            return Known.TryGetValue(path, out var build) ? build() : null;
        }
        catch (Exception error)
        {
            Log.Exception($"[Templates] building '{path}'", error);
            return null;
        }
    }
}
