/// <summary>The player's two goals of the day, one among people and one in matches.</summary>
internal sealed class TimedGoals(TrackedStatsTable table, QvPrivateUserStateData data)
{
    public string this[TrackedStatType type]
    {
        get => (type == TrackedStatType.TimedGoalSocial ? data.TimedGoalSocial : data.TimedGoalGameplay) ?? "";
        private set
        {
            if (type == TrackedStatType.TimedGoalSocial)
            {
                data.TimedGoalSocial = value;
            }
            else
            {
                data.TimedGoalGameplay = value;
            }
        }
    }

    /// <summary>There is no goal of that kind, or its day is over.</summary>
    public bool IsDue(TrackedStatType type)
    {
        var name = this[type];
        if (table.GetTrackedStatInfo(name) is not { Usable: true })
        {
            return true;
        }

        var end = data.TrackedStatsUserstates[name].ResetDate;
        if (end == DateTime.MaxValue)
        {
            Log.Info($"[StatsManager]:<color=yellow> Validated daily goal, date broken! - {name}</color>");
            return true;
        }

        return !ServerTimeUtil.GetServerTime().IsBefore(end, TimeSpan.FromDays(1));
    }

    /// <summary>Gives another goal than the last, until the next midnight of the service. Without a choice the last comes again.</summary>
    public void Replace(TrackedStatType type)
    {
        var last = this[type];
        Reset(last);
        var open = table.TrackedStats
            .Where(stat => stat.Value.Usable && stat.Value.Type == type && CanBeReached(stat.Key))
            .Select(stat => stat.Key)
            .ToList();
        if (open.Count > 1)
        {
            open.Remove(last);
        }

        this[type] = open.ElementAtOrDefault(new SeededRandom(Clock.Current.UtcNow.Millisecond).Range(0, open.Count)) ?? "";
        Reset(this[type])?.ResetDate = ServerTimeUtil.GetServerTime().Date.AddDays(1);
    }

    private static bool CanBeReached(string name) =>
        StatsManager.Instance.IsTrackedStatUnlocked(name) && !StatsManager.Instance.IsOutOfReach(name);

    private TrackedStatUserstate? Reset(string name)
    {
        // The daily tasks count with the same records, and one that began anew could be claimed twice in a day.
        var stat = data.TrackedStatsUserstates.GetValueOrDefault(name);
        if (!data.DailyTasksUserstate.ActiveTaskStats.Contains(name))
        {
            stat?.ResetState();
        }

        return stat;
    }
}
