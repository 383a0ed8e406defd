/*
 * Plays random moves for super users by sending the same tap and selection events that a pointer
 * on a tile would cause. A digit key starts a routine that picks a fresh topmost tile for each
 * move, and ends early once none is left. The player's own input is paused meanwhile.
 */
using BoardEngine;

namespace RuruVeze;

/// <summary>For testers: the keys 1 to 7 play that many moves by chance.</summary>
public sealed class TestTileInputHelper : SceneComponent
{
    private const float InputDelay = 0.6f;

    public required InputController Input { get; init; }

    public required BoardBuilder Boards { get; init; }

    /// <summary>Shown while it plays.</summary>
    public required SceneObject Canvas { get; init; }

    public void DoRandomTestInput(int moves) => Run(RandomInputRoutine(moves));

    /// <summary>Null when all boards are empty.</summary>
    public TileView? GetRandomTopMostTile() => Boards.TakingBoards
        .SelectMany(board =>
            board.GetTileModels().Where(tile => tile is { IsTopmost: true, TileElements: [_, ..] }).Select(board.GetTileView))
        .Shuffle()
        .FirstOrDefault();

    protected override void Wake() => Stage.Keys.Unused += WhileAlive<Key, KeyModifiers>((key, _) =>
    {
        if (SuperUser.IS_SUPER_USER && key is >= Key.Digit1 and <= Key.Digit7 && Input.IsListening)
        {
            // Relies on the digit keys having consecutive values: Digit3 is 2 above Digit1, which
            // makes 2 + 1 = 3 moves.
            DoRandomTestInput(key - Key.Digit1 + 1);
        }
    });

    private IEnumerable<Wait?> RandomInputRoutine(int moves)
    {
        Canvas.Active = true;
        Input.PauseInput();
        for (; moves > 0 && GetRandomTopMostTile() is { } tile; moves--)
        {
            EventSystem.TriggerEvent(new TileTapEvent(tile));
            EventSystem.TriggerEvent(new TileSelectedEvent(tile));
            yield return Wait.Seconds(InputDelay);
        }

        Canvas.Active = false;
        Input.ResumeInput();
    }
}
