/// <summary>Offers a time without adverts.</summary>
public sealed class AdFreeBanner : PricedBanner
{
    public void Init(StoreEntry? adFreeProduct, bool inCarousel)
    {
        ShowPrice(adFreeProduct);
        Init(inCarousel);
    }
}
