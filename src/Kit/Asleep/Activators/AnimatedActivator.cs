/*
 * Shows and hides an object through its Animator, in routines that span frames. Show and Hide
 * share Begin, which starts Switch; that waits, sets the animator and finishes once the clip has
 * played.
 */
namespace LuneroCommon;

/// <summary>Shows and hides its object by an animator.</summary>
public sealed class AnimatedActivator : CustomActivator
{
    private const string TriggerRoutine = "SetTriggerWithDelay";

    public required Animator Animator { get; init; }

    /// <summary>In seconds, where the caller names none.</summary>
    public float DefaultDelay { get; init; }

    /// <summary>
    /// An explicit 0 beats the default: with a DefaultDelay of 2, Show(0) doesn't wait, Show()
    /// waits 2 seconds.
    /// </summary>
    public override void Show(float? delay = null, ActivatorCallback? callback = null) =>
        Begin(shown: true, delay ?? DefaultDelay, callback);

    public override void Hide(ActivatorCallback? callback = null) => Begin(shown: false, 0, callback);

    /// <summary>Plays one of the animator's other clips, in place of one that still waits.</summary>
    public void SetTrigger(string id, float delay)
    {
        // Stopped by name, so that a running Switch goes on.
        Stop(TriggerRoutine);
        Run(Pull(id, delay), TriggerRoutine);
    }

    private void Begin(bool shown, float delay, ActivatorCallback? callback)
    {
        // While the object is inactive nothing starts, and the callback isn't called.
        if (Object.ActiveInScene)
        {
            StopAll();
            Run(Switch(shown, delay, callback));
        }
    }

    private IEnumerable<Wait?> Switch(bool shown, float delay, ActivatorCallback? callback)
    {
        if (delay > 0)
        {
            yield return Wait.Seconds(delay);
        }

        Animator.Set(shown);
        // Done as the clip starts, so IsActive and the areas change before Finish calls back.
        Settle(shown);
        while (!(shown ? Animator.IsShown : Animator.IsHidden))
        {
            yield return null;
        }

        Finish(shown, callback);
    }

    private IEnumerable<Wait?> Pull(string id, float delay)
    {
        if (delay > 0)
        {
            yield return Wait.Seconds(delay);
        }

        Animator.Trigger(id);
    }
}
