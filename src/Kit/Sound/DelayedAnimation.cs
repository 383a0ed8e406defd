/// <summary>A clip that begins some time after it was asked for.</summary>
public sealed record DelayedAnimation(ClipPlayer animation, Clip clip, float delay = 0)
{
    /// <summary>Shows the clip's first picture, for the time until it plays.</summary>
    public void SampleStart()
    {
        animation.Default = clip;
        animation.Sample(clip, 0);
    }

    public void Play()
    {
        animation.Default = clip;
        animation.Play(clip);
    }

    public void PlayWithDelay() => animation.After(delay, Play);
}
