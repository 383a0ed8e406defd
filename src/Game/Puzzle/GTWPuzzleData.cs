namespace Global;

/// <summary>The picture puzzles that ship with the game. The first set is played.</summary>
public sealed record GTWPuzzleData(GTWPuzzleSet[] PuzzleSets)
{
    private static readonly Lazy<GTWPuzzleData?> File = new(() => Content.ReadJson<GTWPuzzleData>("puzzles/pictures.json"));

    /// <summary>False when the file is damaged.</summary>
    public static bool CanBePlayed => File.Value?.PuzzleSets is [{ Puzzles: [_, ..] }, ..];

    public static GTWPuzzleSet Played => File.Value!.PuzzleSets[0];
}

public sealed record GTWPuzzleSet(string ID, GTWPuzzle[] Puzzles);

/// <param name="LettersShuffled">In the order in which they are dealt.</param>
/// <param name="At">The upper left corner of the picture in its window.</param>
/// <param name="QuestionMark">The middle of the mark in the picture.</param>
public sealed record GTWPuzzle(string Letters, string LettersShuffled, string Sprite, string Ground, float[] At, float[] QuestionMark);
