namespace Game.Maps;

/// <summary>The player's portrait on the map.</summary>
public sealed class MapTraveller : SceneComponent
{
    private const int Hops = 4;
    private const float HopHeight = 16;
    private const float Lean = 7;

    /// <summary>It hops, and the shade stays on the ground.</summary>
    public required SceneObject Body { get; init; }

    /// <summary>The point under its feet: on the map, y down.</summary>
    public void StandAt(Vector2 foot) => Box.Offset = foot with { Y = -foot.Y };

    /// <param name="part">Of the whole walk.</param>
    /// <param name="side">1 when it sets out to the right.</param>
    public void Step(Vector2 foot, float part, int side)
    {
        StandAt(foot);
        Body.Box.Shift = new Vector2(0, HopHeight * MathF.Abs(MathF.Sin(part * Hops * MathF.PI)));
        Body.Box.Angle = -side * Lean * MathF.Sin(part * MathF.PI);
    }
}
