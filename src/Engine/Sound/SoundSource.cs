namespace Engine;

public enum SoundGroup
{
    Master,
    Music,
    Effects,
}

/// <summary>
/// Where sounds come from. On a looping source a clip repeats until another one replaces it; on the others, clips
/// sound over each other and end by themselves.
/// </summary>
public sealed class SoundSource(Sounds sounds, SoundGroup group, bool loops)
{
    public SoundGroup Group => group;

    public bool Loops => loops;

    public void Play(SoundClip clip, float volume = 1, float pitch = 1) => sounds.Play(this, clip, volume, pitch);

    public void Stop() => sounds.Stop(this);
}
