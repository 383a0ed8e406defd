/*
 * Adds to SlidesScript the call that opens the create-game slide.
 */
namespace Global;

public sealed partial class SlidesScript
{
    public void ShowCreateGame() => ShowSlideNoInit(SlideType.CreateGame);
}
