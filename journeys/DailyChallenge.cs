/*
 * Plays the daily challenge from its button to the result and then presses the button again.
 * Hints, a word that is too short and a quickly typed one are tried first, and the robot fills the
 * lines that are left. The rack is cleared between these steps, because letters left on it would
 * become part of the next word.
 */
using Global;
using MatchMain;

namespace Journeys;

/// <summary>The day's seven letters: two hints, five words of the right length, and nothing more to do until tomorrow.</summary>
public sealed class DailyChallenge : Journey
{
    public override void Play(Table table)
    {
        var robin = table.Join(prepared: new Prepared { Level = 3 });
        var hand = new Hand(robin);
        robin.Tap("DailyChallenge");
        hand.AwaitTurn();

        foreach (var hint in new[] { "VideoHint", "GemHint" })
        {
            // Each hint must add exactly one letter to those already lying there, so the count is
            // taken anew before each.
            var revealed = Hand.Word.Length;
            robin.Tap(hint);
            if (hint == "VideoHint")
            {
                robin.WatchAdvert();
            }

            robin.Until("one more letter lies on the rack", () => Hand.Word.Length == revealed + 1);
            hand.AwaitTurn();
        }

        var line = MatchModel.getInstance().GetFirstUnusedScoreLine()!;
        // The rack now holds the two revealed letters, and the line's hint word has to begin with
        // them.
        robin.Expect("the line shows both letters", line.hintRevealCount == 2 && line.hintWord!.StartsWith(Hand.Word));
        robin.Picture("two-hints");
        robin.Tap("ShuffleClear");
        hand.AwaitTurn();

        hand.Spell(ShortWord());
        robin.Expect("a word that is too short for every line fits none", hand.Lines(ScoreLineData.LineState.preview).Count == 0);
        robin.Tap("ShuffleClear");
        hand.AwaitTurn();

        var (word, next) = TwoWords();
        hand.Spell(word);
        hand.Lay();
        robin.Wait(1);
        // Typed without waiting for the turn, one second after the first word was laid. An
        // AwaitTurn before it would take away the very case that is tried here.
        robin.Type(next.ToLowerInvariant());
        hand.AwaitTurn();
        robin.Expect($"who knows the next word needn't wait for the letters of '{word}'", Hand.Word == next);
        robin.Tap("ShuffleClear");

        new WordRobot(robin).PlayMatch();
        robin.Wait(6);
        robin.Picture("solved");
        robin.Expect("the streak has begun", UserStateUtil.Data.DailyChallengeStreak == 1);
        robin.Tap("OutroHome");
        // The same button that began the challenge must now bring up a popup.
        robin.Tap("DailyChallenge");
        robin.Until("the game says that today's is done", () => PopupManager.IsPopupOpen);
        robin.Wait(0.5f);
        robin.Picture("done-today");
    }

    /// <summary>One that fills a line, and one that shares letters with it.</summary>
    private static (string Word, string Next) TwoWords()
    {
        // With lines for 3, 4 and 5 letters, any word of one of these lengths will do. The next
        // must share a letter with it, so that it needs one which has just been laid.
        var word = Hand.Words.First(word => MatchModel.getInstance().scoreLines1.Exists(line => line.maxLetterCount == word.Length));
        return (word, Hand.Words.First(next => next != word && next.Intersect(word).Any()));
    }

    /// <summary>
    /// If the shortest line takes 4 letters, this finds a word of 3 or fewer. It throws if the day
    /// has none.
    /// </summary>
    private static string ShortWord()
    {
        var shortest = MatchModel.getInstance().scoreLines1.Min(line => line.maxLetterCount);
        return Hand.Words.First(word => word.Length < shortest);
    }
}
