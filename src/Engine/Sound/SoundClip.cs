using Base;
using NVorbis;

namespace Engine;

/// <summary>
/// A shipped sound. It is decoded once, in the background, and can already play while its end is still being decoded.
/// </summary>
/// <param name="name">The file's name in the content folder.</param>
/// <param name="level">How loud it is beside the others, 0 to 1.</param>
public sealed class SoundClip(string name, float level = 1)
{
    private const int BlockFrames = 4096;

    private readonly Lock starting = new();
    private Task? decoding;
    private short[] samples = [];
    private volatile int ready;

    public string Name => name;

    public float Level => level;

    /// <summary>Frames a second; one frame holds a sample for the left side and one for the right.</summary>
    internal int Rate { get; private set; } = SoundMixer.Rate;

    /// <summary>How many frames can be played already.</summary>
    internal int Ready => ready;

    internal bool IsDecoded => decoding is { IsCompleted: true };

    internal ReadOnlySpan<short> Samples => samples;

    public override string ToString() => name;

    /// <summary>Begins to decode the file, unless that was done before.</summary>
    public Task Decode()
    {
        lock (starting)
        {
            return decoding ??= Task.Run(ReadFile);
        }
    }

    private void ReadFile()
    {
        try
        {
            if (Content.Read(name) is not { } bytes)
            {
                throw new FileNotFoundException("there is no such file.");
            }

            using var reader = new VorbisReader(new MemoryStream(bytes));
            Read(reader);
        }
        catch (Exception error)
        {
            // Whatever a broken file does to the decoder, the game goes on without its sound.
            Log.Error($"[Sound] '{name}' can't be played: {error.Message}");
        }
    }

    private void Read(VorbisReader reader)
    {
        if (reader.Channels is not (1 or 2))
        {
            throw new InvalidDataException($"it has {reader.Channels} channels.");
        }

        Rate = reader.SampleRate;
        samples = new short[reader.TotalSamples * 2];
        var block = new float[BlockFrames * reader.Channels];
        for (int count; (count = reader.ReadSamples(block)) > 0;)
        {
            var frames = Math.Min(count / reader.Channels, samples.Length / 2 - ready);
            for (var i = 0; i < frames; i++)
            {
                var place = (ready + i) * 2;
                samples[place] = ToShort(block[i * reader.Channels]);
                samples[place + 1] = ToShort(block[i * reader.Channels + reader.Channels - 1]);
            }

            ready += frames;
        }
    }

    private static short ToShort(float sample) => (short)(Math.Clamp(sample, -1, 1) * short.MaxValue);
}
