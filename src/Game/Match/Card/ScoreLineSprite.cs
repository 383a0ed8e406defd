/*
 * Shows one ScoreLineData as letters in slots and a points block. SetScoreLineData must come
 * first, since UpdateWord does nothing without a line; after that, each UpdateWord reads the
 * line's state afresh and draws a previewed word, a hint or nothing new. Letters reach the slots
 * through ShowLetters and hints through ShowHint.
 */
namespace MatchMain;

/// <summary>One score line: its slots and the points at its end.</summary>
public sealed class ScoreLineSprite : SceneComponent
{
    /// <summary>
    /// In order from left to right; the index is the letter's position in the word.
    /// </summary>
    public required IReadOnlyList<LetterBlockSprite> LetterBlocks { get; init; }

    public required PointsBlockSprite PointsBlock { get; init; }

    /// <summary>Holds the tiles of the word that was played here.</summary>
    public required SceneObject Tiles { get; init; }

    /// <summary>
    /// Null until SetScoreLineData is called. Other classes compare it to find the sprite of a
    /// line.
    /// </summary>
    public ScoreLineData? scoreLine { get; private set; }

    private static MatchModel Match => MatchModel.getInstance();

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

        var isDailyChallenge = CurrentMatch.IsDailyChallenge;
        // Comes before the switch, so the points are refreshed in every state, a used line
        // included.
        PointsBlock.ShowScore(isDailyChallenge);
        switch (scoreLine.lineState)
        {
            case ScoreLineData.LineState.preview:
                // In a daily challenge the letters appear with 0 points.
                ShowLetters(scoreLine.word ?? "", !isDailyChallenge);
                break;
            case ScoreLineData.LineState.empty:
                ShowLetters("", showPoints: false);
                // Must follow the clearing, because ShowLetters writes to every slot and would
                // wipe the hint.
                ShowHint(scoreLine);
                break;
            case ScoreLineData.LineState.used:
                // What was tried out stays until the tiles cover it.
                break;
        }
    }

    /// <summary>Plays the hint's effect when the hint lies on this line.</summary>
    public void ShowHintEffectTest(ScoreLineData hintLine)
    {
        if (hintLine == scoreLine)
        {
            // Picks the letter revealed last: a count of 3 gives slot 2. A count of 0 gives -1,
            // for which no slot is found and nothing plays.
            GetLetterBlockSprite(hintLine.hintRevealCount - 1)?.ShowHintEffect();
        }
    }

    public void ShowPointsScoreAnim(bool isLocalPlayer) => PointsBlock.PlayScoreAnim(isLocalPlayer);

    public void ShowPointsScoreAnimFast() => PointsBlock.PlayScoreAnimFast();

    public LetterBlockSprite? GetLetterBlockSprite(int slot) =>
        slot >= 0 && slot < LetterBlocks.Count ? LetterBlocks[slot] : null;

    /// <summary>
    /// Reveals letters from the left, as many as the count says but no more than the word has; a
    /// missing hint word reveals none.
    /// </summary>
    private void ShowHint(ScoreLineData line)
    {
        var word = line.hintWord ?? "";
        for (var i = 0; i < Math.Min(line.hintRevealCount, word.Length); i++)
        {
            GetLetterBlockSprite(i)?.ShowHint(word[i].ToString());
        }
    }

    /// <summary>
    /// Slots past the word's end receive null and 0 points: a word of 3 letters on 5 slots fills 0
    /// to 2 and empties 3 and 4. Letters beyond the last slot are dropped.
    /// </summary>
    private void ShowLetters(string word, bool showPoints)
    {
        for (var i = 0; i < LetterBlocks.Count; i++)
        {
            var letter = i < word.Length ? word[i].ToString() : null;
            // The value depends on the current round's multiplier, so the same letter can show
            // other points in another round.
            var points = letter != null && showPoints
                ? DictionaryManager.getInstance().GetLetterValue(letter, Match.GetCurrentRoundMultiplier())
                : 0;
            LetterBlocks[i].ShowLetter(letter, points);
        }
    }
}
