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
    private const int BufferMilliseconds = 24;

    private readonly SoundMixer mixer;
    private readonly float[] samples = new float[MostFrames * 2];
    private readonly GCHandle self;
    private readonly ManualResetEventSlim isSilent = new();
    private SDL_AudioStream* stream;
    private float presence;
    private volatile bool isClosing;

    private Loudspeaker(SoundMixer mixer)
    {
        this.mixer = mixer;
        self = GCHandle.Alloc(this);
    }

    /// <summary>Null while the machine has no sound.</summary>
    public static Loudspeaker? Open(SoundMixer mixer, out string? error)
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
            error = SDL_GetError();
            loudspeaker.Dispose();
            return null;
        }

        error = null;
        SDL_ResumeAudioStreamDevice(loudspeaker.stream);
        return loudspeaker;
    }

    /// <summary>Fades out before, as what breaks off crackles.</summary>
    public void Dispose()
    {
        if (stream != null)
        {
            isClosing = true;
            if (isSilent.Wait(4 * BufferMilliseconds))
            {
                Thread.Sleep(2 * BufferMilliseconds);
            }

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
        var wanted = isClosing ? 0 : 1;
        var step = (wanted - presence) / frames;
        mixer.BeginBuffer();
        while (frames > 0)
        {
            var part = samples.AsSpan(0, Math.Min(frames, MostFrames) * 2);
            if (presence == 0 && wanted == 0)
            {
                // What plays keeps its place until it is heard again.
                part.Clear();
            }
            else
            {
                mixer.Mix(part);
                presence = Fade(part, presence, step);
            }

            fixed (float* data = part)
            {
                SDL_PutAudioStreamData(stream, (nint)data, part.Length * sizeof(float));
            }

            frames -= part.Length / 2;
        }

        presence = wanted;
        if (wanted == 0)
        {
            isSilent.Set();
        }
    }

    /// <summary>Returns how much of the sound is there after it.</summary>
    private static float Fade(Span<float> part, float presence, float step)
    {
        for (var i = 0; i < part.Length && step != 0; i += 2)
        {
            presence += step;
            part[i] *= presence;
            part[i + 1] *= presence;
        }

        return presence;
    }
}
