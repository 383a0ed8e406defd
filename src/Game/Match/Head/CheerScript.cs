using Engine;
using Global;

namespace MatchMain;

/// <summary>Celebrates a good word or a full card.</summary>
public sealed class CheerScript : SceneComponent
{
    public void ShowMessageAndPlay(CheerType cheerType, EventGameType eventGameType)
    {
    }

    public void PlayAnim()
    {
    }

    /// <summary>Called by the animation.</summary>
    public void BonusAnimFinished() => Controller.getInstance().PlayerBonusAnimCallback();
}
