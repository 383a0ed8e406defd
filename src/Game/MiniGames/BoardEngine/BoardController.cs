/*
 * Carries out changes on the model first and then on the view, so both must come through
 * Initialize before any other call. A click arrives as two events: HandleTileTap remembers the
 * pressed tile, HandleTileSelected compares it with the released one, and SelectTile asks the
 * model whether that tile may be taken. What a selection does is left to OnTileSelected in the
 * derived boards. A BoardUpdate event makes the board work out its topmost tiles anew and redraw
 * them.
 */
using RuruVeze;

namespace BoardEngine;

/// <summary>Keeps a board's model and its view in step, and turns a click on a free tile into a selection.</summary>
public abstract class BoardController : SceneComponent
{
    private TileView? pressedTile;

    protected BoardModel Model { get; private set; } = null!;

    protected BoardView View { get; private set; } = null!;

    public virtual void Initialize(BoardModel model, BoardView view)
    {
        (Model, View) = (model, view);
        EventSystem.Subscribe(EventKey.BoardUpdate, UpdateBoard);
    }

    public int GetBoardId() => Model.Id;

    public List<TileModel> GetTileModels() => Model.GetTiles();

    public TileModel? GetTileModel(BoardCell cell) => Model.GetTile(cell);

    /// <summary>Null for a tile that doesn't lie on this board.</summary>
    public TileView? GetTileView(TileModel tile) => Model.GetTile(tile.Cell) == tile ? View.GetTileView(tile.Cell) : null;

    public List<TileView> GetTileViews() => View.GetTileViews();

    public void HandleTileTap(RuruVezeEvent news) => pressedTile = (news as TileTapEvent)?.Tile;

    /// <summary>Only a press and a release on the same tile select it.</summary>
    public void HandleTileSelected(RuruVezeEvent news)
    {
        (var pressed, pressedTile) = (pressedTile, null);
        // The press is forgotten by now, whether or not it matches, so a second release needs a
        // new press.
        if (news is TileSelectedEvent { Tile: var released } && released == pressed)
        {
            SelectTile(released);
        }
    }

    public void SelectTile(TileView view)
    {
        // Cells repeat from board to board, so the id keeps this board from answering for
        // another's tile at the same cell.
        if (view.BoardId == Model.Id && Model.GetTile(view.Cell) is { IsTopmost: true } tile)
        {
            OnTileSelected(tile, view);
        }
    }

    public void UpdateBoard(RuruVezeEvent news)
    {
        // The views are redrawn from the model's tiles, and would show the old state if they went
        // first.
        Model.RecalculateTopmostTiles();
        View.RefreshBoardView();
    }

    /// <summary>
    /// The unused parameter gives the method the shape of an event handler, and its default lets it
    /// be called directly too.
    /// </summary>
    public void EnableInteraction(RuruVezeEvent? news = null)
    {
        EventSystem.Subscribe(EventKey.TileTap, HandleTileTap);
        EventSystem.Subscribe(EventKey.TileSelected, HandleTileSelected);
    }

    public void DisableInteraction(RuruVezeEvent? news = null)
    {
        EventSystem.Unsubscribe(EventKey.TileTap, HandleTileTap);
        EventSystem.Unsubscribe(EventKey.TileSelected, HandleTileSelected);
    }

    public virtual void AddTile(TileModel tile, TileView view, BoardCell cell, bool raiseBoardUpdate)
    {
        if (!Model.AddTile(tile, cell))
        {
            return;
        }

        View.AddTile(view, cell);
        // A caller that adds several tiles passes false and raises one event at the end, as
        // MatchBoardController does.
        if (raiseBoardUpdate)
        {
            EventSystem.TriggerEvent(new BoardUpdateEvent());
        }
    }

    /// <summary>Takes a tile off the board and offers it to the rack.</summary>
    public void RemoveTile(TileModel tile)
    {
        if (TakeTile(tile) is { } view)
        {
            EventSystem.TriggerEvent(new TileRemovedEvent(tile, view));
        }
    }

    /// <summary>Takes a tile off the board and tells nobody; null when it isn't there.</summary>
    public TileView? TakeTile(TileModel tile)
    {
        // The view is looked up before the model lets go, because GetTileView finds nothing once
        // the tile has left its cell.
        if (GetTileView(tile) is not { } view || !Model.RemoveTile(tile))
        {
            return null;
        }

        View.RemoveTile(view);
        return view;
    }

    public void DestroyTile(TileModel tile)
    {
        // The model drops the tile at once, while its object lives on until the view's flight has
        // landed.
        if (GetTileView(tile) is { } view && Model.DestroyTile(tile))
        {
            View.DestroyTile(view);
        }
    }

    public void SwapTiles(BoardCell one, BoardCell other)
    {
        Model.SwapTiles(one, other);
        View.SwapTiles(one, other);
    }

    public void SwapShuffleTiles(BoardCell one, BoardCell other)
    {
        Model.SwapTiles(one, other);
        View.SwapShuffleTiles(one, other);
    }

    public void Dispose()
    {
        Model.Dispose();
        View.Dispose();
    }

    protected virtual void OnTileSelected(TileModel tile, TileView view)
    {
    }
}
