/*
 * Passes the shuffle on to the boards that have obscured tiles, so CanUse is true just when Use
 * has a board to mix.
 */
namespace RuruVeze;

/// <summary>Mixes each board that hides something.</summary>
public sealed class ShuffleController(IReadOnlyList<TakingBoardController> boards) : IBoosterController
{
    public IReadOnlyList<string> Sounds { get; } = ["SwapTiles"];

    public bool CanUse() => boards.Any(board => board.HasObscuredTiles());

    public void Use()
    {
        foreach (var board in boards.Where(board => board.HasObscuredTiles()))
        {
            board.ShuffleBoard();
        }
    }
}
