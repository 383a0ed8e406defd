using BoardEngine;

namespace RuruVeze;

/// <summary>A tile in the rack, and where it came from.</summary>
public sealed record TileUndoData(TileModel TileModel, TileView Tile, int BoardId, BoardCell Cell);

public sealed class UndoLastMoveCommand(TileUndoData undoData, RackController rack) : IUndoable
{
    public void Undo()
    {
        rack.TakeTile(undoData.TileModel);
        EventSystem.TriggerEvent(new TileUndoEvent(undoData));
    }
}
