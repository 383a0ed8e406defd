using Base;
using Global;
using MatchMain;

namespace Game.Tests.Match;

/// <summary>A game in which somebody plays matches: the real scenes without a window, the clock in the test's hand.</summary>
internal sealed class MatchTable : IDisposable
{
    private readonly TestGame game;
    private readonly DictionaryCode language;

    public MatchTable(DictionaryCode language = DictionaryCode.en, TestGame? game = null)
    {
        this.game = game ??= new(prepared: new() { Gems = 0 });
        this.language = language;
        BringWords();
        game.GoTo("Default");
    }

    public static MatchController Matches => MatchController.getInstance();

    public static MatchScreen Screen => MatchScreen.getInstance();

    public static MatchModel Board => MatchModel.getInstance();

    public static MatchReport Report => GameModel.getInstance().currentMatchReport!;

    public static bool IsOver => Board.matchState == MatchModel.MatchState.complete;

    /// <summary>Tiles lie in the tray and may be tapped.</summary>
    public static bool IsMyTurn =>
        World.Current.Find<MatchScreen>() != null
        && Board is { IsItMyGo: true, roundStage: MatchModel.RoundStage.swapping, lockState: MatchModel.LockState.unlocked }
        && !IsOver;

    public static string Letters => string.Concat(Board.tiles.Select(tile => tile.letter).Order());

    public IEnumerable<string> Errors => game.Errors;

    public TestGame Game => game;

    /// <summary>Starts a match against the bot and waits for the first letters.</summary>
    public void StartBotMatch(Action<StandardEventConfiguration>? rules = null)
    {
        rules?.Invoke(EventController.getInstance().StandardBotEventConfiguration);
        Matches.StartBotMatch(language);
        UntilMyTurn();
    }

    /// <summary>Starts the day's challenge and waits for its letters.</summary>
    public void StartDailyChallenge()
    {
        DailyChallengeController.GetInstance().CheckResetDate();
        Matches.StartDailyChallenge(StartLocation.HomeScreen);
        UntilMyTurn();
    }

    /// <summary>Ends the program without a farewell and starts it again, at home.</summary>
    public void KillAndRestart()
    {
        game.KillAndRestart();
        BringWords();
        game.GoTo("Default");
    }

    public void KillAndResume()
    {
        KillAndRestart();
        Matches.Resume(Assert.Single(Matches.RunningMatches));
    }

    public void UntilMyTurn() => Until(() => IsMyTurn);

    public void Until(Func<bool> isSo, float seconds = 40)
    {
        for (var steps = seconds * 60; steps > 0; steps--)
        {
            if (isSo())
            {
                return;
            }

            game.Steps();
        }

        Assert.Fail($"Waited in vain at {Board.matchState}, {Board.roundStage}, round {Board.currentRound}, {Board.lockState}."
            + string.Concat(Errors.Select(error => "\n" + error)));
    }

    public void Wait(float seconds) => game.Wait(seconds);

    /// <summary>Taps a word's letters in the tray.</summary>
    public void Build(string word)
    {
        foreach (var letter in word)
        {
            Screen.TrayTileClick(Board.GetTrayTiles().First(tile => tile.letter == letter.ToString()));
        }

        Until(() => Board.lockState == MatchModel.LockState.unlocked);
    }

    /// <summary>Plays the word that scores most, or the best one of that length. Returns it, or null when there is none.</summary>
    public string? Play(int? length = null)
    {
        var letters = string.Concat(Board.GetTrayTiles().Select(tile => tile.letter));
        var choice = DictionaryManager.getInstance()
            .FindDisplayAllMatchingWords(letters, WordListType.bot)
            .Where(word => length == null || word.Length == length)
            .SelectMany(word => Board.scoreLines1
                .Where(line => line.lineState != ScoreLineData.LineState.used && word.Length <= line.maxLetterCount)
                .Select(line => (Word: word, Line: line)))
            .DefaultIfEmpty()
            .MaxBy(pair => pair.Word == null ? 0 : TileUtil.GetPointsValueWithBonuses(pair.Word, pair.Line.bonuses, 1));
        if (choice.Word == null)
        {
            Screen.SkipThisRoundClicked();
            return null;
        }

        Build(choice.Word);
        Screen.ScoreLineClick(choice.Line);
        return choice.Word;
    }

    public void Dispose() => game.Dispose();

    private void BringWords()
    {
        DictionaryManager.getInstance().InitializeDictionary(language);
        game.Steps();
        SeededRandom.Shared.Reseed(1);
    }
}
