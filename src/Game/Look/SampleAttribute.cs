using System.Reflection;

namespace Game.Look;

/// <summary>
/// Marks a static function that fills a screen with sample data for the viewer. It takes the running game, shows
/// what it wants to be looked at, and may return an object to be added to the scene.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class SampleAttribute(string name) : Attribute
{
    public string Name { get; } = name;

    /// <summary>Seconds until everything worth seeing is on the screen.</summary>
    public float Ready { get; set; } = 1;
}

/// <summary>All samples by name.</summary>
public static class Samples
{
    private const BindingFlags Functions = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    private static readonly Lazy<Dictionary<string, MethodInfo>> Known = new(() =>
        typeof(Samples).Assembly.GetTypes()
            .SelectMany(type => type.GetMethods(Functions))
            .Where(method => method.GetCustomAttribute<SampleAttribute>() != null)
            .ToDictionary(method => method.GetCustomAttribute<SampleAttribute>()!.Name));

    public static IEnumerable<string> Names => Known.Value.Keys.Order(StringComparer.Ordinal);

    /// <summary>When to look at something: at a sample's own moment, and a second after anything else appears.</summary>
    public static float ReadyAfter(string name) =>
        Known.Value.TryGetValue(name, out var sample) ? sample.GetCustomAttribute<SampleAttribute>()!.Ready : 1;

    public static bool Show(string name, QuintleGame game)
    {
        if (!Known.Value.TryGetValue(name, out var sample))
        {
            return false;
        }

        if (sample.Invoke(null, sample.GetParameters().Length == 0 ? [] : [game]) is SceneObject made)
        {
            game.Stage.Scenes.Root.Add(made);
        }

        return true;
    }
}
