using BrastelApi;
using MorlenConnector;

namespace Game.Analytics;

/// <summary>Who a report is meant for. All of them are the game's own service.</summary>
public enum ReportChannel
{
    EventLog,
    Analytics,
    Crashes,
    Attribution,
    AppEvents,
}

/// <summary>One thing that the game told about its use.</summary>
public sealed record Report(DateTime Utc, ReportChannel Channel, string Name, IReadOnlyDictionary<string, string?> Values)
{
    public string? this[string key] => Values.GetValueOrDefault(key);

    /// <summary>In the service's store the names of other channels than the event log begin with their channel.</summary>
    public string StoredName => Channel == ReportChannel.EventLog ? Name : $"{Channel}/{Name}";

    public override string ToString() => $"{Name} {string.Join(", ", Values.Select(pair => $"{pair.Key}={pair.Value}"))}";
}

/// <summary>
/// The one way out for analytics, crash reports and attribution: the service's event log, which holds everything back
/// until the terms are accepted. The latest reports can be looked at.
/// </summary>
public sealed class Reports
{
    private const int Kept = 1000;

    private readonly Queue<Report> recent = new();

    public event Action<Report>? Added;

    public static Reports Current => World.Current.Get<Reports>();

    /// <summary>The oldest first. A game without a service lists its reports too, and sends none.</summary>
    public IReadOnlyCollection<Report> Recent => recent;

    internal static EventMethods? EventLog => Brastel.Instance?.Get<EventMethods>();

    public List<Report> Named(string name, ReportChannel channel = ReportChannel.EventLog) =>
        [.. recent.Where(report => report.Name == name && report.Channel == channel)];

    public void Send(ReportChannel channel, string name, TrackVars values)
    {
        var report = new Report(Clock.Current.UtcNow, channel, name, new OrderedDictionary<string, string?>(values.BackingMap));
        recent.Enqueue(report);
        if (recent.Count > Kept)
        {
            recent.Dequeue();
        }

        EventLog?.LogCustomEvent(report.StoredName, values);
        Added.Raise("[Reports] listener", report);
    }

    /// <summary>Reporting runs inside matches and purchases, and must never be what ends one.</summary>
    internal static void Safely(string what, Action report)
    {
        try
        {
            report();
        }
        catch (Exception error)
        {
            Log.Exception($"[Analytics] {what}", error);
        }
    }
}
