/*
 * Opens the shop's popups by their type, each through the shared Show; the thanks for an
 * advert-free purchase gets its values through Init.
 */
namespace Global;

public sealed partial class PopupManager
{
    public void ShowShopPopup(bool forceActive = false) => Show<MiniShopPopup>(PopupTypes.MiniShop, forceActive: forceActive);

    public void ShowRenewAdFreePopup() => Show<RenewAdFreePopup>(PopupTypes.AdFreeRenewal);

    public void ShowAdFreeAfterPurchasePopup(AdFreeState adFreeState, float adFreeTime) =>
        Show<AdFreeAfterPurchasePopup>(PopupTypes.AdFreeAfterPurchase, popup => popup.Init(adFreeState, adFreeTime));
}
