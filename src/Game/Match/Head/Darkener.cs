using Engine;

namespace MatchMain;

/// <summary>Darkens the board while a full line glows.</summary>
public sealed class Darkener : SceneComponent
{
    public void SetAnimAndPlay(bool isFadeIn)
    {
    }

    /// <summary>Called by the animation.</summary>
    public void FadeOutAnimFinished() => QuintleMeterScript.getInstance().DarkenFadeOutAnimCallback();
}
