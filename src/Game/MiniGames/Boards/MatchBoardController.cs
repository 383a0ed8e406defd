using BoardEngine;

namespace RuruVeze;

/// <summary>The place in the middle of the screen where the booster's three tiles meet and vanish.</summary>
public sealed class MatchBoardController : BoardController
{
    public override void Initialize(BoardModel model, BoardView view)
    {
        base.Initialize(model, view);
        EventSystem.Subscribe(EventKey.TileMatch, OnTileMatch);
    }

    private void OnTileMatch(RuruVezeEvent news)
    {
        var (tiles, views) = (TileMatchEvent)news;
        foreach (var (i, tile) in tiles.Index())
        {
            AddTile(tile, views[i], new BoardCell(i, 0), raiseBoardUpdate: false);
            View.MoveTileToTarget(views[i], RuruVezeAnimationType.Match, () => DestroyTile(tile));
        }

        EventSystem.TriggerEvent(new BoardUpdateEvent());
    }
}
