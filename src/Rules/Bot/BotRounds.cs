using Global;

namespace MatchMain;

/// <summary>The bot plays all its rounds when the match begins; they are shown one by one.</summary>
public static class BotRounds
{
    private const int MatchesToChooseFrom = 12;

    /// <summary>
    /// All rounds of the bot, with those that the report knows already. One good word in the last round or a full card
    /// makes a match of its own, so a bot with an aim thinks of several and plays the one that comes closest.
    /// </summary>
    public static List<RoundData> Play(MatchReport report)
    {
        var match = Open(report);
        return report.BotAim is { } aim
            ? Enumerable.Range(0, MatchesToChooseFrom)
                .Select(luck => Play(report, match, luck))
                .MinBy(rounds => Math.Abs(PointsOf(rounds, match) - aim))!
            : Play(report, match, luck: 0);
    }

    /// <summary>What the rounds bring, with the points for a full card.</summary>
    public static int PointsOf(IReadOnlyList<RoundData> rounds, Model match)
    {
        var isFull = rounds.Sum(round => round.Word?.Length ?? 0) >= match.scoreLines2.Sum(line => line.maxLetterCount);
        return rounds.Sum(round => round.Score) + (isFull ? match.roldeeBonus : 0);
    }

    private static Model Open(MatchReport report)
    {
        var match = new Model();
        match.CreateScoreLines(report, collectiblesActive: false);
        match.Setup(report.RoundMultipliers ?? [], report.RoldoBonus, 0, 0, 0);
        var drawn = report.BotLetterSequences is { Count: > 1 } ? 0 : report.RoundData2.Sum(round => Math.Max(0, round.DrawnTileCount));
        match.GeneratePots([], report.GetBotLetterSequence(report.RoundData2.Count + 1), 0, drawn, "");
        return match;
    }

    private static List<RoundData> Play(MatchReport report, Model match, int luck)
    {
        List<RoundData> rounds = [.. report.RoundData2];
        var letters = match.botPot.Copy();
        var bot = new BotPlayer(report, rounds, match.scoreLines2, luck);
        while (rounds.Count < match.scoreLines2.Count)
        {
            var multiplier = match.GetRoundMultiplier(rounds.Count + 1);
            bot.PlayBotMove(letters, multiplier, out var choice, out var line);
            rounds.Add(choice == null || line == null ? new RoundData { DrawnTileCount = 0 } : new RoundData
            {
                Word = choice.Word,
                Row = match.scoreLines2.IndexOf(line),
                DrawnTileCount = choice.TotalLettersUsed,
                Score = TileUtil.GetPointsValueWithBonuses(choice.Word, line.bonuses, multiplier),
            });
        }

        return rounds;
    }
}
