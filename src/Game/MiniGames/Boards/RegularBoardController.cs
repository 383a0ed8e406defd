using BoardEngine;

namespace RuruVeze;

/// <summary>The layers of single tiles.</summary>
public sealed class RegularBoardController : TakingBoardController
{
    public override bool HasObscuredTiles() => GetTileModels().Exists(tile => !tile.IsTopmost);

    /// <summary>Each tile goes to the place of the one before it in a chance order, so none stays where it is.</summary>
    public override void ShuffleBoard()
    {
        var cells = GetTileModels().ConvertAll(tile => tile.Cell);
        cells.Shuffle();
        for (var i = 1; i < cells.Count; i++)
        {
            SwapShuffleTiles(cells[i - 1], cells[i]);
        }

        EventSystem.TriggerEvent(new BoardUpdateEvent());
    }

    public override (TileModel Model, TileView View) TakeTop(TileModel tile) => (tile, TakeTile(tile)!);

    protected override void OnTileSelected(TileModel tile, TileView view) => RemoveTile(tile);

    protected override void PutBack(TileModel tile, TileView view, BoardCell cell)
    {
        AddTile(tile, view, cell, raiseBoardUpdate: true);
        View.MoveTileToTarget(view, RuruVezeAnimationType.Undo);
    }
}
