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
    private Task<Loudspeaker?>? opening;

    public static Sounds Current => World.Current.Get<Sounds>();

    public event Action<PlayedSound>? Played;

    public SoundMixer Mixer { get; } = new();

    /// <summary>Set it where somebody other than the loudspeakers takes the mixer's samples.</summary>
    public bool IsListenedTo { get; set; }

    /// <summary>Silence while the game is out of sight. It goes on where it was.</summary>
    public void Pause(bool paused)
    {
        if (opening is { IsCompleted: true })
        {
            opening.Result?.Pause(paused);
        }
    }

    public void Dispose() => opening?.Result?.Dispose();

    internal void Play(SoundSource source, SoundClip clip, float volume, float pitch)
    {
        Played?.Invoke(new PlayedSound(Clock.Current.GameTime, clip, source, volume, pitch));
        if (!App.BatchMode)
        {
            // Some machines take their time over it.
            opening ??= Task.Run(() => Loudspeaker.Open(Mixer));
        }

        var isHeard = IsListenedTo || opening is { IsCompleted: false } or { Result: not null };
        if (isHeard && pitch > 0)
        {
            clip.Decode();
            Mixer.Add(new Voice(clip, source, volume, pitch));
        }
    }

    internal void Stop(SoundSource source) => Mixer.Stop(source);
}
