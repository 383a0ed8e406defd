/// <summary>Reports milestones of a player to whoever pays for bringing players in.</summary>
[Awaits(Feature.Analytics, "its methods are empty")]
public sealed class AttributionManager
{
    public static AttributionManager Instance => World.Current.Get<AttributionManager>();

    /// <summary>Posts a milestone at most once for each player.</summary>
    public void PostUniqueEvent(string eventName)
    {
    }

    /// <summary>Posts an event each time.</summary>
    public void PostEventToAttributionAndAppEvents(string eventName)
    {
    }
}
