using LuneroCommon;

/// <summary>When the player was asked for a rating.</summary>
public sealed class RateGameData
{
    public SerializableDateTime LastOfferedTime { get; set; } = new();

    public int AmountOffered { get; set; }
}
