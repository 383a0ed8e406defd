/// <summary>Everything that can be won.</summary>
[Awaits(Feature.Progress, "six tile backs written in code")]
public sealed class ProgressionRewardTable
{
    public const string TileBackPrefix = "TileBack_";

    /// <summary>The tile backs.</summary>
    public IReadOnlyList<ProgressionRewardUnlockable> Unlockables { get; } =
        [.. new[] { "Classic", "Berry", "Night", "Mint", "Sunset", "Lagoon" }.Select(name => new ProgressionRewardUnlockable(name))];

    public List<PvPChest> PvPChests { get; set; } = [];

    public List<DailyChallengeReward> DailyChallengeRewards { get; set; } = [];

    /// <summary>By its full id or its bare name; an unknown one gives the classic tile back.</summary>
    public ProgressionRewardUnlockable? GetUnlockable(string? id)
    {
        if (string.IsNullOrEmpty(id))
        {
            Log.Warning($"ProgressionRewardTable: <color=orange>Supplied ID '{id}' is null or empty.</color>");
            return null;
        }

        var fullId = id.StartsWith(TileBackPrefix, StringComparison.Ordinal) ? id : TileBackPrefix + id;
        return Unlockables.FirstOrDefault(unlockable => unlockable.UnlockableID == fullId) ?? Unlockables[0];
    }
}

/// <summary>The look of a player's tiles.</summary>
public sealed record ProgressionRewardUnlockable(string UnlockableName)
{
    public string UnlockableID => ProgressionRewardTable.TileBackPrefix + UnlockableName;

    public TileStyle Style => TileStyle.Named(UnlockableName.ToLowerInvariant());
}

/// <summary>A chest that points fill.</summary>
public sealed class PvPChest
{
    public string ChestName { get; set; } = "";

    public int Threshold { get; set; }

    public List<EventReward> Rewards { get; set; } = [];
}

/// <summary>A tile back for so many daily challenges in a row.</summary>
public sealed class DailyChallengeReward
{
    public int ClaimDay { get; set; }

    public EventReward? Reward { get; set; }
}
