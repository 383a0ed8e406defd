using Engine;
using Global;

namespace MatchMain;

/// <summary>One letter tile that can be tapped and dragged.</summary>
public sealed class TileSprite : SceneComponent
{
    public TileData tileData { get; private set; } = null!;

    public void SetTileData(TileData tile)
    {
        tileData = tile;
        UpdateText();
    }

    public void UpdateText()
    {
    }

    /// <summary>Draws the tile in its design.</summary>
    public void SetRenderer()
    {
    }

    public void ShowHintEffect()
    {
    }

    public void ShowMultiplierIndicator(TileType bonusType)
    {
    }

    /// <summary>Tiles on the score card are cut off at its edge.</summary>
    public void SwitchShader(bool masked)
    {
    }

    public void DisableRaycastTargets()
    {
    }

    public void DestroyAfterDisintegrate() => Object.Destroy();

    public void WildCardTapUp()
    {
    }

    public void WildCardTapDown()
    {
    }
}
