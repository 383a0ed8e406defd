using System.Diagnostics;

namespace Engine;

/// <summary>
/// Adds up everything that sounds. The game's thread says what to play, the sound card's thread asks for the samples.
/// </summary>
public sealed class SoundMixer
{
    /// <summary>Frames a second. Each has a sample for the left side and one for the right.</summary>
    public const int Rate = 44100;

    // Up to here sounds stay as they are; what is louder is pressed together, so that it never clips.
    private const float Untouched = 0.7f;
    private const double LongestBuffer = 0.05;

    private readonly Lock mixing = new();
    private readonly List<Voice> voices = [];
    private readonly Dictionary<SoundClip, double> musicLeftAt = [];
    private readonly float[] volumes = [1, 1, 1];
    private long asked;

    public int VoiceCount
    {
        get
        {
            lock (mixing)
            {
                return voices.Count;
            }
        }
    }

    /// <summary>0 to 1.</summary>
    public void SetVolume(SoundGroup group, float volume)
    {
        lock (mixing)
        {
            volumes[(int)group] = Math.Clamp(volume, 0, 1);
        }
    }

    /// <summary>Fills the samples with what comes next, from -1 to 1.</summary>
    public void Mix(Span<float> samples)
    {
        samples.Clear();
        lock (mixing)
        {
            for (var i = voices.Count - 1; i >= 0; i--)
            {
                var volume = volumes[(int)SoundGroup.Master] * volumes[(int)voices[i].Source.Group];
                if (!voices[i].AddTo(samples, volume))
                {
                    voices.RemoveAt(i);
                }
            }
        }

        foreach (ref var sample in samples)
        {
            sample = Limit(sample);
        }
    }

    /// <summary>The loudspeaker is about to take its next buffer.</summary>
    internal void BeginBuffer()
    {
        lock (mixing)
        {
            asked = Stopwatch.GetTimestamp();
        }
    }

    internal void Add(Voice voice)
    {
        lock (mixing)
        {
            if (voice.Source.Loops)
            {
                Silence(voice.Source);
            }

            if (voice.GoesOn)
            {
                voice.Place = musicLeftAt.GetValueOrDefault(voice.Clip);
            }

            // A buffer is filled in one go but heard over its whole length: the sound keeps its moment within it.
            var since = Stopwatch.GetElapsedTime(asked).TotalSeconds;
            voice.Delay = asked == 0 || since > LongestBuffer ? 0 : (int)(since * Rate);

            voices.Add(voice);
        }
    }

    internal void Stop(SoundSource source)
    {
        lock (mixing)
        {
            Silence(source);
        }
    }

    private static float Limit(float sample)
    {
        var size = Math.Abs(sample);
        return size <= Untouched
            ? sample
            : Math.Sign(sample) * (Untouched + (1 - Untouched) * MathF.Tanh((size - Untouched) / (1 - Untouched)));
    }

    private void Silence(SoundSource source)
    {
        foreach (var voice in voices.Where(voice => voice.Source == source && !voice.IsStopping))
        {
            voice.IsStopping = true;
            if (voice.GoesOn)
            {
                musicLeftAt[voice.Clip] = voice.Place;
            }
        }
    }
}
