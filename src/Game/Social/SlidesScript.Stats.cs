/*
 * Runs the connection check, with its popup when there is none, whenever statistics are requested.
 */
namespace Global;

public sealed partial class SlidesScript
{
    [Awaits(Feature.Statistics, "open the page of statistics: Show<StatsSlide>(SlideType.Stats, page => page.Init(user, origin))")]
    public void ShowStats(DisplayUser user, string origin) => ConnectionManager.HasConnectionElsePopup();
}
