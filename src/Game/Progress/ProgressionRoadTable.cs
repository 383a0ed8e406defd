using System.Text.Json.Serialization;

namespace Global;

/// <summary>The progression road: tiers of levels, each at so much experience in total.</summary>
public sealed class ProgressionRoadTable
{
    private ProgressionRoadLevel[]? levels;

    /// <summary>The service's table is ignored.</summary>
    [JsonIgnore]
    public bool UseLocalData { get; set; }

    /// <summary>The first tier has a banner too.</summary>
    public bool ShowFirstTitleOnRoad { get; set; } = true;

    public ProgressionRoadTier[] ProgressionRoadTiers
    {
        get;
        set => (field, levels) = (value, null);
    } = [];

    [JsonIgnore]
    public int MaxLevel => GetAllLevels().Length;

    public ProgressionRoadLevel[] GetAllLevels() => levels ??= [.. ProgressionRoadTiers.SelectMany(tier => tier.ProgressionRoadLevels)];

    public ProgressionRoadLevel? GetLevel(int levelNum) => GetAllLevels().ElementAtOrDefault(levelNum - 1);

    public ProgressionRoadTier? GetTier(int tierNum) => ProgressionRoadTiers.ElementAtOrDefault(tierNum - 1);

    /// <summary>The last tier for a level that none holds.</summary>
    public ProgressionRoadTier? GetTierForLevel(int levelNum) =>
        ProgressionRoadTiers.FirstOrDefault(tier => tier.ProgressionRoadLevels.Any(level => level.LevelNum == levelNum))
        ?? ProgressionRoadTiers.LastOrDefault();

    /// <summary>The experience that leads to this level from the one before.</summary>
    public int GetRelativeLevelExpRequirement(int levelNum)
    {
        GetExpBoundsForLevel(levelNum - 1, out var before, out var total);
        return total - before;
    }

    /// <summary>The totals at which the level begins and ends; for the last level those of the one before.</summary>
    public void GetExpBoundsForLevel(int levelNum, out int thisLevelExp, out int nextLevelExp)
    {
        var level = Math.Max(1, Math.Min(levelNum, MaxLevel - 1));
        thisLevelExp = GetLevel(level)?.TotalExpRequired ?? 0;
        nextLevelExp = GetLevel(level + 1)?.TotalExpRequired ?? 0;
    }

    public List<EventReward> GetLevelRewards(int levelNum) => GetLevel(levelNum)?.Rewards ?? [];

    /// <summary>The first level that opens a feature; -1 when none does.</summary>
    public int GetLevelUnlock(string unlockableFeature) =>
        Array.Find(GetAllLevels(), level => level.UnlockableFeatures.Contains(unlockableFeature))?.LevelNum ?? -1;

    /// <summary>The road ends before the first tier that has no frame.</summary>
    public void Import(ProgressionRoadTable received, ProgressionFramesTable frames)
    {
        if (UseLocalData)
        {
            return;
        }

        TableCheck.Require(
            TableCheck.IsFull(received.ProgressionRoadTiers) && received.ProgressionRoadTiers.All(tier => tier.IsSound),
            "A tier or a level is incomplete.");
        received.ProgressionRoadTiers = [.. received.ProgressionRoadTiers.TakeWhile(tier => frames.GetFrameForTier(tier.TierNum) != null)];
        var all = received.GetAllLevels();
        TableCheck.Require(all.Length > 1, "It has no way to go.");
        TableCheck.Require(
            all.Zip(all.Skip(1)).All(step => step.First.TotalExpRequired < step.Second.TotalExpRequired), "A level takes no experience.");
        ShowFirstTitleOnRoad = received.ShowFirstTitleOnRoad;
        ProgressionRoadTiers = received.ProgressionRoadTiers;
    }
}

public sealed class ProgressionRoadTier
{
    public int TierNum { get; set; }

    public string TierID { get; set; } = "";

    public ProgressionRoadLevel[] ProgressionRoadLevels { get; set; } = [];

    internal bool IsSound => ProgressionRoadLevels is [_, ..]
        && ProgressionRoadLevels.All(level => TableCheck.IsFull(level?.Rewards) && TableCheck.IsFull(level.UnlockableFeatures));

    public int GetFirstLevelNum() => ProgressionRoadLevels[0].LevelNum;

    public int GetLastLevelNum() => ProgressionRoadLevels[^1].LevelNum;
}

public sealed class ProgressionRoadLevel
{
    /// <summary>Counted through all tiers, from 1.</summary>
    public int LevelNum { get; set; }

    public int TotalExpRequired { get; set; }

    /// <summary>The player claims them on the road.</summary>
    public List<EventReward> Rewards { get; set; } = [];

    public List<string> UnlockableFeatures { get; set; } = [];
}
