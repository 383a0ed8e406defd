/*
 * Checks how time is kept in a match: the limit of a round, the limit of a whole game and the
 * total that goes into the report. The tests let the table wait and leave or pause in between,
 * then compare ranges, because announcements and deals take part of the time.
 */
using Global;
using static Game.Tests.Match.MatchTable;

namespace Game.Tests.Match;

/// <summary>Matches with a time limit, and the time that is spent on them.</summary>
public sealed class ClockTests : IDisposable
{
    private readonly MatchTable table = new();

    public void Dispose() => table.Dispose();

    [Fact]
    public void Each_round_has_its_full_time_whatever_came_between()
    {
        table.StartBotMatch(rules => (rules.TimeLimitType, rules.TimeInSeconds) = (TimeLimitTypes.Round, 30));
        table.Wait(20);
        Assert.InRange(Board.timeLeft, 8, 11);
        table.Until(() => Report.RoundData1.Count == 1, seconds: 12);
        // Nobody played, so the round was skipped when its time ran out and has no word.
        Assert.Null(Report.RoundData1[0].Word);

        Screen.HomeButtonClick();
        table.Wait(1);
        Matches.Resume(Report);
        table.UntilMyTurn();
        // The second round starts near 30 although the first one used up its time and the match
        // was left in between.
        Assert.InRange(Board.timeLeft, 28, 30);

        table.Wait(10);
        Screen.HomeButtonClick();
        table.Wait(1);
        Matches.Resume(Report);
        table.UntilMyTurn();
        Assert.Equal(2, Board.currentRound);
        // Leaving in the middle of a round gives no new time: 30 less the 10 seconds waited leaves
        // about 20.
        Assert.InRange(Board.timeLeft, 18, 20);
    }

    [Fact]
    public void A_match_whose_time_is_up_is_lost_whatever_the_points()
    {
        table.StartBotMatch(rules => (rules.TimeLimitType, rules.TimeInSeconds) = (TimeLimitTypes.Game, 30));
        table.Play();
        table.Until(() => IsOver, seconds: 60);
        // The player has a word on the card and may even lead, yet no winner is named but -1.
        Assert.Equal((CompletionType.serverTimeOut, -1), (Report.CompletionType, Report.WinnerId));
    }

    [Fact]
    public void Every_second_counts_once()
    {
        table.StartBotMatch();
        // The waits make 25 seconds, the lower bound. Counting one of the long stretches twice
        // because of the pause would add 10 and break the upper one.
        table.Wait(10);
        table.Game.Stage.Pause(true);
        table.Game.Stage.Pause(false);
        table.Wait(10);
        Screen.GameOver();
        table.Wait(5);
        Screen.HomeButtonClick();

        // The announcement of the round and the deal take their time too.
        Assert.InRange(Report.CumulativeMatchTime, 25, 32);
    }
}
