/*
 * Finds tiles by filtering the one shared list afresh on each call, so a returned list is a
 * snapshot that later moves don't reorder. ChangeTileLoc keeps rackPos running from 0 without gaps
 * as tiles enter and leave the rack. Setting a location directly skips that renumbering.
 */
namespace MatchMain;

public sealed partial class Model
{
    public bool IsWildCardActive => GetCurrentWildcard() != null;

    /// <summary>Moves a tile. It comes last into the rack; the tiles behind it close the gap when it leaves.</summary>
    public void ChangeTileLoc(TileData tile, TileData.Location newLocation)
    {
        var wasInRack = tile.location == TileData.Location.rack;
        tile.location = newLocation;
        if (newLocation == TileData.Location.rack)
        {
            // The tile already counts itself here, so joining two others gives it rackPos 2.
            tile.rackPos = GetRackTiles().Count - 1;
        }
        else if (wasInRack)
        {
            // The leaving tile keeps its old rackPos to compare with: when 1 leaves 0, 1, 2, the 2
            // becomes 1.
            foreach (var other in GetRackTiles().Where(other => other.rackPos > tile.rackPos))
            {
                other.rackPos--;
            }
        }
    }

    /// <summary>The rack from left to right.</summary>
    public List<TileData> GetRackTiles() => [.. At(TileData.Location.rack).OrderBy(tile => tile.rackPos)];

    public List<TileData> GetTrayTiles() => [.. At(TileData.Location.tray)];

    public List<TileData> GetOffTiles() => [.. At(TileData.Location.off)];

    public TileData? getTileAtTrayPos(int trayPos) =>
        At(TileData.Location.tray).LastOrDefault(tile => tile.trayPos == trayPos);

    /// <summary>The word on the rack.</summary>
    public string GetCurrentBuildWord() => string.Concat(GetRackTiles().Select(tile => tile.letter));

    public TileData? GetCurrentWildcard() => tiles.Find(tile => tile.IsWildcard);

    public TileData.WildType GetCurrentWildCardType() => GetCurrentWildcard()?.WildCardType ?? TileData.WildType.none;

    private IEnumerable<TileData> At(TileData.Location location) => tiles.Where(tile => tile.location == location);
}
