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
    private const double BeforeNextTry = 30;

    private Task<Loudspeaker?>? output;
    private Task released = Task.CompletedTask;
    private double lastHeard;
    private double lastTried;
    private bool isPaused;
    private bool isMissed;

    public static Sounds Current => World.Current.Get<Sounds>();

    public event Action<PlayedSound>? Played;

    public SoundMixer Mixer { get; } = new();

    /// <summary>Set it where somebody other than the loudspeakers takes the mixer's samples.</summary>
    public bool IsListenedTo { get; set; }

    private bool HasNone => output is { IsCompleted: true, Result: null };

    /// <summary>Silence while the game is out of sight. It goes on where it was.</summary>
    public void Pause(bool paused)
    {
        isPaused = paused;
        AskAgain();
    }

    /// <summary>To be called in each frame: a sound card that is silent for a while may sleep.</summary>
    public void Step()
    {
        var now = Clock.Current.RealTime;
        if (HasNone)
        {
            // A headset may come at any time.
            if (now > lastTried + BeforeNextTry)
            {
                AskAgain();
            }
        }
        else if (Mixer.VoiceCount > 0)
        {
            lastHeard = now;
        }
        else if (now > lastHeard + SilenceKept)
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
        var isHeard = IsListenedTo || isPaused || (output != null && (!HasNone || source.Loops));
        if (isHeard && pitch > 0)
        {
            clip.Decode();
            Mixer.Add(new Voice(clip, source, volume, pitch));
        }
    }

    internal void Stop(SoundSource source) => Mixer.Stop(source);

    private void AskAgain()
    {
        LetGo();
        if (Mixer.VoiceCount > 0)
        {
            TakeOutput();
        }
    }

    private void TakeOutput()
    {
        if (!App.BatchMode && !isPaused && output == null)
        {
            // Some machines take their time over it.
            lastTried = Clock.Current.RealTime;
            output = released.ContinueWith(_ => Open(), TaskScheduler.Default);
        }
    }

    private Loudspeaker? Open()
    {
        var loudspeaker = Loudspeaker.Open(Mixer, out var error);
        if (error != null && !isMissed)
        {
            Log.Warning("[Sound] No sound output was found: the game plays silently until there is one.");
            Log.Info($"[Sound] {error}");
        }

        isMissed = error != null;
        return loudspeaker;
    }

    private void LetGo()
    {
        if (output != null)
        {
            released = output.ContinueWith(taken => taken.Result?.Dispose(), TaskScheduler.Default);
            output = null;
        }
    }
}
