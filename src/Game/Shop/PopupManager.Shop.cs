namespace Global;

public sealed partial class PopupManager
{
    /// <summary>Until there is a shop, says that the gems don't suffice.</summary>
    [Awaits(Feature.Shop, "only says that gems are lacking")]
    public void ShowShopPopup(bool forceActive = false) => ShowInsufficientGemsPopup(forceActive);
}
