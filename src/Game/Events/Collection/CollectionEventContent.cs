public enum CollectionTheme
{
    None = 0,
    Music = 1,
    Forest = 2,
    Golf = 3,
}

/// <summary>How a collection event puts its things on the board, and what it gives for them.</summary>
public sealed class CollectionEventContent
{
    public string? PublicName { get; set; }

    public string? PrivateDescription { get; set; }

    public CollectionTheme Theme { get; set; }

    /// <summary>How often the intro may open by itself.</summary>
    public int IntroPopsLimit { get; set; }

    /// <summary>They lie on a line's last square, not anywhere.</summary>
    public bool ForceRight { get; set; } = true;

    public int MaxItemsPerPaidSwap { get; set; } = 2;

    /// <summary>The chances that a paid swap adds one item, two, and so on.</summary>
    public int[] PaidSwapItemWeights { get; set => field = value ?? []; } = [];

    public int WinBonus { get; set; } = 5;

    /// <summary>Takes the place of a tile back that the player has already.</summary>
    public EventReward? UnlockedTileFallbackReward { get; set; }

    /// <summary>The cheapest first.</summary>
    public List<RewardTier> RewardTiers { get; set; } = [];

    public bool LeaderboardsEnabled { get; set; }

    public int CollectablesToJoinLeaderboard { get; set; }

    public List<LeaderboardBucket> LeaderboardBuckets { get; set => field = value ?? []; } = [];

    /// <summary>Like the other paths, a template below "Collection/".</summary>
    public string? HomeBadgeFilePath { get; set; }

    public string? IntroPopupFilePath { get; set; }

    public string? ExplanationPopupFilePath { get; set; }

    public string? ProgressPopupFilePath { get; set; }

    public string? CompletedPopupFilePath { get; set; }

    public string? EndedPopupFilePath { get; set; }
}

/// <summary>What so many collected items give.</summary>
public sealed record RewardTier(int ItemsNeeded, EventReward Reward);
