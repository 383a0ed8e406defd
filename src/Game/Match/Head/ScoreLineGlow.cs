using Engine;

namespace MatchMain;

/// <summary>Glows over a full line; a trail leaves from it.</summary>
public sealed class ScoreLineGlow : SceneComponent
{
    /// <summary>Called by the animation.</summary>
    public void GlowAnimFinished() => QuintleMeterScript.getInstance().StartTrailAnim();
}
