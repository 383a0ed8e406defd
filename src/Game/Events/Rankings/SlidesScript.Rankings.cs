/*
 * Opens the slides of ranking events. Highscore and totaliser share ShowLeaderboard, which hands
 * Show one callback with the event's data and a second that calls InitialiseLeaderboard, while the
 * global leaderboard goes to Show directly with a single callback. Both paths ask for no back
 * button and afterwards give BackButton the event colour.
 */
using BrastelApi.Happenings;

namespace Global;

public sealed partial class SlidesScript
{
    public void ShowHighscore(
        HappeningData happening, LeaderboardEventConfiguration config, string fromLocation,
        bool fromHomeScreen, bool completedEvent, bool snap) =>
        ShowLeaderboard(
            SlideType.Highscore,
            page => page.Initialise(happening, config, fromLocation, fromHomeScreen, completedEvent), snap);

    public void ShowTotaliser(
        HappeningData happening, LeaderboardEventConfiguration config, string fromLocation,
        bool fromHomeScreen, bool completedEvent, bool snap) =>
        ShowLeaderboard(
            SlideType.Totaliser,
            page => page.Initialise(happening, config, fromLocation, fromHomeScreen, completedEvent), snap);

    public void ShowGlobalLeaderboardSlide(HappeningData activeHappening, GlobalLeaderboardEventContent content)
    {
        Show<GlobalLeaderboardRankingSlide>(
            SlideType.GlobalLeaderboardRanking, page => page.Initialise(activeHappening, content), showBackButton: false);
        BackButton.SetEventColor();
    }

    /// <summary>
    /// Both kinds are filled as a LeaderboardEventSlide, so they differ here only in the kind
    /// passed on.
    /// </summary>
    private void ShowLeaderboard(SlideType kind, Action<LeaderboardEventSlide> initialise, bool snap)
    {
        Show(kind, initialise, page => page.InitialiseLeaderboard(), showBackButton: false, snap);
        BackButton.SetEventColor();
    }
}
