/*
 * Opens the settings and the blocked players by their slide type.
 */
namespace Global;

public sealed partial class SlidesScript
{
    public void ShowSettings() => ShowSlideNoInit(SlideType.Settings);

    public void ShowUnblockPlayers() => ShowSlideNoInit(SlideType.UnblockPlayers);
}
