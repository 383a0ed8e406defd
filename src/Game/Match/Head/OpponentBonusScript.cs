using Engine;

namespace MatchMain;

/// <summary>Says that the opponent has filled the card.</summary>
public sealed class OpponentBonusScript : SceneComponent
{
    public void ShowMessageAndPlay(int points)
    {
    }

    public void PlayAnim()
    {
    }

    /// <summary>Called by the animation.</summary>
    public void BonusAnimFinished() => Controller.getInstance().OpponentBonusAnimCallback();
}
