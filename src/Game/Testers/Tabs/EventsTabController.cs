using Game.Analytics;
using Game.Testers;

namespace KOV.Quintle.Debug;

/// <summary>What the game has reported: to the event log, to analytics, and to the others.</summary>
internal sealed class EventsTabController : EntriesTab
{
    protected override void Start() => Reports.Current.Added += WhileAlive<Report>(_ => Changed());

    protected override List<Entry> Read() => [.. Reports.Current.Recent.Select(EntryOf)];

    private static Entry EntryOf(Report report)
    {
        var values = report.Values.Select(pair => $"\n{pair.Key} = {pair.Value}");
        return new Entry(report.Utc, Math.Min((int)report.Channel, 2), report.StoredName + string.Concat(values));
    }
}
