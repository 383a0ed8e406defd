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
        robin.Expect("the line shows both letters", line.hintRevealCount == 2 && line.hintWord!.StartsWith(Hand.Word));
        robin.Picture("two-hints");
        robin.Tap("ShuffleClear");
        hand.AwaitTurn();

        hand.Spell(ShortWord());
        robin.Expect("a word that is too short for every line fits none", hand.Lines(ScoreLineData.LineState.preview).Count == 0);
        robin.Tap("ShuffleClear");
        hand.AwaitTurn();

        new WordRobot(robin).PlayMatch();
        robin.Wait(6);
        robin.Picture("solved");
        robin.Expect("the streak has begun", UserStateUtil.Data.DailyChallengeStreak == 1);
        robin.Tap("OutroHome");
        robin.Tap("DailyChallenge");
        robin.Until("the game says that today's is done", () => PopupManager.IsPopupOpen);
        robin.Wait(0.5f);
        robin.Picture("done-today");
    }

    private static string ShortWord()
    {
        var shortest = MatchModel.getInstance().scoreLines1.Min(line => line.maxLetterCount);
        return Hand.Words.First(word => word.Length < shortest);
    }
}
