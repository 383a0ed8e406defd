using Engine;
using GuessTheWord;
using MatchMain;

namespace Journeys;

/// <summary>What a player does in the picture puzzle.</summary>
public static class Guesser
{
    private static GTWModel Puzzle => GTWModel.getInstance();

    public static void AwaitPuzzle(this Player player, string word) => player.Until(
        $"the letters of {word} lie there",
        () => GTWController.getInstance() != null && Puzzle.lockState == GTWModel.LockState.unlocked && Puzzle.GetCurrentPuzzle().Letters == word);

    public static SceneObject PuzzleTile(this Player player, char letter)
    {
        player.Enter();
        return Find.All<GTWTileSprite>().First(sprite => sprite.Tile.location == TileData.Location.tray && sprite.Tile.letter == $"{letter}").Object;
    }

    /// <summary>The next letter, or the button that clears a wrong start; null while there is nothing to do.</summary>
    public static SceneObject? NextInPuzzle(this Player player)
    {
        if (Puzzle.lockState != GTWModel.LockState.unlocked)
        {
            return null;
        }

        var (word, built) = (Puzzle.GetCurrentPuzzle().Letters, Puzzle.GetCurrentBuildWord());
        return word.StartsWith(built, StringComparison.Ordinal) ? player.PuzzleTile(word[built.Length]) : player.Sees("ShuffleClear");
    }

    /// <summary>Taps the letters as quickly as a hand can.</summary>
    public static void Spell(this Player player, string word)
    {
        player.AwaitPuzzle(word);
        foreach (var letter in word)
        {
            player.Tap(player.PuzzleTile(letter));
        }
    }
}
