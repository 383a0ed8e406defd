using Game.Analytics;
using MorlenConnector;
using ServiceWrappers;

/// <summary>
/// What the game tells about its use. One method an event; callers know nothing of where it goes, and never hear of a
/// failure. <see cref="Reports"/> lists what was told.
/// </summary>
public sealed partial class AnalyticsInterface
{
    private const int MostParameters = 25;

    public static AnalyticsInterface Instance => World.Current.Get<AnalyticsInterface>();

    private static QvPrivateUserStateData State => UserStateUtil.Data;

    private static AttributionManager Attribution => AttributionManager.Instance;

    /// <summary>Ties the events of one chain together, such as a purchase and what it gave.</summary>
    public static string GetNewLinkID() => Guid.NewGuid().ToString("N");

    /// <summary>The event log gets all values, the analytics service the first 25.</summary>
    public void LogEvent(string name, IReadOnlyDictionary<string, object>? eventData = null) => Reports.Safely(name, () =>
    {
        var values = TrackVars.Create();
        foreach (var (key, value) in eventData ?? new EventData())
        {
            values.Add(key, EventData.TextOf(value));
        }

        Reports.Current.Send(ReportChannel.EventLog, name, values);
        if (Reports.EventLog == null)
        {
            return;
        }

        if (eventData == null)
        {
            AnalyticsServiceWrapper.LogEvent(name, "", "");
        }
        else
        {
            AnalyticsServiceWrapper.LogEvent(name, [.. eventData.Take(MostParameters).Select(ToParameter)]);
        }
    });

    private static ParameterWrapper ToParameter(KeyValuePair<string, object> pair) => pair.Value switch
    {
        bool flag => new(pair.Key, flag ? "true" : "false"),
        decimal amount => new(pair.Key, (long)amount),
        double fraction => new(pair.Key, fraction),
        var other => new(pair.Key, EventData.TextOf(other)),
    };

    /// <param name="then">What else belongs to the event: counts, milestones and tracking events.</param>
    private void Send(string name, Func<EventData, EventData> fill, Action? then = null)
    {
        Reports.Safely(name, () => LogEvent(name, fill([])));
        if (then != null)
        {
            Reports.Safely(name, then);
        }
    }
}
