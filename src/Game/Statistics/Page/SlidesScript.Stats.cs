/*
 * Opens the statistics page for a user, but only while there is a connection.
 */
namespace Global;

public sealed partial class SlidesScript
{
    public void ShowStats(DisplayUser user, string origin)
    {
        if (ConnectionManager.HasConnectionElsePopup())
        {
            Show<StatsSlide>(SlideType.Stats, page => page.Init(user, origin));
            BackButton.SetStandardColor();
        }
    }
}
