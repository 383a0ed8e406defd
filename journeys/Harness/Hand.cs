using System.Numerics;
using Global;
using MatchMain;

namespace Journeys;

/// <summary>A player's hand at a match: it moves tiles and lays words, and waits while the game is busy.</summary>
internal sealed class Hand(Player player)
{
    // Between two taps of a quick hand.
    private const float Pause = 0.12f;

    private static MatchModel Match => MatchModel.getInstance();

    public static MatchReport Report => GameModel.getInstance().currentMatchReport!;

    /// <summary>The word on the rack.</summary>
    public static string Word => Match.GetCurrentBuildWord();

    /// <summary>The letters of tray and rack, as they were dealt.</summary>
    public static string Letters => string.Concat(Match.tiles.Select(tile => tile.letter));

    public static List<string> Words => WordsFrom(Letters);

    public static bool IsOver => Match.matchState == MatchModel.MatchState.complete;

    public static bool IsMyTurn => Match is
    {
        matchState: MatchModel.MatchState.active,
        lockState: MatchModel.LockState.unlocked,
        IsItMyGo: true,
        roundStage: MatchModel.RoundStage.swapping,
    };

    /// <summary>The usual words that these letters can make, and for a poor rack all that have two letters.</summary>
    public static List<string> WordsFrom(string letters) =>
    [
        .. DictionaryManager.getInstance().FindDisplayAllMatchingWords(letters, WordListType.dailyChallenge),
        .. letters.SelectMany((first, i) => letters.Remove(i, 1).Select(second => $"{first}{second}"))
            .Where(DictionaryManager.getInstance().InPrimaryDictionary),
    ];

    /// <summary>A match against the bot on this machine, which "New game" starts only without a connection.</summary>
    public void PlayBot()
    {
        player.Until("the home screen", () => player.Sees("Play") != null);
        Global.MatchController.getInstance().StartBotMatch();
    }

    /// <summary>Starts a match against the bot and puts these letters into the bag while the match gets ready.</summary>
    public void PlayWith(string letters)
    {
        // Newcomers get letters for a good word instead.
        UserStateUtil.Data.TotalInstantGamesPlayed = 100;
        PlayBot();
        player.Until("the letters are in the bag", () => GameModel.getInstance().currentMatchReport is { HasBoard: true, RoundData1.Count: 0 });
        Report.LetterSequences = [[.. letters.Select(letter => letter.ToString())]];
        AwaitTurn();
    }

    public void AwaitTurn()
    {
        player.Until("it is the player's turn", () => IsMyTurn, 60);

        // A second click right after a swap counts for nothing.
        player.Wait(0.6f);
    }

    /// <summary>Taps these letters, from left to right.</summary>
    public void Spell(string word)
    {
        foreach (var letter in word)
        {
            player.Until($"'{letter}' of '{word}' can be tapped", () => Match.lockState != MatchModel.LockState.locked);
            player.Tap(InTray(letter).Object);
            player.Wait(Pause);
        }

        player.Until("the tiles have landed", () => Match.lockState == MatchModel.LockState.unlocked);
    }

    /// <summary>The line that the word fills, else the longest.</summary>
    public static ScoreLineData LineFor(string word, IEnumerable<ScoreLineData> lines) => lines
        .OrderByDescending(line => line.maxLetterCount == word.Length)
        .ThenByDescending(line => line.maxLetterCount)
        .First();

    /// <summary>Plays the rack's word.</summary>
    public void Lay()
    {
        var open = Lines(ScoreLineData.LineState.preview);
        var best = LineFor(Word, open.Select(line => line.scoreLine!));
        var line = open.First(line => line.scoreLine == best);
        player.Tap(line.PointsBlock.Button.Object);
        player.Expect("the word lies on its line", line.scoreLine!.IsUsed);
    }

    /// <summary>The player's lines in that state.</summary>
    public IReadOnlyList<ScoreLineSprite> Lines(ScoreLineData.LineState state) =>
    [
        .. player.Stage.Root.FindAll<ScoreLineSprite>()
            .Where(line => line.scoreLine is { } data && data.lineState == state && Match.scoreLines1.Contains(data)),
    ];

    /// <summary>Drags a tile and waits until it has settled.</summary>
    public void Drag(TileSprite tile, Vector2 to)
    {
        player.Drag(tile.Box.CanvasMiddle, to);
        player.Until("the tile has settled", () => Match.lockState == MatchModel.LockState.unlocked);
        player.Wait(0.3f);
    }

    public TileSprite InTray(char letter) => TileCanvasScript.getInstance().TileSprites.First(tile =>
        tile?.tileData is { location: TileData.Location.tray } data && data.letter == letter.ToString())!;

    public TileSprite InRack(int position) => TileCanvasScript.getInstance().GetTileSpriteAtRackPos(position)!;
}
