/*
 * Takes in tiles that other boards give up, and keeps them in columns without gaps. A TileRemoved
 * event makes room, queues an undo, adds the tile and starts its flight; the landing leads through
 * TryRemoveMatch to ClearRackTiles. RefreshRack closes gaps and sets hasMoved, which makes Frame
 * look for threes once all is still. The code counts on GetTileModels listing tiles from left to
 * right, and on Undo being set before the first tile comes.
 */
using BoardEngine;

namespace RuruVeze;

/// <summary>The row of seven. A tile lands beside its kind, and three of a kind vanish once the newest tile has landed.</summary>
public sealed class RackController : BoardController
{
    private long tilesTaken;
    private bool hasMoved;

    public required RackView Rack { get; init; }

    public UndoController Undo { get; set; } = null!;

    public override void Initialize(BoardModel model, BoardView view)
    {
        base.Initialize(model, view);
        EventSystem.Subscribe(EventKey.TileRemoved, OnTileRemovedFromBoard);
        EventSystem.Subscribe(EventKey.TileUndo, OnBoosterUse);
        EventSystem.Subscribe(EventKey.TileMatch, OnBoosterUse);
    }

    public bool IsRackFull() => GetTileModels().Count == Model.Width;

    public bool CanScore() => TilesToClear().Count > 0;

    /// <summary>Sets the first three tiles aside.</summary>
    public void OnLevelRetry()
    {
        if (GetTileModels() is { Count: >= Level.Trio } tiles)
        {
            var aside = tiles[..Level.Trio];
            // RemoveTile would raise the TileRemoved event that this rack listens to, and the tile
            // would come straight back.
            var views = aside.ConvertAll(tile => TakeTile(tile)!);
            RefreshRack();
            EventSystem.TriggerEvent(new RackOverflowEvent(aside, views));
        }

        ClearUndoQueue();
    }

    public void ClearUndoQueue() => Undo.Clear();

    /// <summary>Closing a gap can cut short the flight whose landing would have cleared three, so the rack looks again.</summary>
    protected override void Frame()
    {
        if (hasMoved && !GetTileViews().Exists(View.IsMoving))
        {
            // Reset before clearing, since a clearing sets it again through RefreshRack and so
            // earns another look.
            hasMoved = false;
            ClearRackTiles(TilesToClear());
        }
    }

    private void OnTileRemovedFromBoard(RuruVezeEvent news)
    {
        if (IsRackFull())
        {
            return;
        }

        var (tile, view) = (TileRemovedEvent)news;
        tile.TimeRemoved = ++tilesTaken;
        var column = MakeRoomFor(tile);
        // Recorded before AddTile, which gives the tile the rack's board and cell in place of
        // those it came from.
        Undo.Queue(new UndoLastMoveCommand(new TileUndoData(tile, view, tile.BoardId, tile.Cell), this));
        AddTile(tile, view, new BoardCell(column, 0), raiseBoardUpdate: true);
        View.MoveTileToTarget(view, RuruVezeAnimationType.BoardToRack, () => TryRemoveMatch(tile));
        AudioManager.instance?.PlaySound("AddToRack");
        if (IsRackFull())
        {
            // CanScore tells a rack that is about to clear a three from one that is stuck.
            EventSystem.TriggerEvent(new RackFullEvent(CanScore()));
        }
    }

    /// <summary>The column behind the last tile of its kind, else behind the last of all.</summary>
    private int MakeRoomFor(TileModel tile)
    {
        var tiles = GetTileModels();
        var column = tiles.FindLastIndex(other => other.TopMotif == tile.TopMotif) is var last and >= 0 ? last + 1 : tiles.Count;
        // From the right, so each tile moves into an empty cell. With A A B C and a new A, the
        // column is 2: C goes from 3 to 4, then B from 2 to 3.
        for (var x = tiles.Count; x > column; x--)
        {
            SwapTiles(new(x - 1, 0), new(x, 0));
        }

        return column;
    }

    /// <summary>
    /// Whole threes of each kind, by integer division: of five alike it takes 5 / 3 * 3 = 3, of two
    /// none.
    /// </summary>
    private List<TileModel> TilesToClear() =>
        [.. GetTileModels().GroupBy(tile => tile.TopMotif).SelectMany(kind => kind.Take(kind.Count() / Level.Trio * Level.Trio))];

    private void TryRemoveMatch(TileModel landed)
    {
        if (GetTileModels().MaxBy(tile => tile.TimeRemoved) == landed)
        {
            ClearRackTiles(TilesToClear());
        }
    }

    private void ClearRackTiles(List<TileModel> tiles)
    {
        // Without this check, Frame would refresh a rack with nothing to clear over and over.
        if (tiles.Count > 0)
        {
            tiles.ForEach(DestroyTile);
            ClearUndoQueue();
            RefreshRack();
        }
    }

    private void OnBoosterUse(RuruVezeEvent news) => RefreshRack();

    private void RefreshRack()
    {
        foreach (var (column, tile) in GetTileModels().Index())
        {
            // Tiles in columns 0, 3 and 4 move to 0, 1 and 2, each into a cell that is empty or
            // its own.
            SwapTiles(tile.Cell, new(column, 0));
        }

        hasMoved = true;
        EventSystem.TriggerEvent(new BoardUpdateEvent());
        EventSystem.TriggerEvent(new RackClearedEvent());
    }
}
