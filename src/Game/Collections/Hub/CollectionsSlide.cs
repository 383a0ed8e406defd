/// <summary>A small page with the tile back in use, and the way to all the others.</summary>
public sealed class CollectionsSlide : SlideBase
{
    public required RewardTileItem EquippedTile { get; init; }

    public required Button InventoryButton { get; init; }

    /// <summary>
    /// Runs when the slide is enabled and after any popup is dismissed, as the tile in use may have
    /// changed meanwhile. The argument is there only to fit the popup event. While the slide is off
    /// nothing is reported or drawn.
    /// </summary>
    public void Refresh(PopupTypes dismissed = PopupTypes.None)
    {
        if (IsOn)
        {
            AnalyticsInterface.Instance.OnPageOpened("CollectionsPage");
            EquippedTile.ShowEquipped();
        }
    }

    public void GoToInventory() => SlidesScript.getInstance().ShowInventory();

    protected override void Wake()
    {
        InventoryButton.Clicked += GoToInventory;
        // WhileAlive ties the handler to this slide's life, since the popup manager is shared.
        PopupManager.Instance?.OnPopupDismissed += WhileAlive<PopupTypes>(Refresh);
    }

    protected override void Enable()
    {
        Refresh();
        TutorialManager.Instance.UpdateHandyHint(TutorialTerms.HINT_UNLOCKED_TILES, 0, true, false, UserStateUtil.Data);
    }
}
