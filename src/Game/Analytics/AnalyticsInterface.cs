/// <summary>What the game tells about its use. One method an event; callers know nothing of where it goes.</summary>
[Awaits(Feature.Analytics, "its methods are empty")]
public sealed partial class AnalyticsInterface
{
    public static AnalyticsInterface Instance => World.Current.Get<AnalyticsInterface>();

    /// <summary>Ties the events of one chain together, such as a purchase and what it gave.</summary>
    public static string GetNewLinkID() => Guid.NewGuid().ToString("N");

    public void LogEvent(string name, IReadOnlyDictionary<string, object>? eventData = null)
    {
    }
}
