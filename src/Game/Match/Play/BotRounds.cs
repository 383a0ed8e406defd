/*
 * Adds bot rounds to the report until there are as many as player 1 has lines, then saves once. A
 * report that already holds some is only filled up, and a full one is left alone.
 */
namespace MatchMain;

/// <summary>The bot plays all its rounds when the match begins; they are shown one by one.</summary>
internal static class BotRounds
{
    public static void Play(MatchModel model, MatchReport report, MatchRecord record)
    {
        if (report.Opponent != OpponentType.Bot || report.RoundData2.Count >= model.scoreLines1.Count)
        {
            return;
        }

        var bot = new BotPlayer(report, report.RoundData2, model.scoreLines2);
        while (report.RoundData2.Count < model.scoreLines1.Count)
        {
            var multiplier = model.GetRoundMultiplier(report.RoundData2.Count + 1);
            bot.PlayBotMove(model.botPot, multiplier, out var choice, out var line);
            if (choice == null || line == null)
            {
                // A round without a move is recorded too, with no word and line -1: the loop ends
                // only because each pass adds a round.
                record.AddRoundToMatchReport(2, null, -1, 0, 0);
                continue;
            }

            var points = TileUtil.GetPointsValueWithBonuses(choice.Word, line.bonuses, multiplier);
            record.AddRoundToMatchReport(2, choice.Word, model.scoreLines2.IndexOf(line), choice.TotalLettersUsed, points);
        }

        record.Save();
    }
}
