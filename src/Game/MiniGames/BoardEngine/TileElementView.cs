/*
 * Moves a tile's face under the pointer with two glides from 0 to 1, one for its shift and one for
 * its scale, so hover and press can overlap.
 */
using RuruVeze;

namespace BoardEngine;

/// <summary>One tile as it is seen, on a board or in a stack.</summary>
public sealed class TileElementView : SceneComponent
{
    private const float HoverUp = 6;
    private const float PressedScale = 0.94f;

    private readonly Glide rise;
    private readonly Glide press;

    public TileElementView()
    {
        // Tile is still unset while the constructor runs, so the lambdas may read it only once a
        // glide plays.
        rise = new Glide(this, by => Tile!.Box.Shift = new Vector2(0, HoverUp * by));
        press = new Glide(this, by => Tile!.Box.Scale = new Vector2(float.Lerp(1, PressedScale, by)));
    }

    public required MotifTile Tile { get; init; }

    public required SceneObject Halo { get; init; }

    /// <summary>Its place of rest in its tile.</summary>
    public Vector2 Position { get; private set; }

    public void Initialize(Vector2 position, bool isTopmost)
    {
        Box.Position = Position = position;
        // A new tile shows its state at once; later changes fade.
        Tile.Cover(!isTopmost, atOnce: true);
    }

    public void RefreshVisuals(bool isTopmost) => Tile.Cover(!isTopmost);

    public void Hover(bool isOver)
    {
        rise.To(isOver ? 1 : 0, Motion.Hover, Ease.OutQuad);
        if (!isOver)
        {
            // The pointer may leave before the button is released, and the tile would stay shrunk.
            NudgeElementUp();
        }
    }

    public void NudgeElementDown() => press.To(1, Motion.Press, Ease.Linear);

    public void NudgeElementUp() => press.To(0, Motion.Release, Ease.OutBack);

    public void Glow() => Halo.Active = true;
}
