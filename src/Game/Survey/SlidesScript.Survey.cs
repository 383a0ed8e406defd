/*
 * Opens the player survey as a slide and initializes its page, without the slide's back button, as
 * the survey has one of its own.
 */
using Global.PlayerSurvey;

namespace Global;

public sealed partial class SlidesScript
{
    public void ShowPlayerIntelSurvey() =>
        Show<PlayerSurveySlide>(SlideType.PlayerSurvey, page => page.Initialize(), showBackButton: false);
}
