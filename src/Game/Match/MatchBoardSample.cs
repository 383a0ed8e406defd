/*
 * Opens the match screen in prepared states, one for each Sample attribute. Each Show method makes
 * a MatchReport, adapts it where needed and passes it to Open, which readies the dictionary, fills
 * the shared model and loads the scene. Where letters are to be tapped, a Hand is added afterwards
 * and plays them through the controller. Report returns a new object at each call, so a sample can
 * change its own without touching another's.
 */
using Engine;
using Game.Look;
using Global;
using MatchMain;
using Controller = MatchMain.Controller;
using Model = MatchMain.Model;

namespace Game.Match;

/// <summary>A match in its third round, with "PLAY" on the rack.</summary>
internal static class MatchBoardSample
{
    [Sample("MatchBoard")]
    public static void Show(QuintleGame game)
    {
        Open(game, Report());
        game.Stage.Root.Add(new SceneObject("Hand") { new Hand { Word = "PLAY" } });
    }

    [Sample("MatchBoardWaiting")]
    public static void ShowWaiting(QuintleGame game)
    {
        var report = Report();
        // Without the second word the opponent has played one round and the player two, so the
        // opponent's move is due.
        report.RoundData2.RemoveAt(1);
        report.Opponent = OpponentType.Human;
        report.MatchType = Global.MatchType.standAloneOnline;
        Open(game, report);
    }

    [Sample("MatchBoardRoundStarts")]
    public static void ShowRoundStart(QuintleGame game)
    {
        var report = Report();
        // With no tiles drawn and an empty rack, the match opens at the start of the round instead
        // of within it.
        report.TilesDrawnThisRound = 0;
        report.CurrentLetters = "";
        Open(game, report);
    }

    [Sample("MatchBoardDaily")]
    public static void ShowDailyChallenge(QuintleGame game)
    {
        var rules = EventController.getInstance().DailyChallengeEventConfiguration;
        // The -1 and 0 are masterSeed and timeLimit, as named in Report. Range(3, 5) gives rows of
        // 3, 4, 5, 6 and 7 tiles, and each word must fit its row: "ANT" row 0, "NEAT" row 1,
        // "PLANET" row 3.
        var report = new MatchReport(
            DictionaryCode.en, Global.MatchType.standAloneOffline, -1, 0, OpponentType.None, rules, InterstitialGameType.None)
        {
            BoardRows = [.. Enumerable.Range(3, 5).Select(length => new BoardRow { TileTypes = [.. new TileType[length]] })],
            LetterSequences = [Letters("PLANTES")],
            BotLetterSequences = [Letters("PLANTES")],
            CurrentLetters = "PLANTES",
            TilesDrawnThisRound = 7,
            RoundData1 = [new RoundData { Word = "ANT", Row = 0 }, new RoundData { Word = "PLANET", Row = 3 }],
            CurrentHint = new HintData { Word = "NEAT", Row = 1, RevealCount = 2 },
        };
        Open(game, report, rules);
        game.Stage.Root.Add(new SceneObject("Hand") { new Hand { Word = "PLANT" } });
    }

    private static void Open(QuintleGame game, MatchReport report, EventConfigurationBase? rules = null)
    {
        var words = DictionaryManager.getInstance();
        words.InitializeDictionary(DictionaryCode.en);
        // Blocks until the words are loaded. Update is called by hand because no frame runs during
        // this loop.
        while (!words.DictionaryReady)
        {
            Thread.Sleep(5);
            words.Update();
        }

        var shared = Global.Model.getInstance();
        // Rules and report must be in place before Load, which takes only the scene's name.
        // Without rules, those of the standard bot match apply.
        shared.CurrentEventConfig = rules ?? EventController.getInstance().StandardBotEventConfiguration;
        shared.currentMatchReport = report;
        game.Stage.Scenes.Load("MatchMain");
    }

    private static MatchReport Report()
    {
        const TileType No = TileType.NB, Dl = TileType.DL, Tl = TileType.TL, Dw = TileType.DW, Tw = TileType.TW;
        // Row n has n + 3 tiles, so "PEACH" with 5 letters belongs in row 2 and "ISLAND" with 6 in
        // row 3. Two words on each side make the next round the third.
        TileType[][] rows = [[No, Tl, No], [No, No, No, Dl], [No, No, Dl, No, No], [No, Tl, No, No, No, Dw], [No, No, No, No, Dl, No, Tw]];
        return new MatchReport(
            DictionaryCode.en,
            Global.MatchType.standAloneOffline,
            masterSeed: 1,
            timeLimit: 0,
            OpponentType.Bot,
            EventController.getInstance().StandardBotEventConfiguration,
            InterstitialGameType.None)
        {
            BoardRows = [.. rows.Select(row => new BoardRow { TileTypes = [.. row] })],
            LetterSequences = [Letters("TONESINGARTEL")],
            BotLetterSequences = [Letters("PLANTSEARING")],
            CurrentLetters = "EPLSARY",
            TilesDrawnThisRound = 7,
            RoundData1 = [new RoundData { Word = "SUN", Row = 0 }, new RoundData { Word = "PEACH", Row = 2 }],
            RoundData2 = [new RoundData { Word = "SEA", Row = 0 }, new RoundData { Word = "ISLAND", Row = 3 }],
        };
    }

    private static List<string> Letters(string letters) => [.. letters.Select(letter => letter.ToString())];

    /// <summary>Taps letters as soon as that is possible.</summary>
    private sealed class Hand : SceneComponent
    {
        private int tapped;

        public required string Word { get; init; }

        protected override void Frame()
        {
            var model = Model.getInstance();
            // At most one letter is tapped in a frame, and none while the model is locked or the
            // match is not active.
            if (tapped < Word.Length && model is { lockState: Model.LockState.unlocked, matchState: Model.MatchState.active })
            {
                var letter = Word[tapped++].ToString();
                // First throws if no tile has the letter, so Word must be made of letters on the
                // rack, as "PLAY" is from "EPLSARY".
                Controller.getInstance().TrayTileClick(model.GetTrayTiles().First(tile => tile.letter == letter));
            }
        }
    }
}
