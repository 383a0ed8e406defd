/*
 * Builds the puzzle's scene and the intro that plays while it loads. Make creates the scripts for
 * clue, tiles and buttons and gives them to the GTWController that joins them. Intro plays WayIn,
 * which finds the parts by name, so the names in both must agree; at its end it calls
 * GTWIntroScreen.AnimationComplete, which waits for the controller before it leaves.
 */
using Game.Match.Overlays;
using Game.Match.Tiles;
using GuessTheWord;
using MatchMain;

namespace Game.Puzzle;

/// <summary>The puzzle's scene, and the curtain that opens on it.</summary>
internal static class PuzzleLook
{
    /// <summary>
    /// The last part has popped in at 0.45 + 0.35 = 0.8 seconds. All stands still until 1.75, then
    /// moves by the height of the stage until 2.1. The callback comes at that moment, so a change
    /// of the length must change both.
    /// </summary>
    private static readonly Clip WayIn = new("GuessTheWordIntro", 2.1f)
    {
        Pop("Headline", 0),
        Pop("Left", 0.15f),
        Pop("Right", 0.3f),
        Pop("Guide", 0.45f),
        ClipTrack.ShiftY("", (1.75f, 0), (2.1f, Stage.Height, Ease.InCubic)),
        { 2.1f, nameof(GTWIntroScreen.AnimationComplete) },
    };

    [Template(SceneNames.Folder + SceneNames.GuessTheWord)]
    public static SceneObject Make()
    {
        var rack = new SceneObject("Rack", Box.At(24, 706, 702, 124))
        {
            MatchColours.RackWell(),
        };
        var places = new SceneObject("Places");
        var tiles = new GTWTileCanvasScript { Rack = rack, Places = places };
        // Rack and places lie on the clue's mat, while the tile script keeps hold of them to
        // measure the rack and fill the places.
        var clue = ClueLook.Make(new SceneObject("Mat") { MatLook.Ground(), rack, places });
        var buttons = PuzzleButtonsLook.Make();
        return new SceneObject(SceneNames.GuessTheWord)
        {
            new Panel { Fill = Colours.Sky },
            clue.Object,
            buttons.Object,
            new SceneObject("Tiles") { tiles, new TileKeys() },
            new GTWController { Buttons = buttons, Clue = clue, Tiles = tiles },
        };
    }

    [Template(OverlayNames.Folder + OverlayNames.GuessTheWordIntro)]
    public static SceneObject Intro()
    {
        var puzzles = GTWPuzzleData.Played.Puzzles;
        // The riddles are the first puzzle and the middle one: 0 and 2 of five. With a single
        // puzzle both show the same.
        return new SceneObject("Intro")
        {
            new Picture { Name = "own/intro-meadow", Fit = PictureFit.Cover },
            new SceneObject("Headline", Box.At(55, 210, 640, 170)) { House.Headline("puzzle_question") },
            Riddle("Left", puzzles[0], 60),
            Riddle("Right", puzzles[puzzles.Length / 2], 400),
            new SceneObject("Guide", Box.At(165, 856, 440, 440)) { new Picture { Name = "own/guide-think" } },
            new ClipPlayer(WayIn) { PlaysAtOnce = true },
            new GTWIntroScreen(),
        };
    }

    /// <summary>
    /// The box and MarkOf must get the same size, 290, or the mark misses its spot on the picture.
    /// </summary>
    private static SceneObject Riddle(string name, GTWPuzzle puzzle, float x) =>
        new(name, Box.At(x, 500, 290, 290)) { ClueLook.Silhouette(puzzle.Sprite), ClueLook.Mark(ClueLook.MarkOf(puzzle, 290)) };

    private static ClipTrack Pop(string child, float at) => ClipTrack.Scale(child, (at, 0), (at + 0.35f, 1, Ease.OutBack));
}
