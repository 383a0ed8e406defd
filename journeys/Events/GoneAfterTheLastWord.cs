/*
 * Plays a whole cup match three times and kills the game 0.1, 1.5 and 3.5 seconds after the last
 * round, to catch different moments of the ending. Points and remaining time are read before the
 * kill; the restarted game, an hour after the cup's end, must show the same points and one more
 * match played.
 */
using Global;
using static Journeys.Rankings;

namespace Journeys;

/// <summary>The game is killed soon after the last word of a cup's match, and the cup is over when the player comes back.</summary>
public sealed class GoneAfterTheLastWord : Journey
{
    private static QvPrivateUserStateData Data => UserStateUtil.Data;

    public override void Play(Table table)
    {
        table.RunOnlyEvent("highscore");
        var robin = table.Join(prepared: new Prepared { Level = 7, Tickets = 9 });
        foreach (var seconds in new[] { 0.1f, 1.5f, 3.5f })
        {
            robin.UntilEventsAreKnown();
            var cup = Cups.GetActiveHappening()!;
            // Read anew in each pass, since the matches of earlier passes are already in the
            // count.
            var played = Data.TotalGamesPlayed;
            robin.OpenCup();
            robin.Tap("PlayEvent");
            robin.UntilScene(SceneNames.Match);
            var robot = new WordRobot(robin);
            // The report has one board row for each round, so this plays to the last word and no
            // further.
            for (var rounds = Hand.Report.BoardRows!.Count; rounds > 0; rounds--)
            {
                robot.PlayRound();
            }

            robin.Wait(seconds);
            var (points, untilEnd) = (Hand.Report.TotalScore1, HappeningsTimeUtil.TimeUntilEnds(cup));
            var left = table.Kill(robin);
            table.Skip(untilEnd + TimeSpan.FromHours(1));
            robin = table.Join(dataFolder: left).AtHome();
            robin.UntilEventsAreKnown();
            robin.Wait(2);
            robin.Expect($"the match left after {seconds} s counts once", Data.TotalGamesPlayed == played + 1);
            robin.Expect("the cup has its points", HappeningRoomMethods.GetMyScore(Cups.GetHappeningRoom(cup)) == points);
            robin.EscapeUntil("home is free", () => !PopupManager.IsPopupOpen && !SlidesScript.IsSlideOpen);
        }

        robin.Expect("nothing is left to be given", Data.UnclaimedMatchRewards is []);
    }
}
