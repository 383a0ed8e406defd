using BoardEngine;

namespace RuruVeze;

/// <summary>A board that the player takes tiles from. It rests while the rack is full, and takes back what is undone.</summary>
public abstract class TakingBoardController : BoardController
{
    public override void Initialize(BoardModel model, BoardView view)
    {
        base.Initialize(model, view);
        EnableInteraction();
        EventSystem.Subscribe(EventKey.TileUndo, OnTileUndo);
        EventSystem.Subscribe(EventKey.RackFull, DisableInteraction);
        EventSystem.Subscribe(EventKey.RackCleared, EnableInteraction);
    }

    /// <summary>Whether shuffling could bring anything to light.</summary>
    public abstract bool HasObscuredTiles();

    public abstract void ShuffleBoard();

    /// <summary>Takes what is seen of a tile that lies here, covered or not, and tells nobody.</summary>
    public abstract (TileModel Model, TileView View) TakeTop(TileModel tile);

    protected abstract void PutBack(TileModel tile, TileView view, BoardCell cell);

    private void OnTileUndo(RuruVezeEvent news)
    {
        if (news is TileUndoEvent { Data: var undone } && undone.BoardId == Model.Id)
        {
            PutBack(undone.TileModel, undone.Tile, undone.Cell);
        }
    }
}
