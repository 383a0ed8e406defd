using Base;
using Global;

namespace MatchMain;

/// <summary>
/// The state of the match on the screen. It decides nothing: the controller fills it from the report, moves it on,
/// and everybody else asks it. Player 1 is the local player, any other number the opponent.
/// </summary>
public sealed partial class Model
{
    public const string ClassicTileBack = "TileBack_Classic";

    private int scoreThreshold;

    public enum RoundStage
    {
        dealing = 0,
        swapping = 1,
        submitting = 2,
    }

    public enum MatchState
    {
        /// <summary>Before the first tiles are dealt.</summary>
        prelim = 0,
        active = 1,
        complete = 2,
    }

    public enum LockState
    {
        unlocked = 0,

        /// <summary>No input at all.</summary>
        locked = 1,
        tileTapsOnly = 2,
    }

    public Pot playerPot { get; private set; } = new([], []);

    public Pot botPot { get; private set; } = new([], []);

    /// <summary>The seven letter tiles, and the wildcard while one is in play.</summary>
    public List<TileData> tiles { get; set; } = [];

    public List<ScoreLineData> scoreLines1 { get; set; } = [];

    public List<ScoreLineData> scoreLines2 { get; set; } = [];

    /// <summary>How many of the opponent's known rounds have been shown.</summary>
    public int roundsPresented2 { get; set; }

    /// <summary>Counted from 1; 0 before the first round.</summary>
    public int currentRound { get; set; }

    public RoundStage roundStage { get; set; }

    public int SwapsUsedThisRound { get; set; }

    public int SwapsBoughtThisRound { get; set; }

    public int SwapsRewardedVideoThisRound { get; set; }

    public int tilesDrawnThisRound { get; set; }

    /// <summary>Seconds.</summary>
    public float totalTime { get; set; }

    public float timeLeft { get; set; }

    /// <summary>The score to reach in a match without an opponent; 0 for none.</summary>
    public int scoreTarget { get; private set; }

    /// <summary>The match is won by reaching something, not by beating somebody.</summary>
    public bool HasGoal => scoreTarget > 0;

    public MatchState matchState { get; set; }

    public string playerTileBack { get; set; } = ClassicTileBack;

    public string opponentTileback { get; set; } = ClassicTileBack;

    public LockState lockState { get; set; } = LockState.locked;

    public bool hasPvPOpponentArrived { get; set; }

    /// <summary>Points for filling the whole card.</summary>
    public int roldeeBonus { get; private set; } = 100;

    public IReadOnlyList<int> RoundMultipliers { get; private set; } = [1, 2, 3, 4, 5];

    public bool CollectiblesActive { get; private set; }

    /// <summary>What the match has come to; the match's controller moves it on.</summary>
    public MatchStep Step { get; set; }

    public bool amWaitingForOpponent => Step == MatchStep.Await;

    public bool IsItMyGo => Step == MatchStep.MyWord;

    /// <summary>The round's tiles are dealt, and no word has been played with them yet.</summary>
    public bool IsRoundOpen => matchState == MatchState.active && roundStage == RoundStage.swapping;

    public bool IsLastRound => currentRound >= scoreLines1.Count;

    /// <summary>The match on this game's screen, made when first asked for.</summary>
    public static Model getInstance() => World.Current.Get<Model>();

    /// <summary>Ends the match; the next one starts with a fresh model.</summary>
    public static void destroyInstance() => World.Current.Remove<Model>();

    /// <summary>First step of the set-up: empty lines for both players as the report's board has them.</summary>
    public void CreateScoreLines(MatchReport matchReport, bool collectiblesActive)
    {
        CollectiblesActive = collectiblesActive;
        var rows = matchReport.BoardRows ?? [];
        scoreLines1 = [.. rows.Select(row => LineOf(row, row.Collectibles))];
        scoreLines2 = [.. rows.Select(row => LineOf(row, null))];
    }

    /// <summary>Second step, after the score lines.</summary>
    public void Setup(IReadOnlyList<int> roundMultiplier, int bonus, float timeRemaining, float timeLimit, int target)
    {
        RoundMultipliers = [.. roundMultiplier];
        roldeeBonus = bonus;
        scoreThreshold = scoreLines1.Sum(line => line.maxLetterCount);
        timeLeft = timeRemaining;
        totalTime = timeLimit;
        scoreTarget = target;
    }

    /// <summary>
    /// Last step, and again for each round with letters of its own: goes on in the sequences where the match
    /// stopped, with the letters in the player's hand first.
    /// </summary>
    public void GeneratePots(
        IReadOnlyList<string> playerSeq,
        IReadOnlyList<string> botSeq,
        int tilesDrawnSoFar,
        int botTilesDrawnSoFar,
        string currentLetters)
    {
        playerPot = Remaining(playerSeq, tilesDrawnSoFar, currentLetters);
        botPot = Remaining(botSeq, botTilesDrawnSoFar, "");
        Log.Info($"GeneratePots letterStr:{playerPot.PeekAhead(20)}  ({tilesDrawnSoFar} letters removed)");
    }

    private static Pot Remaining(IReadOnlyList<string> sequence, int drawn, string lettersInHand)
    {
        var hand = lettersInHand.Select(letter => letter.ToString());
        return new Pot([.. hand, .. sequence.Skip(drawn % Math.Max(1, sequence.Count))], sequence);
    }

    private static ScoreLineData LineOf(BoardRow row, int[]? collectibles)
    {
        var line = new ScoreLineData(row.TileTypes.Count) { bonuses = [.. row.TileTypes] };
        collectibles?.AsSpan(0, Math.Min(collectibles.Length, line.maxLetterCount)).CopyTo(line.collectibles);
        return line;
    }
}
