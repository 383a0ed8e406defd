/*
 * Mixes sound into arrays, with no device, and measures the samples. The fields enter a World and
 * make two sources on its Sounds, one for effects and one for looping music; the tests start clips
 * on them and pull the result through Mix. Samples come in pairs, one for each of two channels, so
 * a second is SoundMixer.Rate * 2 values. Clips are decoded before they are played wherever their
 * sound is measured.
 */
using Base;

namespace Engine.Tests.Sound;

public sealed class MixerTests : IDisposable
{
    /// <summary>
    /// Initializers run from top to bottom, so the world must stay above the sources, which read
    /// Sounds.Current.
    /// </summary>
    private readonly World world = new World().Enter();
    private readonly SoundClip place = new("sounds/tile-down-1.ogg");
    private readonly SoundSource effects = new(Sounds.Current, SoundGroup.Effects, loops: false);
    private readonly SoundSource loop = new(Sounds.Current, SoundGroup.Music, loops: true);

    public MixerTests()
    {
        App.Current.Headless = true;
        Sounds.Current.IsListenedTo = true;
    }

    public void Dispose() => world.Dispose();

    [Fact]
    public async Task Clips_sound_over_each_other_end_by_themselves_and_never_clip()
    {
        await place.Decode();
        var alone = Loudest(Play(1, 1));
        Assert.InRange(alone, 0.05f, 0.99f);
        // The two seconds mixed by Play outlast the clip, after which its voice must have removed
        // itself.
        Assert.Equal(0, Sounds.Current.Mixer.VoiceCount);

        var many = Play(30, 1);
        Assert.True(Loudest(many) > alone);
        Assert.All(many, sample => Assert.InRange(sample, -1f, 1f));
    }

    [Fact]
    public async Task Pitch_makes_a_clip_shorter_and_volumes_make_it_quieter()
    {
        await place.Decode();
        var normal = Play(1, 1);
        // Pitch 2 plays twice as fast and so halves the length, here to within a hundredth of a
        // second.
        Assert.Equal(Length(normal) / 2, Length(Play(1, 2)), 0.01);
        Sounds.Current.Mixer.SetVolume(SoundGroup.Effects, 0.5f);
        Assert.Equal(Loudest(normal) / 2, Loudest(Play(1, 1)), 0.01);
        Sounds.Current.Mixer.SetVolume(SoundGroup.Master, 0);
        Assert.Equal(0, Loudest(Play(1, 1)));
    }

    [Fact]
    public async Task A_loop_goes_on_without_a_jump_until_another_one_replaces_it()
    {
        var music = new SoundClip("sounds/home-music.ogg");
        await Task.WhenAll(music.Decode(), place.Decode());
        loop.Play(music);
        var heard = Mix(170);
        // Compares each value with the one two places on, which is the next of the same channel;
        // direct neighbours belong to different channels.
        var jumps = heard.Skip(2).Zip(heard, (after, before) => Math.Abs(after - before)).ToArray();
        // The index at which the loop starts over, two values for each decoded frame. The 170
        // seconds mixed must reach beyond it.
        var seam = music.Ready * 2;
        var aroundSeam = jumps.Skip(seam - 200).Take(400).Max();
        // A click at the seam would stand out as the largest jump of all, so the 400 values around
        // it must stay below the largest elsewhere.
        Assert.True(aroundSeam < jumps.Max(), $"At the seam the sound jumps by {aroundSeam}, elsewhere at most by {jumps.Max()}.");
        Assert.True(Loudest(heard[seam..]) > 0.01f);

        loop.Play(place);
        // The replaced voice need not vanish at once, so some sound is mixed before the voices are
        // counted.
        Mix(0.7);
        Assert.Equal(1, Sounds.Current.Mixer.VoiceCount);
        loop.Stop();
        Mix(0.7);
        Assert.Equal(0, Sounds.Current.Mixer.VoiceCount);
    }

    [Fact]
    public async Task Music_goes_on_where_it_was_left()
    {
        var music = new SoundClip("sounds/home-music.ogg");
        await Task.WhenAll(music.Decode(), place.Decode());
        loop.Play(music);
        Mix(5);
        loop.Play(place);
        Mix(2);
        loop.Play(music);
        var heard = Mix(2);
        // The music stopped at 5 s, and the comparison starts 1 s after its return, so the clip
        // should be at 6 s. The 2 s of the other clip don't count.
        var sixth = 6 * SoundMixer.Rate * 2;
        var expected = music.Samples.Slice(sixth, 200).ToArray().Select(sample => sample / (float)short.MaxValue).ToArray();
        var largest = expected.Max(Math.Abs);
        // Skips the first second after the return and compares 200 values from there on; a tenth
        // of the loudest of them is allowed as difference.
        var far = heard.Skip(SoundMixer.Rate * 2).Zip(expected, (one, other) => Math.Abs(one - other)).Max();
        Assert.True(far < largest / 10, $"It is {far} off, at a loudness of {largest}.");
    }

    [Theory]
    [InlineData("sounds/nothing.ogg")]
    [InlineData("pictures/icon.png")]
    public async Task A_file_that_can_not_be_played_gives_one_line_with_its_name(string name)
    {
        var broken = new SoundClip(name);
        // Two sources play the clip and it is decoded once more, yet the log must hold one line
        // only.
        loop.Play(broken);
        effects.Play(broken);
        await broken.Decode();
        Assert.Equal(0, Loudest(Mix(0.1)));
        Assert.Equal(0, Sounds.Current.Mixer.VoiceCount);
        Assert.Contains(name, Assert.Single(world.Get<Log>().Recent).Text);
    }

    private static float[] Mix(double seconds)
    {
        // Doubling after the cast keeps the count even, so no pair of channels is cut in half.
        var samples = new float[(int)(seconds * SoundMixer.Rate) * 2];
        for (var done = 0; done < samples.Length; done += 2048)
        {
            // Asks for at most 2048 values at a time; the last block is whatever remains.
            Sounds.Current.Mixer.Mix(samples.AsSpan(done, Math.Min(2048, samples.Length - done)));
        }

        return samples;
    }

    private static float Loudest(float[] samples) => samples.Max(Math.Abs);

    /// <summary>
    /// Finds the last value that is more than silence and turns its index into seconds, dividing by
    /// two channels and the rate.
    /// </summary>
    private static double Length(float[] samples) => Array.FindLastIndex(samples, sample => Math.Abs(sample) > 1e-4) / 2.0 / SoundMixer.Rate;

    private float[] Play(int times, float pitch)
    {
        // All voices start before anything is mixed, so they sound on top of each other from the
        // first sample.
        for (var i = 0; i < times; i++)
        {
            effects.Play(place, pitch: pitch);
        }

        return Mix(2);
    }
}
