using Engine;
using Global;
using MatchMain;
using Model = MatchMain.Model;

namespace Journeys;

/// <summary>Plays a match on the screen as a person does, by tapping tiles and points. Only its words come from a list.</summary>
internal sealed class WordRobot(Player player)
{
    // Between two taps of a quick hand.
    private const float Pause = 0.12f;

    private static Model Match => Model.getInstance();

    /// <summary>Plays all rounds that are left, until the end is shown.</summary>
    public void PlayMatch()
    {
        while (PlayRound())
        {
        }
    }

    /// <summary>Waits for its turn, plays the longest word that fits, and says whether there was a turn.</summary>
    public bool PlayRound()
    {
        player.Until("a turn or the end", () => IsMyTurn || IsOver, 60);
        if (IsOver)
        {
            return false;
        }

        while (PopupManager.Instance!.HasPopup)
        {
            player.Press(Key.Escape);
            player.Wait(0.5f);
        }

        var line = BuildWord();
        player.Tap(line.PointsBlock.Button.Object);
        player.Expect("the word lies on its line", line.scoreLine!.lineState == ScoreLineData.LineState.used);
        return true;
    }

    /// <summary>Taps the letters of the best word, and gives the line that takes it.</summary>
    public ScoreLineSprite BuildWord()
    {
        var letters = string.Concat(Match.tiles.Select(tile => tile.letter));
        var free = Match.scoreLines1.Where(line => line.lineState != ScoreLineData.LineState.used).Select(line => line.maxLetterCount).ToArray();
        var words = DictionaryManager.getInstance().FindDisplayAllMatchingWords(letters, WordListType.primary)
            .Where(word => word.Length <= free.Max() && !Match.GetPlayedWords(1).Contains(word))
            .OrderByDescending(word => free.Contains(word.Length))
            .ThenByDescending(word => word.Length);
        var word = words.FirstOrDefault() ?? "";
        player.Expect($"a word can be made from {letters}", word.Length > 1);

        foreach (var letter in word)
        {
            player.Until($"'{letter}' of '{word}' can be tapped", () => Match.lockState != Model.LockState.locked);
            player.Tap(Tile(letter).Object);
            player.Wait(Pause);
        }

        player.Until("the tiles have landed", () => Match.lockState == Model.LockState.unlocked);
        player.Expect($"'{word}' lies in the rack", Match.GetCurrentBuildWord() == word);
        return player.Stage.Root.FindAll<ScoreLineSprite>()
            .Where(line => line.scoreLine is { lineState: ScoreLineData.LineState.preview } data && Match.scoreLines1.Contains(data))
            .OrderByDescending(line => line.scoreLine!.maxLetterCount == word.Length)
            .First();
    }

    private static bool IsMyTurn =>
        Match is { matchState: Model.MatchState.active, lockState: Model.LockState.unlocked, IsItMyGo: true, roundStage: Model.RoundStage.swapping }
        && Match.GetTrayTiles().Count == TileCanvasScript.RackSize;

    private static bool IsOver => Match.matchState == Model.MatchState.complete;

    private static TileSprite Tile(char letter) => TileCanvasScript.getInstance().TileSprites.First(tile =>
        tile?.tileData is { location: TileData.Location.tray } data && data.letter == letter.ToString())!;
}
