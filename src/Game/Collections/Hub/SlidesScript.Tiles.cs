namespace Global;

public sealed partial class SlidesScript
{
    /// <summary>The tiles that are being collected, unless there is a new style to try on.</summary>
    public void ShowTilesHub()
    {
        var hasNewStyle = TutorialManager.Instance.CurrentHandyHintRunning == TutorialTerms.HINT_UNLOCKED_TILES
            || (GameShell.getInstance().GetBadgeAlertLevel(BadgeType.TilesHub) > 0 && TileRewardUtil.AcquiredTiles > 0);
        Show<TilesHubSlide>(
            SlideType.TilesHub,
            hub =>
            {
                hub.Initialise();
                if (hasNewStyle)
                {
                    hub.Button_InventoryClicked();
                }
            });
        BackButton.SetStandardColor();
    }

    /// <summary>The hub, open at all tiles.</summary>
    public void ShowInventory()
    {
        Show<TilesHubSlide>(
            SlideType.Inventory,
            hub =>
            {
                hub.Initialise();
                hub.Button_InventoryClicked();
            },
            template: nameof(SlideType.TilesHub));
        BackButton.SetStandardColor();
    }
}
