using Engine;

namespace MatchMain;

/// <summary>One score line: its slots and the points at its end.</summary>
public sealed class ScoreLineSprite : SceneComponent
{
    public ScoreLineData? scoreLine { get; private set; }

    public void Setup()
    {
    }

    public void ClearLetters()
    {
    }

    public void SetScoreLineData(ScoreLineData line, int index) => scoreLine = line;

    public void UpdateWord()
    {
    }

    /// <summary>Plays the hint's effect when the hint lies on this line.</summary>
    public void ShowHintEffectTest(ScoreLineData hintLine)
    {
    }

    public void ShowPointsScoreAnim(bool isLocalPlayer)
    {
    }

    public void ShowPointsScoreAnimFast()
    {
    }

    public LetterBlockSprite? GetLetterBlockSprite(int slot) => null;
}
