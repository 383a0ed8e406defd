/*
 * Plays the five picture puzzles of a newcomer from CAT to OCTOPUS, using another way of input
 * where it can: tapped tiles, a dragged tile, the hint and the keyboard. AwaitPuzzle marks the
 * borders between rounds, so a word counts as solved once the next one is awaited successfully.
 * The end is checked by the change to the match scene, the five reports and the saved progress.
 */
using System.Numerics;
using Engine;
using Global;
using GuessTheWord;
using Game.Analytics;

namespace Journeys;

/// <summary>A new player guesses five pictures, with a wrong word, a hint and a drag on the way, and is led on.</summary>
public sealed class FivePictures : Journey
{
    public override void Play(Table table)
    {
        var robin = table.JoinAsNewcomer().AcceptTermsAndLanguage(withPuzzle: true);
        robin.AwaitPuzzle("CAT");
        robin.Expect("within twenty seconds of the start", Base.Clock.Current.GameTime < 20);
        var puzzle = GTWModel.getInstance();
        robin.Expect("the round is named", robin.Reads("Round 1 of 5"));
        foreach (var letter in "ACT")
        {
            robin.Tap(robin.PuzzleTile(letter));
        }

        robin.Wait(1);
        robin.Expect("a wrong word just lies there", puzzle.GetCurrentBuildWord() == "ACT" && robin.Sees("Buttons/Hint") == null);
        // ACT has the C in the middle. Moved 120 to the left it passes the A, which makes CAT and
        // solves the round without another tap.
        var c = Find.All<GTWTileSprite>().First(sprite => sprite.Tile.letter == "C").Box.CanvasMiddle;
        robin.Drag(c, c - new Vector2(120, 0));

        robin.AwaitPuzzle("DUCK");
        // K is wrong as a first letter, so the hint has something to clear before it can show the
        // D.
        robin.Tap(robin.PuzzleTile('K'));
        robin.Wait(0.5f);
        robin.Tap("Buttons/Hint");
        robin.Wait(1);
        robin.Expect("the hint clears the way and shows the first letter", puzzle.GetCurrentBuildWord() == "" && robin.Sees("Places/Hint")?.Get<Text>()?.Content == "D");
        robin.Tap("ShuffleClear");
        foreach (var word in new[] { "DUCK", "WHALE", "ROCKET" })
        {
            robin.Spell(word);
        }

        robin.AwaitPuzzle("OCTOPUS");
        robin.Type("octopus");
        robin.Tap("PuzzleFinished");
        robin.Until("the guide asks for the first word", () => robin.Sees("GuideChat") != null && robin.Stage.Scenes.Active == SceneNames.Match);
        robin.Expect("each counted once", Reports.Current.Named("GuessTheWordPuzzleComplete").Count == 5);
        robin.Expect("and it won't come again", UserStateUtil.Data.GtwProgressUserState.IsCompleted);
    }
}
