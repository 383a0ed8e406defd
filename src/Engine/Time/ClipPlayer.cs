using Base;

namespace Engine;

/// <summary>Plays clips on its object: one at a time, with others queued behind it.</summary>
public sealed class ClipPlayer : SceneComponent
{
    /// <summary>Loops up to so many seconds come to rest at their end; longer ones slow down wherever they are.</summary>
    private const float ShortLoop = 3;

    private readonly Dictionary<string, Clip> clips = [];
    private readonly Queue<(Clip Clip, float Fade)> queue = new();
    private readonly Dictionary<(string, string), float> shown = [];
    private Dictionary<(string, string), float> fadingFrom = [];
    private float fade;
    private float fadePassed;
    private bool isFresh;

    public ClipPlayer(params Clip[] clips)
    {
        foreach (var clip in clips)
        {
            Add(clip);
        }

        Default = clips.FirstOrDefault();
    }

    /// <summary>All that it can play by name.</summary>
    public IReadOnlyCollection<Clip> Clips => clips.Values;

    /// <summary>What <see cref="Play()"/> plays.</summary>
    public Clip? Default { get; set; }

    /// <summary>Plays the default clip each time it is enabled.</summary>
    public bool PlaysAtOnce { get; init; }

    /// <summary>Its loops go on while the window is left alone, as a sign of work under way does.</summary>
    public bool NeverRests { get; init; }

    public Clip? Current { get; private set; }

    /// <summary>Seconds into the current clip; it can be set.</summary>
    public float Time { get; set; }

    /// <summary>0 holds the clip where it is.</summary>
    public float Speed { get; set; } = 1;

    public bool IsPlaying => Current != null;

    // Clips move after the frame hooks and the tweens, but before anything else that comes late.
    protected internal override int Order => -1000;

    public void Add(Clip clip) => clips[clip.Name] = clip;

    public Clip? Find(string name) => clips.GetValueOrDefault(name);

    public bool Playing(string name) => Current?.Name == name;

    public bool Playing(Clip? clip) => clip != null && Current == clip;

    public void Play() => Play(Default);

    public void Play(string name, float from = 0)
    {
        if (Find(name) is { } clip)
        {
            Play(clip, from);
        }
        else
        {
            Log.Miss($"[ClipPlayer] '{Object.Name}' has no clip '{name}'.");
        }
    }

    /// <summary>Plays a clip from a time on, in place of the current and the queued ones. Its first picture shows at once.</summary>
    public void Play(Clip? clip, float from = 0)
    {
        queue.Clear();
        fade = 0;
        Begin(clip, from);
    }

    /// <summary>Goes over into another clip without a jump.</summary>
    public void CrossFade(Clip clip, float seconds)
    {
        queue.Clear();
        FadeFromHere(seconds);
        Begin(clip, 0);
    }

    /// <summary>Plays a clip when the current one has ended.</summary>
    public void Queue(Clip clip, float crossFade = 0)
    {
        if (IsPlaying)
        {
            queue.Enqueue((clip, crossFade));
        }
        else
        {
            Play(clip);
        }
    }

    public void Stop()
    {
        Current = null;
        queue.Clear();
    }

    /// <summary>Shows a clip's picture at a time without playing it.</summary>
    public void Sample(Clip clip, float at) => Show(clip, at);

    protected internal override void Enable()
    {
        if (PlaysAtOnce)
        {
            Play();
        }
    }

    protected internal override void Disable() => Stop();

    protected internal override void LateFrame()
    {
        // Held on its first picture, a clip has not begun.
        if (Current is not { } clip || (isFresh && Speed == 0))
        {
            return;
        }

        var step = isFresh ? 0 : Clock.Current.FrameTime * Speed;
        if (clip.Loops && !NeverRests && !isFresh)
        {
            step = Idly(clip, step);
            if (step == 0)
            {
                return;
            }
        }

        // Events at the very start belong to the first picture.
        var before = isFresh ? Time - 1e-4f : Time;
        isFresh = false;
        Time += step;
        fadePassed += step;
        if (clip.Loops && clip.Length > 0 && Time >= clip.Length)
        {
            Call(clip, before, float.PositiveInfinity);
            if (Current != clip || isFresh)
            {
                // A handler plays something else from here on.
                return;
            }

            before = -1e-4f;
            Time %= clip.Length;
        }

        // Steps may add up to a hair less than the length, and an event at the very end must not be lost to that.
        if (!clip.Loops && Time >= clip.Length - 1e-4f)
        {
            Time = Math.Max(Time, clip.Length);
        }

        Show(clip, Time);
        Call(clip, before, Time);
        if (Current == clip && !clip.Loops && Time >= clip.Length)
        {
            End();
        }
    }

    private float Idly(Clip clip, float step)
    {
        var life = Stage.Liveliness;
        if (clip.Length > ShortLoop)
        {
            return step * life.Pace;
        }

        return !life.IsAwake && Time + step >= clip.Length ? 0 : step;
    }

    private void Begin(Clip? clip, float from)
    {
        Current = clip;
        Time = from;
        isFresh = true;
        if (clip is { Loops: true })
        {
            Object?.Stage?.Liveliness.Wake();
        }

        if (clip != null)
        {
            Show(clip, from);
        }
    }

    private void End()
    {
        if (queue.TryDequeue(out var next))
        {
            FadeFromHere(next.Fade);
            Begin(next.Clip, 0);
        }
        else
        {
            Current = null;
        }
    }

    private void FadeFromHere(float seconds)
    {
        fade = seconds;
        fadePassed = 0;
        fadingFrom = new Dictionary<(string, string), float>(shown);
    }

    private void Show(Clip clip, float time)
    {
        foreach (var track in clip.Tracks)
        {
            var key = (track.Child, track.Kind);
            var value = track.At(time);
            if (fadePassed < fade && fadingFrom.TryGetValue(key, out var from))
            {
                value = from + (value - from) * (fadePassed / fade);
            }

            if (Target(track) is { } target)
            {
                shown[key] = value;
                track.Set(target, value);
            }
        }
    }

    private SceneObject? Target(ClipTrack track)
    {
        var here = Object;
        foreach (var name in track.Path)
        {
            here = here?.Children.FirstOrDefault(child => child.Name == name);
        }

        return here;
    }

    private void Call(Clip clip, float after, float until)
    {
        foreach (var happening in clip.Events)
        {
            if (happening.Time > after && happening.Time <= until)
            {
                ClipHandlers.Call(Object, happening);
            }
        }
    }
}
