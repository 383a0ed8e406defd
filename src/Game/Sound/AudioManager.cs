using Base;

/// <summary>Plays sounds by their tags, unless the player wants none.</summary>
public sealed class AudioManager
{
    public static AudioManager instance => World.Current.Get<AudioManager>();

    /// <summary>Plays every clip of a tag.</summary>
    /// <param name="volume">1 when below 0, as is the pitch.</param>
    public void PlaySound(string tag, AudioSourceChannel channel = AudioSourceChannel.Primary, float volume = -1, float pitch = -1)
    {
    }

    /// <summary>Plays one clip of a tag.</summary>
    public void PlaySound(string tag, int index, AudioSourceChannel channel = AudioSourceChannel.Primary, float volume = -1, float pitch = -1)
    {
    }

    /// <summary>Plays a tag again and again for some time, each time a step higher.</summary>
    public void RepeatPlayOverTime(
        string tag,
        float time,
        float tick,
        float delay = 0,
        AudioSourceChannel channel = AudioSourceChannel.Primary,
        float volume = -1,
        float pitch = -1,
        float pitchStep = 0)
    {
    }

    public void StopSound(AudioSourceChannel channel)
    {
    }
}

/// <summary>The first four let sounds overlap, the looping ones play one at a time.</summary>
public enum AudioSourceChannel
{
    Primary = 0,
    Secondary = 1,
    Teritary = 2,
    Quartenary = 3,
    LoopingPrimary = 4,
    LoopingSecondary = 5,
}
