using Service.Files;

namespace Service.Statistics;

/// <summary>How a change and the value so far become the new value.</summary>
public enum StatisticRule
{
    Add,
    Set,
    Max,
    Min,
    Avg,
    Streak,
}

/// <param name="Name">What is counted.</param>
/// <param name="Rivalry">Kept between a player and each rival, not for the player alone.</param>
/// <param name="Ranked">Has leaderboards.</param>
public sealed record StatisticEntry(string Name, StatisticRule Rule, bool Rivalry = false, bool Ranked = false);

/// <summary>All statistics that games may change, and the variants in which each may be kept.</summary>
public sealed record StatisticRules(List<string> Suffixes, List<StatisticEntry> Statistics)
{
    private const string DefaultSuffix = "default";

    public static StatisticRules Read(string text)
    {
        var rules = ContentJson.Read<StatisticRules>(text);
        var twice = rules.Statistics.GroupBy(entry => entry.Name).FirstOrDefault(same => same.Count() > 1);
        return twice == null ? rules : throw ContentJson.Bad(text, twice.Key, "There are two statistics of this name.");
    }

    /// <summary>Finds the rule of a full name such as "totalscore:global".</summary>
    public StatisticEntry? Find(string? fullName)
    {
        var parts = (fullName ?? "").Split(':');
        return parts.Length == 2 && (parts[1] == DefaultSuffix || Suffixes.Contains(parts[1]))
            ? Statistics.Find(entry => entry.Name == parts[0])
            : null;
    }
}
