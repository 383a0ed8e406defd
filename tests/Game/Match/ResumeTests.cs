/*
 * Plays a whole match against a bot and kills the program after every move, to prove that nothing
 * is lost or counted twice. Each visit makes one move, lets a varying number of steps pass, takes
 * a snapshot of the report, resumes and compares. After the last round the same is done with the
 * result, which must come back after a kill until it was seen.
 */
using static Game.Tests.Match.MatchTable;

namespace Game.Tests.Match;

public sealed class ResumeTests : IDisposable
{
    private readonly MatchTable table = new();

    public void Dispose() => table.Dispose();

    /// <summary>What must be the same after the program was killed.</summary>
    private static (string Letters, string Words, int Swaps, int Bought) Standing =>
        (string.Concat(Report.CurrentLetters.Order()),
            string.Join(' ', Report.RoundData1.Concat(Report.RoundData2).Select(round => $"{round.Word}/{round.Row}/{round.Score}")),
            Report.SwapsUsedThisRound,
            Report.SwapsBoughtThisRound);

    [Fact]
    public void A_match_killed_at_any_moment_goes_on_where_it_was()
    {
        Gems.Add(1000);
        table.StartBotMatch();
        // Seven cuts against four kinds of move give 28 different pairs before one repeats. Visit
        // 5, for example, builds a word, clicks swap and is cut after 330 steps.
        int[] cutAfter = [0, 5, 13, 60, 170, 330, 500];
        for (var visit = 0; !IsOver; visit++)
        {
            switch (visit % 4)
            {
                case 0:
                    Screen.Shuffle();
                    break;
                case 1:
                    table.Build(string.Concat(Board.GetTrayTiles().Take(3).Select(tile => tile.letter)));
                    Screen.SwapClick();
                    break;
                case 2:
                    Screen.BonusSwapClick(10);
                    break;
                case 3:
                    table.Play();
                    break;
            }

            table.Game.Steps(cutAfter[visit % cutAfter.Length]);
            if (IsOver)
            {
                break;
            }

            var before = Standing;
            table.KillAndResume();
            table.Until(() => IsMyTurn || IsOver);
            // With letters in the report, the whole standing must match. Without them only the
            // words are compared, since letters and swap counts may change as the match goes on.
            if (before.Letters != "")
            {
                Assert.Equal(before, Standing);
                Assert.Equal(before.Letters, Letters);
            }
            else
            {
                Assert.Equal(before.Words, Standing.Words);
            }
        }

        Assert.Equal(5, Report.RoundData1.Count);
        Assert.Empty(table.Errors);

        // Its result comes back until it was seen.
        table.KillAndResume();
        table.Until(() => MatchOverlayController.Instance!.IsOutroActive);
        Assert.NotEmpty(MatchOverlayController.Instance!.Outro!.Find<OutroScreenRewardStrip>()!.Icons);
        table.Wait(3);
        table.KillAndRestart();
        Assert.Empty(Matches.RunningMatches);
        // Despite all the kills the match counts as played once.
        Assert.Equal(1, UserStateUtil.Data.TotalInstantGamesPlayed);
    }
}
