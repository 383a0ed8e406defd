using System.Text.Json.Serialization;

namespace Global;

public enum JourneysTheme
{
    None = 0,
    SkyGarden = 1,
    Birthday = 2,
    CityNight = 3,
    CountryRoads = 4,
    Christmas = 5,
    Valentines = 6,
    Easter = 7,
    TuttiFrutti = 8,
    CafeDreams = 9,
    Summer = 10,
    Ocean = 11,
    ThanksGiving = 12,
    Halloween = 13,
}

/// <summary>What a map's header counts.</summary>
public sealed class MapEventCurrencyType
{
    public EventCurrencies Currency { get; set; }

    public string? ItemId { get; set; }
}

/// <summary>A journey or a mini-game map: rounds one after the other, the last one completes it.</summary>
public sealed class MapEventConfiguration : EventConfigurationBase
{
    public string ThemedSetID { get; set; } = "";

    public bool PreviewBannerEnabled { get; set; }

    public string PreviewBannerPath { get; set; } = "";

    public int PreviewBannerLeadTimeInDays { get; set; } = 7;

    /// <summary>Scores count towards the player's average.</summary>
    [JsonPropertyName("Updates Average Score")]
    public bool UpdateAverageScore { get; set; }

    public List<int> AverageScoreNormalizer { get; set; } = [];

    [JsonPropertyName("OverallGamePlayType")]
    public GamePlayType GamePlayType { get; set; }

    public List<JourneysConfig> RoundConfigurations { get; set => field = value ?? []; } = [];

    public bool FallbackThemedPacksToGeneric { get; set; }

    public bool FallbackTileToAlternativeReward { get; set; }

    public EventReward? FallbackAlternativeReward { get; set; }

    public JourneysTheme Theme { get; set; }

    public bool DisplayHeaderTooltip { get; set; } = true;

    public MapEventCurrencyType? MapEventCurrencyType { get; set; }

    public bool DisplayTimeOutWarning { get; set; } = true;

    public bool DisplayMapCompletionCountInTitle { get; set; }

    /// <summary>The last node, which is never played and holds the rewards of the whole map.</summary>
    [JsonIgnore]
    public JourneysConfig Goal => RoundConfigurations[^1];
}
