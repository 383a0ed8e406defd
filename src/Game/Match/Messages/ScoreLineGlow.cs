namespace MatchMain;

/// <summary>Glows over a full line; a trail leaves from it.</summary>
public sealed class ScoreLineGlow : PassingMessage
{
    public required SceneObject TrailStartLocator { get; init; }

    /// <summary>Called by the animation.</summary>
    public void GlowAnimFinished() => QuintleMeterScript.getInstance().GlowAnimCallback();

    protected override void Wake() => Clips.Play();
}
