/// <summary>Plays sounds and music by their tags, unless the player wants none.</summary>
public sealed class AudioManager : SceneComponent
{
    private const float Silence = -80;

    private readonly Dictionary<string, SoundClip[]> _audioEntries = [];
    private readonly SoundSource[] sources =
    [
        .. Enum.GetValues<AudioSourceChannel>().Select(channel => channel switch
        {
            AudioSourceChannel.LoopingPrimary => new SoundSource(Sounds.Current, SoundGroup.Effects, loops: true),
            AudioSourceChannel.LoopingSecondary => new SoundSource(Sounds.Current, SoundGroup.Music, loops: true),
            _ => new SoundSource(Sounds.Current, SoundGroup.Effects, loops: false),
        }),
    ];

    /// <summary>Null before the game has started.</summary>
    public static AudioManager? instance => World.Current.Find<AudioManager>();

    /// <summary>Asked at each sound.</summary>
    public required Func<bool> IsMuted { get; init; }

    /// <summary>Plays every clip of a tag.</summary>
    /// <param name="volume">1 when below 0, as is the pitch.</param>
    public void PlaySound(string tag, AudioSourceChannel channel = AudioSourceChannel.Primary, float volume = -1, float pitch = -1)
    {
        foreach (var clip in ClipsToPlay(tag))
        {
            PlaySound(clip, channel, volume, pitch);
        }
    }

    /// <summary>Plays one clip of a tag; nothing when it has fewer.</summary>
    public void PlaySound(string tag, int index, AudioSourceChannel channel = AudioSourceChannel.Primary, float volume = -1, float pitch = -1)
    {
        if (ClipsToPlay(tag).ElementAtOrDefault(index) is { } clip)
        {
            PlaySound(clip, channel, volume, pitch);
        }
    }

    public void PlaySound(SoundClip clip, AudioSourceChannel channel = AudioSourceChannel.Primary, float volume = -1, float pitch = -1)
    {
        if (!IsMuted())
        {
            GetSourceFromChannel(channel).Play(clip, volume < 0 ? 1 : volume, pitch < 0 ? 1 : pitch);
        }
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
        Run(Repeat());

        IEnumerable<Wait?> Repeat()
        {
            yield return Wait.Seconds(delay);
            var step = Wait.Seconds(tick);
            for (var height = pitch < 0 ? 1 : pitch; time > 0; time -= tick, height += pitchStep)
            {
                PlaySound(tag, channel, volume, height);
                yield return step;
            }
        }
    }

    public void StopSound(AudioSourceChannel channel) => GetSourceFromChannel(channel).Stop();

    /// <summary>Ends everything but the loops.</summary>
    public void StopAllSounds()
    {
        StopAll();
        foreach (var source in sources.Where(source => !source.Loops))
        {
            source.Stop();
        }
    }

    /// <summary>None when nobody knows the tag.</summary>
    public SoundClip[] GetClipsFromTag(string tag) => _audioEntries.GetValueOrDefault(tag ?? "", []);

    public SoundSource GetSourceFromChannel(AudioSourceChannel channel) =>
        sources.ElementAtOrDefault((int)channel) ?? sources[(int)AudioSourceChannel.Primary];

    /// <summary>Sets how loud a group is, in decibels: 0 leaves it as it is, -80 silences it.</summary>
    public void SetMixerGroupVolume(MixerGroup group, float volume)
    {
        SoundGroup? known = group switch
        {
            MixerGroup.Master => SoundGroup.Master,
            MixerGroup.Music => SoundGroup.Music,
            MixerGroup.SFX => SoundGroup.Effects,
            _ => null,
        };
        if (known is { } sounds)
        {
            Sounds.Current.Mixer.SetVolume(sounds, volume <= Silence ? 0 : MathF.Pow(10, volume / 20));
        }
        else
        {
            Log.Error("Invalid mixer group");
        }
    }

    protected override void Wake()
    {
        World.Current.Set(this);
        Stage.Scenes.Keep(Object);

        // Of two entries with the same tag, the first one counts.
        foreach (var entry in AudioLibrarySO.All().SelectMany(library => library._audioEntries))
        {
            _audioEntries.TryAdd(entry.tag, entry.clip);
        }
    }

    protected override void Frame() => Sounds.Current.Step();

    protected override void Paused(bool paused) => Sounds.Current.Pause(paused);

    private SoundClip[] ClipsToPlay(string tag)
    {
        if (!string.IsNullOrEmpty(tag) && !_audioEntries.ContainsKey(tag))
        {
            Log.Miss($"[AudioManager] There is no sound '{tag}'.");
        }

        return GetClipsFromTag(tag);
    }
}
