namespace Global;

public sealed partial class SlidesScript
{
    public void ShowTilesHub()
    {
        Show<TilesHubSlide>(SlideType.TilesHub, hub => hub.Initialise());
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
