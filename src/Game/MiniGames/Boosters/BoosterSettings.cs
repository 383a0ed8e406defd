using System.Text.Json.Serialization;

namespace RuruVeze;

public enum BoosterType
{
    Undo = 0,
    Shuffle = 1,
    Match = 2,
}

public sealed record BoosterSettings
{
    public bool Enabled { get; set; } = true;

    public BoosterType BoosterType { get; init; }

    /// <summary>Its name in the inventory.</summary>
    public string BoosterId { get; init; } = "";

    /// <summary>Of one use, when the player owns none.</summary>
    public int GemCost { get; init; }

    /// <summary>The first level that offers it, counted from 1.</summary>
    public int LevelUnlock { get; init; } = 1;

    /// <summary>What does its work in the level that is played.</summary>
    [JsonIgnore]
    public IBoosterController? Receiver { get; set; }
}
