/*
 * Runs a board where each tile model is a whole stack, its TileElements listed from the bottom up,
 * so the last is the one on top. The model changes at once and the view follows: a tile flying to
 * a stack is already in the model, while AwaitsTile stays true until InitializeSprites rebuilds
 * the stack.
 */
using BoardEngine;

namespace RuruVeze;

/// <summary>A row of stacks, of which only the top tiles can be taken.</summary>
public class StackedBoardController : TakingBoardController
{
    public override bool HasObscuredTiles() => GetTileModels().Exists(stack => stack.TileElements.Distinct().Count() > 1);

    /// <summary>In each stack the lowest tile that differs from the top one comes up.</summary>
    public override void ShuffleBoard()
    {
        foreach (var stack in GetTileModels().Where(stack => stack.TileElements.Count > 1))
        {
            var elements = stack.TileElements;
            // With [C, A, C] the top is C and the first that differs is A at 1, which gives [C, C,
            // A]. A stack of one kind finds -1 and keeps its order.
            if (elements.FindIndex(element => element != elements[^1]) is var other and >= 0)
            {
                elements.Add(elements[other]);
                elements.RemoveAt(other);
            }

            var view = ViewOf(stack);
            view.InitializeSprites(stack);
            view.Elements.ForEach(element => View.ReplayInPlace(element, RuruVezeAnimationType.ShuffleStackBoard));
        }

        EventSystem.TriggerEvent(new BoardUpdateEvent());
    }

    public override (TileModel Model, TileView View) TakeTop(TileModel tile)
    {
        var stack = ViewOf(tile);
        // A tile in flight is in the model but not yet among the view's elements. Without this
        // rebuild, DetachTop would remove another element than the model loses.
        if (stack.AwaitsTile)
        {
            stack.InitializeSprites(tile);
        }

        var top = new TileModel(TileType.Regular, [tile.TileElements[^1]], tile.LayerId, tile.BoardId)
        {
            Position = tile.Position,
            IsTopmost = true,
        };
        tile.TileElements.RemoveAt(tile.TileElements.Count - 1);
        return (top, stack.DetachTop(top));
    }

    /// <summary>Puts a tile on the stack in that cell.</summary>
    public override void AddTile(TileModel tile, TileView view, BoardCell cell, bool raiseBoardUpdate)
    {
        var stack = Model.GetTile(cell)!;
        stack.TileElements.Add(tile.TileElements[0]);
        ViewOf(stack).Expect(view);
    }

    protected override void OnTileSelected(TileModel tile, TileView view)
    {
        // An empty stack has nothing to give, and one that awaits a tile ignores the click until
        // the flight has ended.
        if (tile.TileElements.Count > 0 && !ViewOf(tile).AwaitsTile)
        {
            var top = TakeTop(tile);
            EventSystem.TriggerEvent(new TileRemovedEvent(top.Model, top.View));
        }
    }

    protected override void PutBack(TileModel tile, TileView view, BoardCell cell)
    {
        AddTile(tile, view, cell, raiseBoardUpdate: false);
        View.MoveTileToTarget(view, RuruVezeAnimationType.Undo, () =>
        {
            // The stack is read again on landing, since its elements may have changed during the
            // flight.
            var stack = Model.GetTile(cell)!;
            ViewOf(stack).InitializeSprites(stack);
            EventSystem.TriggerEvent(new BoardUpdateEvent());
        });
    }

    private StackedTileView ViewOf(TileModel stack) => (StackedTileView)GetTileView(stack)!;
}
