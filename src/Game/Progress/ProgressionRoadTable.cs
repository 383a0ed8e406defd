namespace Global;

/// <summary>The progression road: tiers of levels, each at so much experience in total.</summary>
public sealed class ProgressionRoadTable
{
    public List<ProgressionRoadTier> ProgressionRoadTiers { get; set; } = [];

    public int MaxLevel => Levels.Count();

    private IEnumerable<ProgressionRoadLevel> Levels => ProgressionRoadTiers.SelectMany(tier => tier.ProgressionRoadLevels);

    public ProgressionRoadLevel? GetLevel(int levelNum) => Levels.ElementAtOrDefault(levelNum - 1);

    /// <summary>The experience that leads to this level from the one before.</summary>
    public int GetRelativeLevelExpRequirement(int levelNum)
    {
        var level = Math.Clamp(levelNum, 2, Math.Max(2, MaxLevel));
        return (GetLevel(level)?.TotalExpRequired ?? 0) - (GetLevel(level - 1)?.TotalExpRequired ?? 0);
    }

    /// <summary>The first level that opens a feature; -1 when none does.</summary>
    public int GetLevelUnlock(string unlockableFeature) =>
        Levels.FirstOrDefault(level => level.UnlockableFeatures.Contains(unlockableFeature))?.LevelNum ?? -1;
}

public sealed class ProgressionRoadTier
{
    public int TierNum { get; set; }

    public string TierID { get; set; } = "";

    public List<ProgressionRoadLevel> ProgressionRoadLevels { get; set; } = [];
}

public sealed class ProgressionRoadLevel
{
    public int LevelNum { get; set; }

    public int TotalExpRequired { get; set; }

    public List<EventReward> Rewards { get; set; } = [];

    public List<string> UnlockableFeatures { get; set; } = [];
}
