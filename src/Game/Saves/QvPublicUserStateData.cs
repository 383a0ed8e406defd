using System.Text.Json.Serialization;
using static Tally;

/// <summary>What other players may know of this one.</summary>
public sealed class QvPublicUserStateData : CountedDocument
{
    public const string ClassicTileback = RewardTerms.TILEBACK_CLASSIC_ID;

    [JsonPropertyName("_currentTileback")]
    public string CurrentTileback { get; set; } = ClassicTileback;

    /// <summary>-1 before chat is unlocked, 0 when the player wants none, else 1.</summary>
    [JsonPropertyName("_chatPermissionlevel")]
    public int ChatPermissionLevel { get; set; } = -1;

    /// <summary>Others can challenge the player.</summary>
    [JsonPropertyName("_isPlayable")]
    public bool IsPlayable { get; set; } = true;

    /// <summary>Gold, silver and bronze.</summary>
    [JsonPropertyName("_collectionEventMedals"), Apart(Adds)]
    public int[] CollectionEventMedals { get; set; } = [0, 0, 0];

    [JsonPropertyName("_publicLevel")]
    public int PublicLevel { get; set; } = 1;
}
