/*
 * Kim opens the cup just to learn the letters, and Robin must then be dealt the same. Robin plays
 * the first round, lets the second run out and finishes the rest, so four rounds with a score
 * remain. Begin leads either player to the first round and returns its letters.
 */
using Global;
using MatchMain;
using static Journeys.Rankings;

namespace Journeys;

/// <summary>A cup with a clock for each round: one round runs out, the others count. Everybody gets the day's letters.</summary>
public sealed class AgainstTheClock : Journey
{
    public override void Play(Table table)
    {
        table.RunOnlyEvent("highscore", "HourglassCup");
        var kim = table.Join("Kim", new Prepared { Level = 7 });
        var letters = Begin(kim);
        // Kim leaves before Robin joins, because Hand tells the letters without being asked for a
        // player.
        table.Leave(kim);

        var robin = table.Join("Robin", new Prepared { Level = 7 });
        robin.Expect("Robin gets Kim's letters", Begin(robin) == letters);
        // The range allows for the seconds that go by before the clock is read.
        robin.Expect("a minute is on the clock", MatchModel.getInstance().timeLeft is > 55 and <= 60);
        robin.Picture("clock");
        new WordRobot(robin).PlayRound();
        robin.Until("the second round is open", () => Hand.IsMyTurn);
        // Robin lays nothing here and lets the round run down, hence the long wait.
        robin.Until("the clock hurries", () => MatchModel.getInstance().timeLeft < 9, 60);
        robin.Picture("hurry");
        robin.Until("the time is up", () => robin.Reads("Time’s up!"), 20);
        robin.Picture("out-of-time");
        robin.PlayToTheEnd();
        robin.Expect("the other rounds count", Hand.Report.RoundData1.Count(round => round.Score > 0) == 4);
        robin.Until("the cup's page is back", () => robin.Reads("Hourglass Cup") && robin.Reads($"{Hand.Report.TotalScore1}"));
    }

    private static string Begin(Player player)
    {
        player.OpenCup();
        player.Tap("PlayEvent");
        player.UntilScene(SceneNames.Match);
        player.Until("the first round is open", () => Hand.IsMyTurn);
        return Hand.Letters;
    }
}
