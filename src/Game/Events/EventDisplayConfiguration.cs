namespace Global;

/// <summary>What a match wears. White leaves a thing as it is drawn.</summary>
public sealed class EventDisplaySettings
{
    /// <summary>The name of a picture behind the table and the match's intro.</summary>
    public string? EventBackgroundSprite { get; init; }

    public SKColor ScoreBackgroundColor { get; init; } = SKColors.White;

    public SKColor PvpChestFillBarColor { get; init; } = SKColors.White;

    public SKColor PvpChestBackgroundColor { get; init; } = SKColors.White;

    /// <summary>Of the mat under rack and tray.</summary>
    public SKColor RackColor { get; init; } = SKColors.White;
}

/// <summary>Each kind of event has its colours, so that a player sees at once what a match counts for.</summary>
public sealed class EventDisplayConfiguration
{
    private static readonly EventDisplaySettings Standard = new();
    private static readonly EventDisplaySettings Highscore = Wearing("crown-cup", "#D9609E", "#FFFCFE");
    private static readonly EventDisplaySettings Totaliser = Wearing("lucky-week", "#2BA592", "#FBFFFD");
    private static readonly EventDisplaySettings Journeys = Wearing("journey", "#7C73DB", "#FDFCFF");
    private static readonly EventDisplaySettings DailyChallenge = new();

    public EventDisplaySettings GetEventDisplaySettings(EventConfigurationBase? configuration) => configuration switch
    {
        { EventGameType: EventGameType.Standard } when GameData.Instance.UseProgressionRoad() =>
            GetProgressionTierVisualsEventDisplaySettings(),
        LeaderboardEventConfiguration { EventGameType: EventGameType.Leaderboard } ranking => ranking.LeaderboardType switch
        {
            LeaderBoardTypes.BestScore => Highscore,
            LeaderBoardTypes.AdditiveScore => Totaliser,
            _ => Standard,
        },
        { EventGameType: EventGameType.Journey } => Journeys,
        { EventGameType: EventGameType.DailyChallenge } => DailyChallenge,
        _ => Standard,
    };

    public EventDisplaySettings GetProgressionTierVisualsEventDisplaySettings() =>
        GameData.Instance.ProgressionTierVisualsConfig.GetCurrentProgressionTierVisualsSettings()?.EventDisplaySettings ?? Standard;

    private static EventDisplaySettings Wearing(string ground, string mat, string card) => new()
    {
        EventBackgroundSprite = "own/match-ground-" + ground,
        RackColor = SKColor.Parse(mat),
        ScoreBackgroundColor = SKColor.Parse(card),
    };
}
