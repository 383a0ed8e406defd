namespace Engine;

/// <summary>One clip being played.</summary>
internal sealed class Voice(SoundClip clip, SoundSource source, float volume, float pitch)
{
    private const float Full = short.MaxValue;

    // Music gives way to other music; everything else stops within one buffer.
    private const float MusicFadeSeconds = 0.6f;

    private float heard = float.NaN;
    private float presence = IsMusic(source) ? 0 : 1;

    public SoundSource Source => source;

    public SoundClip Clip => clip;

    /// <summary>It goes on where it was left, or nobody would ever hear its later parts.</summary>
    public bool GoesOn => IsMusic(source);

    /// <summary>The frame of the clip that comes next.</summary>
    public double Place { get; set; }

    /// <summary>Fades out over the next samples instead of breaking off, which would crackle.</summary>
    public bool IsStopping { get; set; }

    /// <summary>Frames of silence before it begins.</summary>
    public int Delay { get; set; }

    /// <summary>Adds the clip's next samples; false when it has ended.</summary>
    public bool AddTo(Span<float> mix, float groupVolume)
    {
        var waits = Math.Min(Delay, mix.Length / 2);
        Delay -= waits;
        mix = mix[(2 * waits)..];
        var frames = mix.Length / 2;
        if (frames == 0)
        {
            return !IsStopping;
        }

        var step = source.Group == SoundGroup.Music ? frames / (MusicFadeSeconds * SoundMixer.Rate) : 1;
        presence = Math.Clamp(presence + (IsStopping ? -step : step), 0, 1);
        var aim = presence * volume * clip.Level * groupVolume;
        var loudness = float.IsNaN(heard) ? aim : heard;
        var change = (aim - loudness) / frames;
        heard = aim;

        var whole = clip.IsDecoded;
        var length = clip.Ready;
        var samples = clip.Samples;
        var speed = pitch * clip.Rate / SoundMixer.Rate;
        for (var i = 0; i < frames; i++, loudness += change)
        {
            var frame = (int)Place;
            if (frame >= length)
            {
                if (!whole)
                {
                    return true;
                }

                if (!source.Loops || length == 0)
                {
                    return false;
                }

                Place -= length;
                frame = (int)Place;
            }

            var next = frame + 1 < length ? frame + 1 : source.Loops && whole ? 0 : frame;
            var between = (float)(Place - frame);
            mix[2 * i] += Blend(samples[2 * frame], samples[2 * next], between) * loudness;
            mix[2 * i + 1] += Blend(samples[2 * frame + 1], samples[2 * next + 1], between) * loudness;
            Place += speed;
        }

        return !IsStopping || presence > 0;
    }

    private static bool IsMusic(SoundSource source) => source is { Loops: true, Group: SoundGroup.Music };

    private static float Blend(short a, short b, float between) => (a + (b - a) * between) / Full;
}
