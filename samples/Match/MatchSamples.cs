/*
 * Opens a match against the bot after a chosen number of rounds by having a bot play the earlier
 * ones for both sides. Begin writes the report, lets Play fill the round lists, stores the report
 * in GameModel and only then loads the match scene, which gets no arguments. ShowIntroduction and
 * ShowDailyChallenge start through MatchController instead.
 */
using MatchMain;

namespace Game.Match;

/// <summary>Real matches against the bot at chosen moments.</summary>
internal static class MatchSamples
{
    [Sample("MatchFirstRound", Ready = 5)]
    public static void ShowFirstRound() => Begin(0);

    [Sample("MatchThirdRound", Ready = 6)]
    public static void ShowThirdRound() => Begin(2);

    [Sample("MatchLastRound", Ready = 6)]
    public static void ShowLastRound() => Begin(4);

    [Sample("MatchEnd", Ready = 8)]
    public static void ShowEnd() => Begin(5);

    [Sample("MatchIntroduction")]
    public static void ShowIntroduction() => MatchController.getInstance().StartBotMatch();

    [Sample("MatchDailyChallenge")]
    public static void ShowDailyChallenge() =>
        MatchController.getInstance().StartDailyChallenge(StartLocation.HomeScreen);

    private static void Begin(int roundsPlayed)
    {
        var rules = EventController.getInstance().StandardBotEventConfiguration;
        var report = new MatchReport(
            DictionaryCode.en, MatchType.standAloneOffline, 7, 0, OpponentType.Bot, rules, InterstitialGameType.Classic);
        report.AddBoardRowsToReport(rules, useMultipleLetterSequences: false);
        report.AIDifficulty = 70;
        Play(report, report.RoundData1, roundsPlayed);
        // The opponent's five rounds are all played ahead, however many the player has behind
        // them.
        Play(report, report.RoundData2, 5);
        report.AIDifficulty = 40;

        GameModel.getInstance().InPlay = new(report, rules);
        Stage.Current.Scenes.Load(SceneNames.Match);
    }

    /// <summary>
    /// Adds rounds until the list holds the wanted number; zero adds nothing. Both sides are played
    /// with the bot's pot and lines, but on a new board each time, so their words don't take each
    /// other's rows.
    /// </summary>
    private static void Play(MatchReport report, List<RoundData> played, int rounds)
    {
        var board = new MatchModel();
        board.CreateScoreLines(report, collectiblesActive: false);
        board.GeneratePots(report.GetLetterSequence(1), report.GetBotLetterSequence(1), 0, 0, "");
        var player = new BotPlayer(report, played, board.scoreLines2);
        while (played.Count < rounds)
        {
            player.PlayBotMove(board.botPot, played.Count + 1, out var choice, out var line);
            // A round is added even when the bot finds no move, with a null word, row -1 and score
            // 0; otherwise the count would not grow and the loop would go on.
            played.Add(new RoundData
            {
                Word = choice?.Word,
                Row = line == null ? -1 : board.scoreLines2.IndexOf(line),
                Score = choice?.Value ?? 0,
                DrawnTileCount = choice?.TotalLettersUsed ?? 0,
            });
        }
    }
}
