using Engine;

namespace MatchMain;

/// <summary>The message that opens a round. A tap skips it.</summary>
public sealed class RoundIntroScript : SceneComponent
{
    public void ShowIntro(int roundNum)
    {
    }

    /// <summary>Called by the animation.</summary>
    public void AnimSecondSequenceReady()
    {
    }

    /// <summary>Called by the animation; counts once.</summary>
    public void AnimationComplete() => Controller.getInstance().RoundIntroAnimComplete();

    public void OnTap()
    {
    }
}
