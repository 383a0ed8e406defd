/*
 * Finds which areas overlap and tells the components beside them when that begins or ends. Step
 * compares each pair of the stage's areas by their canvas bounds, and an area that is disabled
 * parts from its partners at once. Touching remembers the pairs between steps and must hold both
 * directions, so both sides change together.
 */
namespace Engine;

/// <summary>Hears when an <see cref="Area"/> comes over it or leaves it.</summary>
public interface ITakesAreas
{
    void AreaEntered(Area area);

    void AreaLeft(Area area);
}

/// <summary>A rectangle that others notice when they meet, as a held tile meets the rack.</summary>
public sealed class Area : SceneComponent
{
    internal HashSet<Area> Touching { get; } = [];

    protected internal override void Disable()
    {
        // Part removes from this set, so the loop needs a copy.
        foreach (var other in Touching.ToArray())
        {
            Areas.Part(this, other);
        }
    }
}

internal static class Areas
{
    public static void Step(Stage stage)
    {
        var areas = stage.Areas;
        for (var i = 0; i < areas.Count; i++)
        {
            for (var j = i + 1; j < areas.Count; j++)
            {
                var (one, other) = (areas[i], areas[j]);
                var touch = Touch(one, other);
                // Add is true only for a new partner, so a lasting overlap is told once.
                if (touch && one.Touching.Add(other))
                {
                    other.Touching.Add(one);
                    Tell(one, taker => taker.AreaEntered(other));
                    Tell(other, taker => taker.AreaEntered(one));
                }
                else if (!touch && one.Touching.Contains(other))
                {
                    Part(one, other);
                }
            }
        }
    }

    public static void Part(Area one, Area other)
    {
        one.Touching.Remove(other);
        other.Touching.Remove(one);
        Tell(one, taker => taker.AreaLeft(other));
        Tell(other, taker => taker.AreaLeft(one));
    }

    private static bool Touch(Area one, Area other)
    {
        var (a, b) = (one.Box.CanvasBounds(), other.Box.CanvasBounds());
        // Strict comparisons: boxes from 0 to 10 and from 10 to 20 share an edge but don't touch.
        return a.Min.X < b.Max.X && b.Min.X < a.Max.X && a.Min.Y < b.Max.Y && b.Min.Y < a.Max.Y;
    }

    private static void Tell(Area area, Action<ITakesAreas> call)
    {
        // A copy, since a taker may add or remove components while it is told.
        foreach (var component in area.Object.Components.ToArray())
        {
            if (component is ITakesAreas taker && component.IsOn)
            {
                component.Guard("areas", () => call(taker));
            }
        }
    }
}
