/// <summary>
/// Sorts a kind's happenings anew when one of them starts or ends. It looks at the service's clock instead of counting
/// seconds, so a machine that has slept is right again at once.
/// </summary>
internal sealed class HappeningsEventTimedRefresh
{
    private readonly Dictionary<EventMethodsBase, DateTime> nextChanges = [];
    private DateTime nextChange = DateTime.MaxValue;

    public void AddEventsForRefreshBehaviour(EventMethodsBase gameEvent)
    {
        var now = ServerTimeUtil.GetServerTime();
        nextChanges[gameEvent] = gameEvent.GetAllEvents()
            .SelectMany(happening => new[] { happening.StartTimeUtc, happening.EndTimeUtc })
            .Where(moment => moment >= now)
            .DefaultIfEmpty(DateTime.MaxValue)
            .Min();
        nextChange = nextChanges.Values.Min();
        var wait = nextChange - now;
        Log.Info($"[{nameof(HappeningsEventTimedRefresh)}]: Next state change for Happening event in "
            + $"{(long)wait.TotalHours}h {wait.Minutes}m {wait.Seconds}s");
    }

    /// <summary>Called every frame.</summary>
    public void Step()
    {
        var now = nextChanges.Count > 0 ? ServerTimeUtil.GetServerTime() : DateTime.MinValue;
        if (now > nextChange)
        {
            RefreshThoseDue(now);
        }
    }

    private void RefreshThoseDue(DateTime now)
    {
        foreach (var (kind, _) in nextChanges.Where(next => now > next.Value).ToList())
        {
            AddEventsForRefreshBehaviour(kind);
            kind.RefreshHappeningsCache();
        }
    }
}
