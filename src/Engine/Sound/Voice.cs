namespace Engine;

/// <summary>One clip being played.</summary>
internal sealed class Voice(SoundClip clip, SoundSource source, float volume, float pitch)
{
    private const float Full = short.MaxValue;

    private double place;
    private float heard = float.NaN;

    public SoundSource Source => source;

    /// <summary>Fades out over the next samples instead of breaking off, which would crackle.</summary>
    public bool IsStopping { get; set; }

    /// <summary>Adds the clip's next samples; false when it has ended.</summary>
    public bool AddTo(Span<float> mix, float groupVolume)
    {
        var frames = mix.Length / 2;
        var aim = IsStopping ? 0 : volume * clip.Level * groupVolume;
        var loudness = float.IsNaN(heard) ? aim : heard;
        var change = (aim - loudness) / frames;
        heard = aim;

        var whole = clip.IsDecoded;
        var length = clip.Ready;
        var samples = clip.Samples;
        var step = pitch * clip.Rate / SoundMixer.Rate;
        for (var i = 0; i < frames; i++, loudness += change)
        {
            var frame = (int)place;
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

                place -= length;
                frame = (int)place;
            }

            var next = frame + 1 < length ? frame + 1 : source.Loops && whole ? 0 : frame;
            var between = (float)(place - frame);
            mix[2 * i] += Blend(samples[2 * frame], samples[2 * next], between) * loudness;
            mix[2 * i + 1] += Blend(samples[2 * frame + 1], samples[2 * next + 1], between) * loudness;
            place += step;
        }

        return !IsStopping;
    }

    private static float Blend(short a, short b, float between) => (a + (b - a) * between) / Full;
}
