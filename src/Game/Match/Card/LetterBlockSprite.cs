using Engine;

namespace MatchMain;

/// <summary>One slot of a score line: its bonus, a letter that is tried out, or a hint's letter.</summary>
public sealed class LetterBlockSprite : SceneComponent
{
    public void SetData(ScoreLineData line, int pos)
    {
    }

    public void ShowLetter(string? letter, int pointsValue)
    {
    }

    public void ShowHint(string letter)
    {
    }

    public void ShowHintEffect()
    {
    }

    /// <summary>A tile lies on the slot now.</summary>
    public void Hide()
    {
    }
}
