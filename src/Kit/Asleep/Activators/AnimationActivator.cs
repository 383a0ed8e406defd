namespace LuneroCommon;

/// <summary>Shows and hides an object that one player moves.</summary>
public sealed class AnimationActivator(ActivatorClips clips) : ClipActivator(clips)
{
    /// <summary>In seconds. Above 0 it holds whatever the caller asks for.</summary>
    public float DefaultDelay { get; set; }

    /// <summary>Leaves the object's areas alone.</summary>
    public bool DontMessWithColliders { get; init; } = true;

    protected override bool SwitchesAreas => !DontMessWithColliders;

    protected override float DelayFor(float? asked) => DefaultDelay > 0 ? DefaultDelay : asked ?? 0;
}
