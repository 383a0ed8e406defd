/*
 * Builds the popup that ends the puzzles, with the guessed pictures in an arch around the cheering
 * guide. Each picture gets a clip of its own, timed by its index, so that they pop up one after
 * another once the popup is in.
 */
using GuessTheWord;

namespace Game.Puzzle;

internal static class FinishedLook
{
    /// <summary>
    /// The centres of the pictures, mirrored around 308. Their number is also the limit for how
    /// many are shown.
    /// </summary>
    private static readonly SKPoint[] Arch = [new(74, 250), new(146, 110), new(308, 72), new(470, 110), new(542, 250)];

    [Template("Prefabs/Popups/GTWFinishedPopup")]
    public static SceneObject Make()
    {
        var button = Buttons.Primary("puzzle_finished_button");
        // Take keeps the index inside the arch: a sixth puzzle is left out, and with fewer than
        // five the last places stay empty.
        var pictures = GTWPuzzleData.Played.Puzzles.Take(Arch.Length).Select(Guessed);
        return new PopupBuilder(up: -30).Behind(Confetti.Make())
            .Art("own/head-well-done", 400, [.. pictures, House.Picture("own/guide-cheer", Box.At(178, 136, 260, 260))])
            .Title("puzzle_finished_title").Body("puzzle_finished_description")
            .Button(button, "PuzzleFinished", 420).Headline("puzzle_finished_headline")
            .Build(new GTWFinishedPopup { ConfirmButton = button });
    }

    private static SceneObject Guessed(GTWPuzzle puzzle, int index)
    {
        // The first picture waits for the popup's own entrance; each later one starts 0.12 seconds
        // after the one before, so index 2 starts 0.24 after the first.
        var at = Motion.PopupIn + 0.12f * index;
        // Grows from nothing to full size in 0.35 seconds, which is also why the clip is that much
        // longer than the wait.
        var pop = new Clip("Pop", at + 0.35f) { ClipTrack.Scale("", (at, 0), (at + 0.35f, 1, Ease.OutBack)) };
        return new SceneObject(puzzle.Letters, Box.Around(Arch[index], 116))
        {
            new Ellipse { Shadow = Shadows.Pill },
            House.Picture(puzzle.Sprite, Box.Inset(12, 12, 12, 12)),
            new ClipPlayer(pop) { PlaysAtOnce = true },
        };
    }
}
