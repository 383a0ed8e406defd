using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Base;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>This machine's sound output. It asks the mixer for samples on a thread of its own.</summary>
internal sealed unsafe class Loudspeaker : IDisposable
{
    private const int MostFrames = 1024;

    // About 23 ms: heard with the touch that caused it.
    private const string Buffer = "1024";

    private readonly SoundMixer mixer;
    private readonly float[] samples = new float[MostFrames * 2];
    private readonly GCHandle self;
    private SDL_AudioStream* stream;

    private Loudspeaker(SoundMixer mixer)
    {
        this.mixer = mixer;
        self = GCHandle.Alloc(this);
    }

    /// <summary>Null on a machine without sound.</summary>
    public static Loudspeaker? Open(SoundMixer mixer)
    {
        var loudspeaker = new Loudspeaker(mixer);
        var format = new SDL_AudioSpec { channels = 2, format = SDL_AUDIO_F32, freq = SoundMixer.Rate };
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, Buffer);
        if (OperatingSystem.IsLinux() && !Directory.Exists("/dev/snd"))
        {
            // Without a sound card, the system's library for it fills the terminal with its complaints.
            SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "pipewire,pulseaudio");
        }

        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
        {
            var self = GCHandle.ToIntPtr(loudspeaker.self);
            loudspeaker.stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill, self);
        }

        if (loudspeaker.stream == null)
        {
            Log.Warning("[Sound] No sound output was found: the game plays silently.");
            Log.Info($"[Sound] {SDL_GetError()}");
            loudspeaker.Dispose();
            return null;
        }

        SDL_ResumeAudioStreamDevice(loudspeaker.stream);
        return loudspeaker;
    }

    public void Dispose()
    {
        if (stream != null)
        {
            SDL_DestroyAudioStream(stream);
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
            stream = null;
        }

        self.Free();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(nint self, SDL_AudioStream* stream, int needed, int total) =>
        ((Loudspeaker)GCHandle.FromIntPtr(self).Target!).Fill(needed / (2 * sizeof(float)));

    private void Fill(int frames)
    {
        mixer.BeginBuffer();
        while (frames > 0)
        {
            var part = samples.AsSpan(0, Math.Min(frames, MostFrames) * 2);
            mixer.Mix(part);
            fixed (float* data = part)
            {
                SDL_PutAudioStreamData(stream, (nint)data, part.Length * sizeof(float));
            }

            frames -= part.Length / 2;
        }
    }
}
