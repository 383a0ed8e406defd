using BoardEngine;

namespace RuruVeze;

/// <summary>The shelf above the rack: three stacks for the tiles that are set aside to play on.</summary>
public sealed class RackOverflowController : StackedBoardController
{
    public override void Initialize(BoardModel model, BoardView view)
    {
        base.Initialize(model, view);
        EventSystem.Subscribe(EventKey.RackOverflow, OnRackOverflow);
    }

    private void OnRackOverflow(RuruVezeEvent news)
    {
        var (tiles, views) = (RackOverflowEvent)news;
        for (var i = 0; i < tiles.Count; i++)
        {
            PutBack(tiles[i], views[i], new BoardCell(i, 0));
        }
    }
}
