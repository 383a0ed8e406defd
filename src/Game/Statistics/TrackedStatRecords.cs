/// <summary>Keeps the player's records in step with the table of statistics.</summary>
internal static class TrackedStatRecords
{
    /// <summary>Afterwards each statistic of the table has a record, and nothing else has.</summary>
    public static void Align(QvPrivateUserStateData data, TrackedStatsTable table)
    {
        // The older form is read only while there are no newer records, so progress made since
        // isn't overwritten. Names the table no longer has are converted too, and dropped by the
        // last loop.
        if (data.TrackedStatsUserstates is not { Count: > 0 })
        {
            data.TrackedStatsUserstates = (data.TrackedStats ?? []).ToDictionary(old => old.Key, old => FromOlderForm(old.Key, old.Value));
        }

        var records = data.TrackedStatsUserstates;
        foreach (var name in table.TrackedStats.Keys)
        {
            records.TryAdd(name, new TrackedStatUserstate());
        }

        foreach (var name in records.Keys.Except(table.TrackedStats.Keys).ToList())
        {
            records.Remove(name);
        }
    }

    private static TrackedStatUserstate FromOlderForm(string name, Dictionary<string, long> old)
    {
        var stat = new TrackedStatUserstate
        {
            CurrentValue = Read("currentValue"),
            CurrentLevel = Read("currentLevel"),
            LastLevelClaimed = Read("lastLevelUpgrade", -1),
        };
        var isTimed = name.StartsWith("gameplay", StringComparison.Ordinal) || name.StartsWith("social", StringComparison.Ordinal);
        var (year, month, day) = (Read("resetYear"), Read("resetMonth"), Read("resetDay"));
        // The ranges are tested first because DaysInMonth throws for a year or month outside them.
        if (isTimed && year is >= 1 and <= 9999 && month is >= 1 and <= 12 && day >= 1 && day <= DateTime.DaysInMonth(year, month))
        {
            stat.ResetDate = new DateTime(year, month, day);
        }

        return stat;

        // Numbers too large for int stop at its limits. Missing date parts become 0, which fails
        // the check above, so ResetDate keeps the largest date.
        int Read(string key, int otherwise = 0) => int.CreateSaturating(old.GetValueOrDefault(key, otherwise));
    }
}
