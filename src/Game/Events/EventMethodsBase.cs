using BrastelApi.Happenings;

/// <summary>
/// What one kind of timed event has going on. There are no such events yet, so nothing ever is; whoever asks finds the
/// final questions here.
/// </summary>
[Awaits(Feature.Events, "never a happening, reward or content")]
public abstract class EventMethodsBase
{
    public bool HasActiveHappening() => HasActiveHappening(out _);

    public virtual bool HasActiveHappening(out HappeningData? happening)
    {
        happening = null;
        return false;
    }

    /// <summary>The first one that is over and whose rewards still wait for the player.</summary>
    public virtual bool HasRewardHappening(out HappeningData? happening)
    {
        happening = null;
        return false;
    }

    /// <summary>The rules and rewards of the one that is on now.</summary>
    public T? GetActiveEventContent<T>() where T : class => HasActiveHappening(out var happening) ? GetEventContent<T>(happening) : null;

    public virtual T? GetEventContent<T>(HappeningData? happening) where T : class => null;
}
