using Engine;

/// <summary>Tells that a task or an achievement reached its next step.</summary>
public sealed class TrackedStatNotification : SceneComponent
{
    public void Initialise(string statName, float fromValue, float toValue)
    {
    }

    public void Activate()
    {
    }

    /// <summary>Called by the animation.</summary>
    public void TriggerProgressBarAnim()
    {
    }

    /// <summary>Called by the animation.</summary>
    public void TriggerTransitionToCompletedAnim()
    {
    }

    /// <summary>Called by the animation.</summary>
    public void CleanUpOverlay() => Object.Destroy();
}
