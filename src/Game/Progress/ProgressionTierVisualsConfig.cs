namespace Global;

/// <summary>How each tier of the road looks.</summary>
public sealed class ProgressionTierVisualsConfig
{
    private readonly ProgressionTierVisualsSettings[] tiers =
    [
        new("Meadow", "#D4F0FF", "#D5F3B8", "#4E9E3C"),
        new("Forest", "#C4EAF4", "#BFEBC0", "#2E8B57"),
        new("Lake", "#DDF6FF", "#A5E3EE", "#1E8AB4"),
        new("Mountain", "#EAF2FF", "#C2D2F2", "#5468B8"),
        new("Sky", "#B9A9EE", "#FFE3EF", "#B8509A"),
        new("Stars", "#26358C", "#8E7BD8", "#6B2F82"),
        new("Moon", "#141C5C", "#5A6CCB", "#3F4FB0"),
        new("Sun", "#FF9E5E", "#FFE7A6", "#C24A1C"),
    ];

    public ProgressionTierVisualsSettings? GetProgressionTierVisualsSettings(string frameID) =>
        Array.Find(tiers, tier => tier.ID == frameID);

    public ProgressionTierVisualsSettings GetProgressionTierVisualsSettings(int index) => tiers[index];

    public ProgressionTierVisualsSettings? GetCurrentProgressionTierVisualsSettings() =>
        ProgressionUtils.GetCurrentPlayerProgressionFrame() is { } frame ? GetProgressionTierVisualsSettings(frame.ID) : null;
}

public sealed class ProgressionTierVisualsSettings(string id, string top, string bottom, string banner)
{
    /// <summary>That of its frame.</summary>
    public string ID => id;

    public string FrameTitleKey => "frame_title_" + id.ToLowerInvariant();

    public string TierTitleKey => "tier_title_" + id.ToLowerInvariant();

    /// <summary>The tier's landscape on the road.</summary>
    public string BackgroundSprite => "own/road-" + id.ToLowerInvariant();

    /// <summary>The same place behind the home screen; the first tier's is what all pages stand on.</summary>
    public string HomeSprite => id == "Meadow" ? Game.Pages.PageLook.Meadow : "own/home-" + id.ToLowerInvariant();

    /// <summary>What plain matches wear while the player is in this tier.</summary>
    public EventDisplaySettings EventDisplaySettings { get; init; } = new();

    public SKColor GradientColorTop { get; } = SKColor.Parse(top);

    public SKColor GradientColorBottom { get; } = SKColor.Parse(bottom);

    /// <summary>Of the banner with its title; white letters stand on it.</summary>
    public SKColor BannerColor { get; } = SKColor.Parse(banner);
}
