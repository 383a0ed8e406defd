namespace Game.Widgets;

/// <summary>The five-petal blossom around the origin, drawn for a radius of 100, first petal up.</summary>
internal static class BlossomShape
{
    public const float Radius = 100;
    public const float HubRadius = 38;

    private const float Distance = 56;
    private const float MeterPetal = 42;
    private const float Gap = 6;

    /// <summary>All petals and the middle in one.</summary>
    public static SKPath Whole { get; } = MakeWhole();

    /// <summary>The petals of a meter, clockwise; each gives way to the one before it and to the hub.</summary>
    public static IReadOnlyList<SKPath> Petals { get; } = [.. Enumerable.Range(0, 5).Select(MakePetal)];

    /// <summary>The square around a meter's petal, for its gradient.</summary>
    public static SKRect Around(int petal)
    {
        var centre = Centre(petal);
        return SKRect.Create(centre.X - MeterPetal, centre.Y - MeterPetal, 2 * MeterPetal, 2 * MeterPetal);
    }

    public static SKPoint Centre(int petal)
    {
        var (sin, cos) = MathF.SinCos(petal * MathF.Tau / 5);
        return new SKPoint(Distance * sin, -Distance * cos);
    }

    private static SKPath MakeWhole()
    {
        var whole = Circle(default, 62);
        for (var petal = 0; petal < 5; petal++)
        {
            whole = whole.Op(Circle(Centre(petal), 44), SKPathOp.Union);
        }

        return whole;
    }

    private static SKPath MakePetal(int petal)
    {
        var path = Circle(Centre(petal), MeterPetal - Gap / 2).Op(Circle(default, HubRadius + Gap), SKPathOp.Difference);
        var before = petal == 0 ? [] : petal == 4 ? new[] { 3, 0 } : [petal - 1];
        foreach (var other in before)
        {
            path = path.Op(Circle(Centre(other), MeterPetal + Gap / 2), SKPathOp.Difference);
        }

        return path;
    }

    private static SKPath Circle(SKPoint centre, float radius)
    {
        using var builder = new SKPathBuilder();
        builder.AddCircle(centre.X, centre.Y, radius);
        return builder.Detach();
    }
}
