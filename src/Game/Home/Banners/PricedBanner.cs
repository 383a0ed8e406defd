/// <summary>A banner whose button shows what a product costs in the store.</summary>
public abstract class PricedBanner : BaseBanner
{
    public required Text CurrentPrice { get; init; }

    public StoreEntry? IAPProduct { get; private set; }

    public override void OnClick()
    {
        if (ConnectionManager.HasConnectionElsePopup())
        {
            SendClickAnalytics();
            PracticeStore.Instance.Buy(
                PracticeStore.Find(IAPProduct?.StoreId), IsInCarousel ? "Carousel" : "Shop", WhileAlive<bool>(Finished));
        }
    }

    /// <summary>The store's sheet has left.</summary>
    protected virtual void Finished(bool isBought) { }

    protected void ShowPrice(StoreEntry? entry)
    {
        IAPProduct = entry;
        CurrentPrice.Content = entry?.PriceText ?? "";
    }
}
