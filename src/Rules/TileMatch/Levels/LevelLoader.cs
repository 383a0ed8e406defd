/*
 * Checks a stored level's cell counts, then builds its regular layers and its single layer of
 * stacks. Both draw motifs from one shuffled queue, so the regular board must be dealt before the
 * stacks, or a seed would give another level.
 */
using System.Numerics;
using BoardEngine;

namespace RuruVeze;

/// <summary>Deals a stored level onto its boards.</summary>
public static class LevelLoader
{
    /// <summary>Null for a level without tiles in a layer, or with fewer cells than it says.</summary>
    public static Level? Load(RuruVezeLevelConfig config)
    {
        // Ids count only the layers kept here, so a skipped one leaves no gap.
        var layers = config.TileLayers.FindAll(layer => layer.Tiles is [_, ..]);
        var stacks = config.StackTiles;
        if (layers.Count == 0
            || layers.Exists(layer => !Fills(layer.Tiles!.Count, layer.Cols, layer.Rows))
            || !Fills(stacks.StackTiles.Count, stacks.Cols, stacks.Rows))
        {
            return null;
        }

        var grid = new GridPosition(config.GridColumns, config.GridRows);
        var dealt = new Queue<int>(config.FixedSeed ? [] : config.GetShuffledMotifs());
        var regular = new BoardModel(Level.RegularBoard, [.. layers.Select(LayerOf)]);
        var stacked = new LayerModel(
            0, Level.StackedBoard, grid, stacks.StackTiles.ConvertAll(StackOf), new(stacks.Cols, stacks.Rows), Vector2.Zero, isCentered: true);
        return new Level(regular, new BoardModel(Level.StackedBoard, [stacked]));

        // With a fixed seed the queue is empty and the stored motif stays; otherwise the queue
        // holds one motif for each nonzero one.
        TileElementModel Take(int authored) => new(dealt.TryDequeue(out var motif) ? motif : authored);

        TileModel? StackOf(StackTileItem stack) =>
            stack.Tiles.Count == 0 ? null : new TileModel(TileType.Stacked, stack.Tiles.ConvertAll(Take), 0, Level.StackedBoard);

        LayerModel LayerOf(TileLayerConfig layer, int id)
        {
            var tiles = layer.Tiles!.ConvertAll(motif =>
                motif == 0 ? null : new TileModel(TileType.Regular, [Take(motif)], id, Level.RegularBoard));
            // An offset of 50 with a tile size of 100 moves the layer by half a cell; a size that
            // rounds to 0 counts as 1.
            var unit = MathF.Round(layer.TileSize);
            var offset = new Vector2(layer.OffsetX, layer.OffsetY) / (unit == 0 ? 1 : unit);
            return new LayerModel(id, Level.RegularBoard, grid, tiles, new(layer.Cols, layer.Rows), offset, isCentered: true);
        }
    }

    private static bool Fills(int count, int columns, int rows) => columns >= 0 && rows >= 0 && count >= columns * rows;
}
