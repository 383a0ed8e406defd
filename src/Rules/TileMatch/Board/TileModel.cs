namespace BoardEngine;

/// <summary>One motif on a tile, or one tile of a stack.</summary>
public sealed record TileElementModel(int Id);

/// <summary>What lies in one cell. It wanders from board to board, and always knows where it is.</summary>
public sealed class TileModel(TileTypeBase type, List<TileElementModel> elements, int layerId, int boardId)
{
    public TileTypeBase Type => type;

    /// <summary>From the bottom up.</summary>
    public List<TileElementModel> TileElements { get; private set; } = elements;

    public int LayerId { get; private set; } = layerId;

    public int BoardId { get; private set; } = boardId;

    public GridPosition Position { get; set; }

    /// <summary>Nothing lay on it when its board was last worked out.</summary>
    public bool IsTopmost { get; set; }

    /// <summary>Tiles that left their board later have higher numbers.</summary>
    public long TimeRemoved { get; set; }

    public BoardCell Cell => new(Position.X, Position.Y, LayerId);

    /// <summary>The motif that can be seen, of a tile that has one.</summary>
    public int TopMotif => TileElements[^1].Id;

    public void Reparent(int boardId, int layerId) => (BoardId, LayerId) = (boardId, layerId);

    public void UpdateTileElements(List<TileElementModel> elements) => TileElements = elements;
}
