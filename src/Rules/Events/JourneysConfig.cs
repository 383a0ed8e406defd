namespace Global;

/// <summary>Where a round's node stands on the map.</summary>
public enum NodeLocation
{
    None = 0,
    Left = 1,
    Right = 2,
    Final = 3,
    Start = 4,
}

/// <summary>One round of a journey.</summary>
public sealed class JourneysConfig
{
    public GamePlayType GamePlayType { get; set; }

    public int ScoreTarget { get; set; } = 100;

    /// <summary>The bot's aim as a share of the player's usual score.</summary>
    public float AIDifficulty { get; set; } = 0.5f;

    public bool DisplayReward { get; set; }

    public List<EventReward> Rewards { get; set; } = [];

    public List<EventEntryCost> EntryCost { get; set; } = [];

    public bool PurchaseReEntry { get; set; }

    public List<EventEntryCost> ReEntryCost { get; set; } = [];

    public NodeLocation NodeLocation { get; set; } = NodeLocation.Left;
}
