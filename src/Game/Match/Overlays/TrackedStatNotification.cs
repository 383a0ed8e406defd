using Game.Match.Overlays;

/// <summary>Tells that a task or an achievement reached its next step. It waits hidden until it is its turn.</summary>
public sealed class TrackedStatNotification : SceneComponent
{
    public required SceneObject Root { get; init; }

    public required ClipPlayer Clips { get; init; }

    public required DailyTasksCompletedNotification CompletedNotification { get; init; }

    public void Initialise(string statName, float fromValue, float toValue)
    {
        CompletedNotification.Initialise(statName, fromValue, toValue);
        Root.Active = false;
    }

    public void Activate()
    {
        if (CompletedNotification.IsClaimed)
        {
            CleanUpOverlay();
            return;
        }

        Root.Active = true;
        Clips.Play();
    }

    /// <summary>Cuts it short.</summary>
    public void Leave()
    {
        if (this.Alive())
        {
            Clips.Time = Math.Max(Clips.Time, TrackedStatLook.Leaves);
        }
    }

    /// <summary>Called by the animation.</summary>
    public void TriggerProgressBarAnim() => CompletedNotification.TriggerProgressBarAnim();

    /// <summary>Called by the animation.</summary>
    public void TriggerTransitionToCompletedAnim() => CompletedNotification.TriggerTransitionToCompletedAnim();

    /// <summary>Called by the animation.</summary>
    public void CleanUpOverlay() => Object.Destroy();
}
