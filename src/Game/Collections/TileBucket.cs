namespace Global;

/// <summary>A tile back that the player collects cards for.</summary>
public sealed class TileBucket
{
    public string TileCollectedID { get; set; } = "";

    /// <summary>As they were when the player began to collect.</summary>
    public ShardRarityThresholdSettings ShardThresholdSettings { get; set; } = new();
}

/// <summary>How many cards of each rarity complete one; without effect unless active.</summary>
public sealed class ShardRarityThresholdSettings
{
    public bool SettingsActive { get; set; }

    public int CommonShardThreshold { get; set; }

    public int RareShardThreshold { get; set; }

    public int EpicShardThreshold { get; set; }

    public int For(Rarity rarity) => rarity.Choose(CommonShardThreshold, RareShardThreshold, EpicShardThreshold);
}

/// <param name="ShardAmount">The copies collected; -1 once there are enough.</param>
public sealed record ShardAndAmount(string ShardID, int ShardAmount)
{
    public override string ToString() => $"ShardID: {ShardID} Amount: {ShardAmount}";
}

/// <summary>One album of the collections page.</summary>
public sealed record AlbumData(string UnlockableID = "", int ShardThreshold = 0, bool NewAlbum = false);
