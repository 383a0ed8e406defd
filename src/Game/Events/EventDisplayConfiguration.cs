namespace Global;

/// <summary>What a match wears.</summary>
public sealed class EventDisplaySettings
{
    /// <summary>The name of a picture behind the table.</summary>
    public string? EventBackgroundSprite { get; init; }

    public SKColor ScoreBackgroundColor { get; init; } = SKColors.White;

    public SKColor PvpChestFillBarColor { get; init; } = SKColors.White;

    public SKColor PvpChestBackgroundColor { get; init; } = SKColors.White;

    public SKColor RackColor { get; init; } = SKColors.White;
}
