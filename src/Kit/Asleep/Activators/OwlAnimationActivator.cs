namespace LuneroCommon;

/// <summary>Shows and hides an object of several parts, which fade into their clips one after the other.</summary>
public sealed class OwlAnimationActivator(params ActivatorClips[] parts) : ClipActivator(parts)
{
    /// <summary>In seconds, where the caller names none.</summary>
    public float DefaultDelay { get; init; }

    protected override float FadeIn => CrossfadeTime;

    public float GetCrossFadeTime() => CrossfadeTime;

    protected override float DelayFor(float? asked) => asked ?? DefaultDelay;
}
