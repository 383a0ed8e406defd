using Game.Maps;

/// <summary>The way from a node on the left to the next one; for the right it is mirrored.</summary>
/// <param name="First">With the second, what bends it: from the middle of the screen, at the height of the node that it leaves.</param>
public sealed record JourneyBridge(string Shape, Vector2 First = default, Vector2 Second = default)
{
    private static readonly JourneyBridge Across = new("bridge-across", new(-25, -88), new(-3, -196));
    private static readonly JourneyBridge Along = new("bridge-along", new(49, -104), new(49, -196));
    private static readonly JourneyBridge ToGoal = new("bridge-goal", new(-3, -104), new(0, -170));

    /// <summary>Nobody is seen walking over it. It is placed by the node to which it leads.</summary>
    public static JourneyBridge FromStart { get; } = new("bridge-start");

    /// <summary>Null where no bridge leads.</summary>
    public static JourneyBridge? Between(NodeLocation from, NodeLocation to) => (from, to) switch
    {
        (NodeLocation.Start, NodeLocation.Left or NodeLocation.Right) => FromStart,
        (NodeLocation.Left or NodeLocation.Right, NodeLocation.Final) => ToGoal,
        (NodeLocation.Left or NodeLocation.Right, NodeLocation.Left or NodeLocation.Right) => from == to ? Along : Across,
        _ => null,
    };

    /// <summary>Where a walker is who has come a part of the way, on the map.</summary>
    public Vector2 Walk(Vector2 from, Vector2 to, float nodeY, int side, float part)
    {
        var rest = 1 - part;
        return rest * rest * rest * from + 3 * rest * part * (rest * OnMap(First) + part * OnMap(Second)) + part * part * part * to;

        Vector2 OnMap(Vector2 point) => new(MapPlan.Middle + side * point.X, nodeY + point.Y);
    }
}
