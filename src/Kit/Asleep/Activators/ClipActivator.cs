namespace LuneroCommon;

/// <summary>What one player plays while the object comes, stays and goes.</summary>
public sealed record ActivatorClips(ClipPlayer Player, Clip? Show, Clip? Idle = null, Clip? Hide = null)
{
    /// <summary>Seconds before this part comes, where each has a delay of its own.</summary>
    public float DefaultDelay { get; init; }

    internal Clip? ClipFor(bool shown) => shown ? Show : Hide;
}

/// <summary>Shows and hides its object by clips. Without a clip it does so at once.</summary>
public abstract class ClipActivator(params ActivatorClips[] parts) : CustomActivator
{
    /// <summary>In seconds, between the clips.</summary>
    public float CrossfadeTime { get; init; }

    /// <summary>How fast the clips run: drawn anew for each.</summary>
    public Span AnimSpeed { get; init; } = 1;

    protected IReadOnlyList<ActivatorClips> Parts => parts;

    /// <summary>How long each part fades into its clip before the next one begins.</summary>
    protected virtual float FadeIn => 0;

    public override void Show(float? delay = null, ActivatorCallback? callback = null)
    {
        if (parts.All(part => part.Show == null))
        {
            callback?.Invoke();
            Object.Active = true;
        }
        else if (Object.ActiveInScene)
        {
            StopAll();
            Run(Switch(shown: true, delay, callback));
        }
    }

    /// <summary>Does nothing while the object is going already.</summary>
    public override void Hide(ActivatorCallback? callback = null)
    {
        if (parts.All(part => part.Hide == null))
        {
            callback?.Invoke();
            Object.Active = false;
        }
        else if (Object.ActiveInScene && !parts[0].Player.Playing(parts[0].Hide))
        {
            StopAll();
            Run(Switch(shown: false, null, callback));
        }
    }

    /// <summary>How long the whole object waits before it comes.</summary>
    protected virtual float DelayFor(float? asked) => asked ?? 0;

    /// <summary>Starts the parts in their order.</summary>
    protected virtual IEnumerable<Wait?> Switch(bool shown, float? delay, ActivatorCallback? callback)
    {
        if (shown && DelayFor(delay) is var wait and > 0)
        {
            foreach (var part in parts)
            {
                Freeze(part);
            }

            yield return Wait.Seconds(wait);
        }

        foreach (var part in parts)
        {
            Play(part, shown, FadeIn);
            if (FadeIn > 0)
            {
                yield return Wait.Seconds(FadeIn);
            }
        }

        foreach (var part in parts)
        {
            QueueIdle(part, shown);
        }

        Settle(shown);
        Run(UntilPlayed(shown, callback));
    }

    /// <summary>Shows how a part will begin, and holds it there.</summary>
    protected static void Freeze(ActivatorClips part)
    {
        part.Player.Play(part.Show);
        part.Player.Speed = 0;
    }

    protected void Play(ActivatorClips part, bool shown, float fade = 0)
    {
        if (part.ClipFor(shown) is { } clip)
        {
            part.Player.CrossFade(clip, fade);
            part.Player.Speed = AnimSpeed.Draw();
        }
    }

    protected void QueueIdle(ActivatorClips part, bool shown)
    {
        if (shown && part.Idle != null)
        {
            part.Player.Queue(part.Idle, CrossfadeTime);
        }
    }

    protected IEnumerable<Wait?> UntilPlayed(bool shown, ActivatorCallback? callback)
    {
        foreach (var part in parts)
        {
            while (part.Player.Playing(part.ClipFor(shown)))
            {
                yield return null;
            }
        }

        Finish(shown, callback);
    }
}
