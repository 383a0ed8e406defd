namespace Global;

public sealed partial class SlidesScript
{
    public void ShowProgressionRoad(bool openedFromLevelUp = false)
    {
        // What was claimed on the road may have brought the next level.
        if (openedFromLevelUp && IsShowing(SlideType.ProgressionRoad) && GetCurrentSlide<ProgressionRoadSlide>() is { } open)
        {
            open.Initialise(openedFromLevelUp: true);
            open.StartLevelUpSequence();
        }
        Show<ProgressionRoadSlide>(SlideType.ProgressionRoad, road => road.Initialise(openedFromLevelUp), showBackButton: false);
        BackButton.SetStandardColor();
    }
}
