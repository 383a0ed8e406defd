/*
 * Checks how a bot's strength is read from a table and how swaps widen the letters it can use.
 */
using Global;
using MatchMain;

namespace Rules.Tests.Bot;

public class BotRulesTests
{
    [Theory]
    [InlineData(150, 40)]
    [InlineData(200.7f, 60)]
    [InlineData(250, 75)]
    [InlineData(90, 100)]
    [InlineData(350, 100)]
    public void Strength_follows_the_table(float targetScore, int expected)
    {
        // The rows are out of order on purpose. Between rows the strength runs in a straight line:
        // 150 lies halfway from 100 to 200, hence 40. Outside the table, or without one, it is
        // 100.
        var settings = new DifficultySettings { BotDifficulty = [Row(300, 90), Row(100, 20), Row(200, 60)] };
        Assert.Equal(expected, BotUtil.GetBotDifficulty(targetScore, settings));
        Assert.Equal(100, BotUtil.GetBotDifficulty(targetScore, new DifficultySettings()));

        static BotDifficultySetting Row(int score, int strength) =>
            new() { PlayerScore = score, BotDifficulty = strength };
    }

    /// <summary>
    /// The hand is the first 7 letters. In the third case C and A stay and the other five are
    /// swapped, which brings the T and makes 7 + 5 = 12 letters used; -1 means impossible.
    /// </summary>
    [Theory]
    [InlineData("XXCXAXTEEEEEEE", "CAT", 0, 7)]
    [InlineData("XXCXAXEEETEEEE", "CAT", 0, -1)]
    [InlineData("XXCXAXEEETEEEE", "CAT", 1, 12)]
    [InlineData("XXCXAXEEETEEEE", "ACCA", 1, -1)]
    public void Swaps_keep_the_letters_that_fit(string letters, string word, int swaps, int lettersUsed) =>
        Assert.Equal(lettersUsed, BotPlayer.IsItPossible(letters, word, swaps));
}
