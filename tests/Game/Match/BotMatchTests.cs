/*
 * Plays one bot match through its five rounds and then compares the board with the report.
 */
using Global;
using static Game.Tests.Match.MatchTable;

namespace Game.Tests.Match;

public sealed class BotMatchTests : IDisposable
{
    private readonly MatchTable table = new();

    public void Dispose() => table.Dispose();

    [Fact]
    public void A_match_goes_from_the_first_letter_to_its_end()
    {
        table.StartBotMatch();
        for (var round = 1; round <= 5; round++)
        {
            table.UntilMyTurn();
            Assert.Equal(round, Board.currentRound);
            Assert.Equal(7, Board.GetTrayTiles().Count);
            table.Play();
        }

        table.Until(() => IsOver);

        Assert.Equal(5, Report.RoundData1.Count);
        Assert.Equal(5, Report.RoundData2.Count);
        // With HasRoldo2 the total holds 100 points that stand on no score line.
        Assert.Equal(Board.scoreLines2.Sum(line => line.score) + (Report.HasRoldo2 ? 100 : 0), Report.TotalScore2);
        Assert.NotEqual(CompletionType.incomplete, Report.CompletionType);
        // With equal totals the left side is false, so a draw must not name this player as the
        // winner.
        Assert.Equal(Report.TotalScore1 > Report.TotalScore2, Report.WinnerId == Matches.MyUserId);
        Assert.Empty(table.Errors);
    }
}
