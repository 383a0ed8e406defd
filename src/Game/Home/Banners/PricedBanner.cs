/// <summary>A banner whose button shows what a product costs in the store.</summary>
public abstract class PricedBanner : BaseBanner
{
    public required Text CurrentPrice { get; init; }

    public StoreEntry? IAPProduct { get; private set; }

    [Awaits(Feature.Shop, "online: buy IAPProduct")]
    public override void OnClick()
    {
        if (ConnectionManager.HasConnectionElsePopup())
        {
            SendClickAnalytics();
        }
    }

    protected void ShowPrice(StoreEntry? entry)
    {
        IAPProduct = entry;
        CurrentPrice.Content = entry?.PriceText ?? "";
    }
}
