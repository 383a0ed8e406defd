using Engine;
using Game.Look;
using Game.Match.Card;
using Game.Match.Tiles;
using Global;
using MatchMain;
using Controller = MatchMain.Controller;
using Model = MatchMain.Model;

namespace Game.Match;

/// <summary>The board in the third round, with "PLAY" on the rack.</summary>
internal static class MatchBoardSample
{
    [Sample("MatchBoard")]
    public static SceneObject Show()
    {
        Fill(Model.getInstance());
        return Board(new Begin { Deals = true });
    }

    [Sample("MatchBoardWaiting")]
    public static SceneObject ShowWaiting()
    {
        Fill(Model.getInstance());
        Model.getInstance().tiles.Clear();
        Model.getInstance().amWaitingForOpponent = true;
        return Board(new Begin());
    }

    private static SceneObject Board(Begin begin) => new("Board")
    {
        ScoreCardLook.Make(),
        MatLook.Make(),
        TilesLook.Make(),
        new SceneObject("Match") { new Controller(), begin },
    };

    private static void Fill(Model model)
    {
        const TileType None = TileType.NB, Dl = TileType.DL, Tl = TileType.TL, Dw = TileType.DW, Tw = TileType.TW;
        TileType[][] rows =
        [
            [None, Tl, None], [None, None, None, Dl], [None, None, Dl, None, None], [None, Tl, None, None, None, Dw],
            [None, None, None, None, Dl, None, Tw],
        ];
        var report = new MatchReport { BoardRows = [.. rows.Select(row => new BoardRow { TileTypes = [.. row] })], Opponent = OpponentType.Bot };
        Global.Model.getInstance().currentMatchReport = report;
        DictionaryManager.getInstance().InitializeDictionary(DictionaryCode.en);
        model.CreateScoreLines(report, collectiblesActive: false);
        model.Setup([1, 2, 3, 4, 5], 100, 0, 0, 0);
        model.currentRound = 3;
        model.matchState = Model.MatchState.active;
        model.roundStage = Model.RoundStage.swapping;
        model.lockState = Model.LockState.unlocked;
        model.SetMyGo();
        model.tiles = [.. "EPLSARY".Select((letter, i) => new TileData(i, letter.ToString(), Points(letter.ToString(), 3), "TileBack_Classic"))];
        foreach (var (line, score) in model.scoreLines1.Zip([0, 39, 0, 33, 27]).Where(pair => pair.Second > 0))
        {
            line.SetNewWord("PLAY", score, 3);
            line.lineState = ScoreLineData.LineState.preview;
        }
    }

    private static int Points(string letter, int multiplier) =>
        DictionaryManager.getInstance().GetLetterValue(letter, multiplier);

    private sealed class Begin : SceneComponent
    {
        public bool Deals { get; init; }

        protected override void Start()
        {
            var (tiles, card) = (TileCanvasScript.getInstance(), ScoreCardCanvasScript.getInstance());
            tiles.ConfigureTrayTiles();
            tiles.ConfigureRackTiles();
            card.BeginNewMatch();
            card.UpdateRoundNumText();
            card.UpdateCollectibleLines(null);
            Lay(tiles, card, 0, "SUN", 5, 1);
            Lay(tiles, card, 2, "PEACH", 26, 2);
            if (Deals)
            {
                tiles.AnimateTilesOn(Model.getInstance().tiles);
                After(0.8f, () => Build(tiles, "PLAY"));
            }
        }

        private static void Build(TileCanvasScript canvas, string word)
        {
            foreach (var letter in word)
            {
                var tile = Model.getInstance().tiles.Find(tile => tile.letter[0] == letter)!;
                canvas.AnimateToRack(tile);
                Model.getInstance().ChangeTileLoc(tile, TileData.Location.rack);
            }
        }

        private static void Lay(TileCanvasScript tiles, ScoreCardCanvasScript card, int row, string word, int score, int round)
        {
            var line = Model.getInstance().scoreLines1[row];
            line.SetNewWord(word, score, round);
            line.lineState = ScoreLineData.LineState.used;
            var letters = word.Select((letter, i) =>
                new TileData(i, letter.ToString(), Points(letter.ToString(), round), "TileBack_Classic") { rackPos = i, location = TileData.Location.scoreCard });
            card.PlaceTilesOnScoreCard(1, tiles.QuickCreateTileSprites([.. letters], 1), line);
        }
    }
}
