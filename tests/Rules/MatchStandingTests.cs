/*
 * Checks which step a match takes next, given the open round and how many words each side has
 * played, knows and has shown.
 */
using MatchMain;

namespace Rules.Tests;

public class MatchStandingTests
{
    /// <summary>Of a match of five rounds: the open one, the player's words, the opponent's known and shown.</summary>
    [Theory]
    [InlineData(1, 0, 0, 0, "", MatchStep.MyWord)]
    [InlineData(1, 1, 0, 0, "", MatchStep.NextRound)]
    [InlineData(5, 5, 0, 0, "", MatchStep.Over)]
    [InlineData(2, 2, 5, 1, "", MatchStep.TheirWord)]
    [InlineData(5, 5, 5, 5, "", MatchStep.Over)]
    [InlineData(2, 2, 1, 1, "live", MatchStep.Await)]
    [InlineData(2, 1, 1, 1, "live", MatchStep.MyWord)]
    [InlineData(2, 2, 2, 1, "live", MatchStep.TheirWord)]
    [InlineData(2, 1, 5, 1, "they begin", MatchStep.TheirWord)]
    [InlineData(2, 1, 5, 2, "they begin", MatchStep.MyWord)]
    [InlineData(2, 2, 5, 2, "they begin", MatchStep.NextRound)]
    [InlineData(5, 5, 5, 5, "they begin", MatchStep.Over)]
    public void What_comes_next(int round, int mine, int known, int shown, string opponent, MatchStep next)
    {
        // Any other opponent text leaves both flags false. With round 2 played and one word shown,
        // a known second word is shown next. If it is unknown, a live opponent is awaited, while a
        // match without either flag goes on. When they begin, their word comes before the
        // player's.
        var standing = new MatchStanding
        {
            Round = round,
            Rounds = 5,
            Mine = mine,
            Known = known,
            Shown = shown,
            TheyBegin = opponent == "they begin",
            MayAnswerLater = opponent == "live",
        };
        Assert.Equal(next, standing.Next);
    }
}
