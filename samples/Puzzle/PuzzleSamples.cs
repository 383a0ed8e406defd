/*
 * Plays the word-guessing puzzle up to the moment worth seeing: its opening, a solved word, hints
 * in use, and the popup at the end. The samples enter through PlayGuessTheWord, except Finished,
 * which opens its popup directly.
 */
namespace Game.Puzzle;

internal static class PuzzleSamples
{
    [Sample("PuzzleWayIn", Ready = 0.3f)]
    public static void WayIn(Player robin)
    {
        GameShell.getInstance().PlayGuessTheWord();
        robin.Wait(1);
    }

    [Sample("PuzzleGuess")]
    public static void Guess(Player robin)
    {
        GameShell.getInstance().PlayGuessTheWord();
        robin.Spell("CAT");
        robin.Spell("DUCK");
        // CAT and DUCK are solved first; the hints must wait until WHALE is on the board, or they
        // would go to an earlier word.
        robin.AwaitPuzzle("WHALE");
        robin.Tap("Buttons/Hint");
        robin.Wait(0.6f);
        robin.Tap("Buttons/Hint");
        robin.Tap(robin.PuzzleTile('W'));
    }

    [Sample("PuzzleSolved", Ready = 1.6f)]
    public static void Solved(Player robin)
    {
        GameShell.getInstance().PlayGuessTheWord();
        robin.Spell("CAT");
    }

    [Sample("PuzzlePaidHints")]
    public static void PaidHints(Player robin)
    {
        // Set before the puzzle starts; the one tap on Hint then uses up the single free hint.
        GameModel.getInstance().GuessTheWordSettings.FreeHintCount = 1;
        GameShell.getInstance().PlayGuessTheWord();
        robin.AwaitPuzzle("CAT");
        robin.Tap("Buttons/Hint");
    }

    [Sample("PuzzleFinished", Ready = 1.6f)]
    public static void Finished() => PopupManager.Instance!.ShowGTWFinishedPopup();
}
