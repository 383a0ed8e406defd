/*
 * Opens the map slide for journeys and mini-games: the two public methods differ only in the
 * SlideType they pass to ShowMap, which shows a MapEventSlide without a back button.
 */
using BrastelApi.Happenings;

namespace Global;

public sealed partial class SlidesScript
{
    public const string MAP_EVENT_GAME_FILE = "MapEvent";

    public void ShowJourneys(HappeningData happening, MapProgressUserState progress, string location, bool snap) =>
        ShowMap(SlideType.Journeys, happening, progress, location, snap);

    public void ShowMiniGame(HappeningData happening, MapProgressUserState progress, string location, bool snap) =>
        ShowMap(SlideType.MiniGames, happening, progress, location, snap);

    /// <summary>
    /// Both kinds share one template, and Init gives the page its happening, progress and location.
    /// </summary>
    private void ShowMap(SlideType kind, HappeningData happening, MapProgressUserState progress, string location, bool snap) =>
        Show<MapEventSlide>(
            kind, page => page.Init(happening, progress, location), showBackButton: false, snap: snap,
            template: MAP_EVENT_GAME_FILE);
}
