/*
 * Fills a wide banner for a journey, taking the title key from the map's theme, such as
 * "journey_theme_" plus the theme's name in lower case. Until the start time has passed it hands
 * over no end, which gives the banner its "soon" title.
 */
using BrastelApi.Happenings;

/// <summary>The banner that announces a journey among the player's tiles.</summary>
public sealed class JourneysPreviewItem : BaseBanner
{
    public required Game.Collections.WideBanner Banner { get; init; }

    public void Initialise(HappeningData happening, MapEventConfiguration mapConfig) => Banner.Show(
        mapConfig.PreviewBannerPath,
        "journey_theme_" + mapConfig.Theme.ToString().ToLowerInvariant(),
        Clock.Current.UtcNow > happening.StartTimeUtc ? happening.EndTimeUtc.AddSeconds(-1) : null);
}
