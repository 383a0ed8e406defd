using Base;

namespace Engine;

/// <summary>A clip that was played, and when.</summary>
public readonly record struct PlayedSound(double GameTime, SoundClip Clip, SoundSource Source, float Volume, float Pitch);

/// <summary>
/// Plays sounds on this machine's loudspeakers. Without a window nothing is heard, but <see cref="Played"/> tells all
/// the same, and a test can listen to what the mixer makes.
/// </summary>
public sealed class Sounds : IDisposable
{
    private const double SilenceKept = 10;

    private Task<Loudspeaker?>? output;
    private Task released = Task.CompletedTask;
    private double lastHeard;
    private bool isPaused;

    public static Sounds Current => World.Current.Get<Sounds>();

    public event Action<PlayedSound>? Played;

    public SoundMixer Mixer { get; } = new();

    /// <summary>Set it where somebody other than the loudspeakers takes the mixer's samples.</summary>
    public bool IsListenedTo { get; set; }

    /// <summary>Silence while the game is out of sight. It goes on where it was.</summary>
    public void Pause(bool paused)
    {
        isPaused = paused;
        if (paused)
        {
            LetGo();
        }
        else if (Mixer.VoiceCount > 0)
        {
            TakeOutput();
        }
    }

    /// <summary>To be called in each frame: a sound card that is silent for a while may sleep.</summary>
    public void Step()
    {
        if (Mixer.VoiceCount > 0)
        {
            lastHeard = Clock.Current.RealTime;
        }
        else if (Clock.Current.RealTime > lastHeard + SilenceKept)
        {
            LetGo();
        }
    }

    public void Dispose()
    {
        LetGo();
        released.Wait();
    }

    internal void Play(SoundSource source, SoundClip clip, float volume, float pitch)
    {
        Played?.Invoke(new PlayedSound(Clock.Current.GameTime, clip, source, volume, pitch));
        lastHeard = Clock.Current.RealTime;
        TakeOutput();
        var isHeard = IsListenedTo || isPaused || output is { IsCompleted: false } or { Result: not null };
        if (isHeard && pitch > 0)
        {
            clip.Decode();
            Mixer.Add(new Voice(clip, source, volume, pitch));
        }
    }

    internal void Stop(SoundSource source) => Mixer.Stop(source);

    private void TakeOutput()
    {
        if (!App.BatchMode && !isPaused)
        {
            // Some machines take their time over it.
            output ??= released.ContinueWith(_ => Loudspeaker.Open(Mixer), TaskScheduler.Default);
        }
    }

    /// <summary>A machine that has no output isn't asked again.</summary>
    private void LetGo()
    {
        if (output is { IsCompleted: false } or { Result: not null })
        {
            released = output.ContinueWith(taken => taken.Result?.Dispose(), TaskScheduler.Default);
            output = null;
        }
    }
}
