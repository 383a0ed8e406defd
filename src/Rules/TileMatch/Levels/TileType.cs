/*
 * Holds one shared instance of each of the two kinds, told apart by the names they pass to
 * TileTypeBase.
 */
using BoardEngine;

namespace RuruVeze;

public static class TileType
{
    public static TileTypeBase Regular { get; } = new RegularTileType();

    public static TileTypeBase Stacked { get; } = new StackedTileType();
}

public sealed class RegularTileType() : TileTypeBase("Regular");

public sealed class StackedTileType() : TileTypeBase("Stacked");
