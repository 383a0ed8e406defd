using BoardEngine;

namespace RuruVeze;

/// <summary>Clears three of a kind, chosen by chance from all single tiles and the tops of stacks. It never takes from the rack.</summary>
public sealed class MatchController(IReadOnlyList<TakingBoardController> boards) : IBoosterController
{
    public IReadOnlyList<string> Sounds { get; } = ["RemoveFromRack", "PopupAppear", "Onb_BonusPointsReachedBeep"];

    public bool CanUse() => FindMatchableTiles().Count > 0;

    public void Use()
    {
        if (FindMatchableTiles() is not [_, ..] kinds)
        {
            return;
        }

        var tiles = kinds[Luck.Current.Random.Next(kinds.Count)];
        tiles.Shuffle();
        var taken = tiles[..Level.Trio].ConvertAll(found => found.Board.TakeTop(found.Tile));
        EventSystem.TriggerEvent(new TileMatchEvent(taken.ConvertAll(tile => tile.Model), taken.ConvertAll(tile => tile.View)));
        EventSystem.TriggerEvent(new BoardUpdateEvent());
    }

    /// <summary>The tiles of each kind that has three or more.</summary>
    private List<List<(TakingBoardController Board, TileModel Tile)>> FindMatchableTiles() =>
    [
        .. from board in boards
           from tile in board.GetTileModels()
           where tile.TileElements.Count > 0 && board.GetTileView(tile) != null
           group (board, tile) by tile.TopMotif into kind
           where kind.Count() >= Level.Trio
           select kind.ToList(),
    ];
}
