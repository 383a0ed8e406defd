using BoardEngine;

namespace RuruVeze;

/// <summary>While the tutorial waits for certain tiles, no others answer.</summary>
public sealed class TutorialInputHelper
{
    private List<TutorialTileParameters>? forced;

    public bool TutorialInputCheck(TileView tile) => forced?.Exists(allowed => allowed.Names(tile)) ?? true;

    public void SetForcedTutorialTiles(IEnumerable<TutorialTileParameters> tiles) => forced = [.. tiles];

    public void ClearForcedTutorialTile() => forced = null;
}
