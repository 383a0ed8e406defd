namespace MatchMain;

/// <summary>Where a tile lies on the canvas, how large and how turned.</summary>
public readonly record struct TilePlace(Vector2 Position, float Scale, float Angle)
{
    public static TilePlace Of(SceneObject slot) => new(slot.Box.Position, slot.Box.Scale.X, slot.Box.Angle);
}
