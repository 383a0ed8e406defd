using System.Text.Json.Serialization;
using LuneroCommon;

/// <summary>What there was between the player and one opponent.</summary>
public sealed class UserVersusInfo
{
    /// <summary>By the clock on the wall.</summary>
    [JsonPropertyName("_lastPlayedDate")]
    public SerializableDateTime LastPlayedDate { get; set; } = new() { Date = Clock.Current.LocalNow };

    [JsonPropertyName("_yourWins")]
    public int YourWins { get; set; }

    [JsonPropertyName("_theirWins")]
    public int TheirWins { get; set; }

    [JsonPropertyName("_userID")]
    public long UserID { get; set; }

    [JsonPropertyName("_username")]
    public string? Username { get; set; } = "";

    [JsonPropertyName("_avatarURL")]
    public string? AvatarURL { get; set; } = "";

    [JsonPropertyName("_isFriend")]
    public bool IsFriend { get; set; }

    /// <summary>The opponent was there, not a recording.</summary>
    [JsonPropertyName("_hasPlayedClassic")]
    public bool HasPlayedClassic { get; set; }

    [JsonPropertyName("_showRematchTile")]
    public bool ShowRematchTile { get; set; }

    /// <summary>The opponent's public document as it was last seen.</summary>
    [JsonPropertyName("_publicWriteState")]
    public string? PublicWriteState { get; set; } = "";
}
