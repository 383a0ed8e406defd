using System.Text.Json.Serialization;
using LuneroCommon;

/// <summary>
/// Everything that the game keeps about its player and shows to nobody else. One is live at a time: read it through
/// <see cref="UserStateUtil.Data"/>, change it in place, then write it. The names in the stored form are fixed.
/// </summary>
public sealed partial class QvPrivateUserStateData : CountedDocument
{
    /// <summary>The newest version of the game that has used this document.</summary>
    [JsonPropertyName("_highestPlayedGameVersion")]
    public string HighestPlayedGameVersion { get; set; } = "0.0.0";

    /// <summary>0 in documents of players who still have to move to the present level table.</summary>
    [JsonPropertyName("_migrationVersion")]
    public int MigrationVersion { get; set; } = 1;

    /// <summary>By the service's clock; the smallest date until the first start is over.</summary>
    [JsonPropertyName("_firstLaunchDate")]
    public DateTime FirstLaunchDate { get; set; }

    [JsonPropertyName("_lastLaunchDate"), JsonInclude]
    private SerializableDateTime? lastLaunch = new() { Date = DateTime.MinValue };

    [JsonPropertyName("_updateNotesSeen")]
    public List<string> UpdateNotesSeen { get; set; } = [];

    [JsonPropertyName("_preferences")]
    public LocalPreferences Preferences { get; set; } = new();

    /// <summary>Milestones that were posted.</summary>
    [JsonPropertyName("_attributionEvents")]
    public List<string> AttributionEvents { get; set; } = [];

    [JsonPropertyName("_attributionMigrated")]
    public bool AttributionMigrated { get; set; }

    /// <summary>Answers that nobody but the player's own game may see.</summary>
    [JsonPropertyName("_personalData")]
    public Dictionary<string, string> PersonalData { get => field ??= []; set; } = [];

    [JsonPropertyName("_surveyData")]
    public Dictionary<string, SurveyUserStateData> SurveyData { get => field ??= []; set; } = [];

    /// <summary>Names what a player wins once, the same on all machines. Who is reset by a tester begins a new life.</summary>
    public string OnceInALife(string what) => $"{what} since {FirstLaunchDate:yyyy-MM-dd HH:mm:ss}";

    [JsonIgnore]
    public DateTime LastLaunchDate
    {
        get => lastLaunch?.Date ?? DateTime.MinValue;
        set => lastLaunch = new SerializableDateTime { Date = value };
    }
}
