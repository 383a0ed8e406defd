using System.Reflection;

namespace Journeys;

/// <summary>What a player does, played on the real game: without a window in the tests, in a real one by tools/Play.</summary>
public abstract class Journey
{
    public string Name => GetType().Name;

    public static IReadOnlyList<Journey> All { get; } =
    [
        .. Assembly.GetExecutingAssembly().GetTypes()
            .Where(type => type.IsSubclassOf(typeof(Journey)) && !type.IsAbstract)
            .OrderBy(type => type.Name, StringComparer.Ordinal)
            .Select(type => (Journey)Activator.CreateInstance(type)!),
    ];

    public abstract void Play(Table table);
}

/// <summary>The journey could not go on, or ended otherwise than it should.</summary>
public sealed class JourneyException(string message) : Exception(message);
