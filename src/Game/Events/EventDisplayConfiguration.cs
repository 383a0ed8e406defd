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

    /// <param name="ground">Ends the name of the picture.</param>
    public static EventDisplaySettings Wearing(string ground, string mat, string card) => new()
    {
        EventBackgroundSprite = "own/match-ground-" + ground,
        RackColor = SKColor.Parse(mat),
        ScoreBackgroundColor = SKColor.Parse(card),
    };
}

/// <summary>Each kind of event has its colours, so that a player sees at once what a match counts for.</summary>
public sealed class EventDisplayConfiguration
{
    private static readonly EventDisplaySettings Standard = new();

    public EventDisplaySettings GetEventDisplaySettings(EventConfigurationBase? configuration) =>
        configuration is { EventGameType: EventGameType.Standard } && GameData.Instance.UseProgressionRoad()
            ? GetProgressionTierVisualsEventDisplaySettings()
            : EventKinds.Of(configuration)?.MatchLook ?? Standard;

    public EventDisplaySettings GetProgressionTierVisualsEventDisplaySettings() =>
        GameData.Instance.ProgressionTierVisualsConfig.GetCurrentProgressionTierVisualsSettings()?.EventDisplaySettings ?? Standard;
}
