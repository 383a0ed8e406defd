/*
 * Passes the end of the deactivation animation on to the QuintleMeterScript registered in the
 * current world, so one must be there by then.
 */
using Engine;

namespace MatchMain;

public sealed class Meter : SceneComponent
{
    public void SetActivationAnimAndPlay(bool isComingIn)
    {
    }

    public void SetSectionFillAnimAndPlay(int sectionNum, bool skipAnim)
    {
    }

    /// <summary>Called by the animation.</summary>
    public void DeactivateAnimFinished() => QuintleMeterScript.getInstance().MeterDeactivateAnimCallback();
}
