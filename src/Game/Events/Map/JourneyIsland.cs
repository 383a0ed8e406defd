/*
 * Builds one islet from the theme's shapes and props: the random source picks one of three
 * arrangements and two neighbouring props, side mirrors them, and the whole group bobs at a drawn
 * pace.
 */
using Game.Maps;

/// <summary>The islets that float beside the way. The map's seed decides which.</summary>
internal static class JourneyIsland
{
    private const int Kinds = 3;

    public static SceneObject Make(Scenery scenery, float x, float y, int side, SeededRandom random)
    {
        var props = scenery.Theme.Props;
        var (kind, pick) = (random.Range(0, Kinds), random.Range(0, props.Length));
        // The second prop is the next one, wrapping at the end: of 5 props, pick 4 gives 4 and 0.
        var (first, second) = (props[pick], props[(pick + 1) % props.Length]);
        SceneObject[] things = kind switch
        {
            0 => [Shape("island", 0, 0, 0.58f), Shape("bush", -52, 0, 0.72f), Thing(first, 8, 4, 116), Thing(second, 58, 20, 60)],
            1 => [Shape("pond", 0, 0, 0.58f), Shape("bush", 52, -22, 0.62f), Thing(first, -44, 2, 96)],
            _ => [Shape("island", 0, 0, 0.42f), Thing(first, 0, 10, 88), Shape("pebble", 92, 62, 0.7f)],
        };
        return Scenery.Spot("Islet", x, y, things).Bobbing(random.Range(3f, 5f));

        // Offsets are written for a side of 1; with -1 a bush at -52 goes to 52.
        SceneObject Shape(string shape, float right, float down, float scale) => scenery.Shape(shape, side * right, down, scale, side);
        SceneObject Thing(string name, float right, float down, float size) => Scenery.Thing(name, side * right, down, size);
    }
}
