using Engine;

namespace MatchMain;

/// <summary>The end of a score line: the button that plays the word there, later the line's score.</summary>
public sealed class PointsBlockSprite : SceneComponent
{
    public void SetData(ScoreLineData line)
    {
    }

    public void ShowScore(bool isDailyChallenge)
    {
    }

    public void PlayScoreAnim(bool isLocalPlayer)
    {
    }

    public void PlayScoreAnimFast()
    {
    }

    /// <summary>Called by the score animation: the match's total may count up.</summary>
    public void BlockLanded() => Controller.getInstance().PointBlockLandCallback();
}
