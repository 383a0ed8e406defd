using Engine;
using Global;

namespace MatchMain;

/// <summary>One score line: its slots and the points at its end.</summary>
public sealed class ScoreLineSprite : SceneComponent
{
    public required IReadOnlyList<LetterBlockSprite> LetterBlocks { get; init; }

    public required PointsBlockSprite PointsBlock { get; init; }

    /// <summary>Holds the tiles of the word that was played here.</summary>
    public required SceneObject Tiles { get; init; }

    public ScoreLineData? scoreLine { get; private set; }

    private static Model Model => Model.getInstance();

    public void Setup() => ClearLetters();

    public void ClearLetters() => ShowLetters("", showPoints: false);

    public void SetScoreLineData(ScoreLineData line, int index)
    {
        scoreLine = line;
        PointsBlock.SetData(line);
        for (var i = 0; i < LetterBlocks.Count; i++)
        {
            LetterBlocks[i].SetData(line, i);
        }
    }

    public void UpdateWord()
    {
        if (scoreLine == null)
        {
            return;
        }

        var isDailyChallenge = ScoreCardCanvasScript.IsDailyChallenge;
        var isPreview = scoreLine is { word: not null, lineState: ScoreLineData.LineState.preview };
        ShowLetters(isPreview ? scoreLine.word! : "", !isDailyChallenge);
        if (scoreLine is { lineState: ScoreLineData.LineState.empty, hintWord: { } hint })
        {
            for (var i = 0; i < Math.Min(scoreLine.hintRevealCount, hint.Length); i++)
            {
                GetLetterBlockSprite(i)?.ShowHint(hint[i].ToString());
            }
        }

        PointsBlock.ShowScore(isDailyChallenge);
    }

    /// <summary>Plays the hint's effect when the hint lies on this line.</summary>
    public void ShowHintEffectTest(ScoreLineData hintLine)
    {
        if (hintLine == scoreLine)
        {
            GetLetterBlockSprite(hintLine.hintRevealCount - 1)?.ShowHintEffect();
        }
    }

    public void ShowPointsScoreAnim(bool isLocalPlayer) => PointsBlock.PlayScoreAnim(isLocalPlayer);

    public void ShowPointsScoreAnimFast() => PointsBlock.PlayScoreAnimFast();

    public LetterBlockSprite? GetLetterBlockSprite(int slot) =>
        slot >= 0 && slot < LetterBlocks.Count ? LetterBlocks[slot] : null;

    private void ShowLetters(string word, bool showPoints)
    {
        for (var i = 0; i < LetterBlocks.Count; i++)
        {
            var letter = i < word.Length ? word[i].ToString() : null;
            var points = letter != null && showPoints
                ? DictionaryManager.getInstance().GetLetterValue(letter, Model.GetCurrentRoundMultiplier())
                : 0;
            LetterBlocks[i].ShowLetter(letter, points);
        }
    }
}
