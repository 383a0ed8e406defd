/*
 * Builds small tile levels in memory, loads them with LevelLoader and checks which tiles are free,
 * how a seed deals the kinds, and which layers are accepted. Full makes a square layer of one kind
 * and Config puts layers on a grid of four by four, the first at the bottom. A layer that does not
 * fit its own size yields null in place of a level.
 */
using BoardEngine;
using RuruVeze;

namespace Rules.Tests.TileMatch;

public sealed class LevelTests
{
    [Fact]
    public void A_tile_is_free_when_none_lies_on_any_of_its_corners()
    {
        var board = LevelLoader.Load(Config(Full(4), Full(3)))!.RegularBoardModel;
        Assert.Equal(9, board.GetTiles().Count(tile => tile is { LayerId: 1, IsTopmost: true }));
        Assert.Empty(FreeBelow());

        // Each upper tile rests on the corners of four lower ones. Lower (0, 0) is under upper (0,
        // 0) alone and comes free at once, while lower (1, 0) is also under upper (1, 0) and has
        // to wait for that one.
        board.RemoveTile(board.GetTile(0, 0, 1)!);
        Assert.Equal([new(0, 0)], FreeBelow());
        board.RemoveTile(board.GetTile(1, 0, 1)!);
        Assert.Equal([new(0, 0), new(1, 0)], FreeBelow());

        List<GridPosition> FreeBelow()
        {
            // IsTopmost is worked out for the whole board, so it is brought up to date here after
            // a removal and before it is read.
            board.RecalculateTopmostTiles();
            return [.. board.GetTiles().Where(tile => tile is { LayerId: 0, IsTopmost: true }).Select(tile => tile.Position)];
        }
    }

    [Theory]
    [InlineData(42, "221332113")]
    [InlineData(0, "213112233")]
    public void A_seed_always_deals_the_same(int seed, string dealt)
    {
        var config = Config(new TileLayerConfig { Cols = 7, Rows = 1, Tiles = [1, 1, 1, 0, 2, 2, 2] }) with
        {
            RandomSeed = seed,
            StackTiles = new() { Cols = 1, Rows = 1, StackTiles = [new([3, 3, 3])] },
        };
        var level = LevelLoader.Load(config)!;
        var tiles = level.RegularBoardModel.GetTiles().Concat(level.StackedBoardModel.GetTiles());
        // A stack is one tile with several elements, hence the flattening. Six board tiles and
        // three stacked elements give nine digits, the cell with 0 gives none, and each kind still
        // occurs three times, though dealt across board and stack.
        Assert.Equal(dealt, string.Concat(tiles.SelectMany(tile => tile.TileElements).Select(element => element.Id)));
    }

    [Fact]
    public void An_empty_layer_and_a_missing_unit_do_no_harm_and_a_short_layer_gives_no_level()
    {
        var board = LevelLoader.Load(Config(new TileLayerConfig(), Full(2), Full(1) with { OffsetX = 1, TileSize = 0.4f }))!.RegularBoardModel;
        Assert.All(board.GetTiles(), tile => Assert.Same(tile, board.GetTile(tile.Cell)));
        Assert.Equal(1, board.Layers[1].Offset.X);
        // Two columns by three rows need six tiles, but the copy still carries the four of
        // Full(2).
        Assert.Null(LevelLoader.Load(Config(Full(2) with { Rows = 3 })));
    }

    private static TileLayerConfig Full(int size) => new() { Cols = size, Rows = size, Tiles = [.. Enumerable.Repeat(1, size * size)] };

    private static RuruVezeLevelConfig Config(params TileLayerConfig[] layers) => new() { GridColumns = 4, GridRows = 4, TileLayers = [.. layers] };
}
