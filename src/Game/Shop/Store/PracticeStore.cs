using System.Globalization;
using BrastelApi;

/// <summary>
/// Stands in for the store of a phone. It sells the service's products that are priced in real money, and charges nothing.
/// </summary>
public sealed class PracticeStore
{
    public const string CurrencyCode = "EUR";

    private SceneObject? sheet;

    public PracticeStore() => Commerce.OnCommerceDataUpdated += () => ProductsReady.Raise("[PracticeStore] products");

    /// <summary>The service has sent its products, for the first time or anew.</summary>
    public event Action? ProductsReady;

    /// <summary>Something was bought, and the sheet has left.</summary>
    public event Action<ProductData>? ProductPurchased;

    public static PracticeStore Instance => World.Current.Get<PracticeStore>();

    public static bool IsReady => Commerce.CommerceData.HasProducts;

    /// <summary>Ordered by what they hold.</summary>
    public static IEnumerable<ProductData> GemPacks =>
        Priced.Where(product => product.HasWalletData && !IsStarter(product)).OrderBy(product => product.WalletData!.Amount);

    /// <summary>Null once it is bought.</summary>
    public static ProductData? StarterPack =>
        UserStateUtil.Data.PurchasedStarterPack
            ? null
            : Priced.FirstOrDefault(product => product.HasWalletData && IsStarter(product));

    /// <summary>The pack that holds as much at the usual price.</summary>
    public static ProductData? StarterReplacement =>
        GemPacks.FirstOrDefault(pack => pack.WalletData!.Amount == StarterPack?.WalletData!.Amount);

    public static ProductData? AdFreePack => Priced.FirstOrDefault(IsAdFree);

    /// <summary>The pack is offered from the last day of a time without adverts.</summary>
    public static bool IsAdFreeDue => UserStateUtil.Data.AdFreeEndTime < ServerTimeUtil.GetServerTime().AddDays(1);

    private static CommerceMethods Commerce => Brastel.Instance!.Get<CommerceMethods>()!;

    private static IEnumerable<ProductData> Priced =>
        Commerce.CommerceData.GetProducts().Where(product => EntryOf(product) != null);

    public static bool IsStarter(ProductData product) => IdOf(product).Contains("starter", StringComparison.OrdinalIgnoreCase);

    public static bool IsAdFree(ProductData product) => ShopProductConfig.Of(product).AdFreeDays > 0;

    public static string IdOf(ProductData product) => (product.HasForeignId ? product.ForeignId : product.Name) ?? "";

    /// <summary>Null for what the store doesn't sell.</summary>
    public static StoreEntry? EntryOf(ProductData? product) => product?.Prices is [{ CurrencyId: BrastelConfig.CurrencyId.IAP } cents, ..]
        ? new StoreEntry(IdOf(product), PriceText(cents.Amount / 100m), cents.Amount / 100m, CurrencyCode)
        : null;

    public static ProductData? Find(string? storeId) => Priced.FirstOrDefault(product => IdOf(product) == storeId);

    /// <summary>In euros, as the player's language writes money.</summary>
    public static string PriceText(decimal price)
    {
        var format = (NumberFormatInfo)Texts.Current.Culture.NumberFormat.Clone();
        format.CurrencySymbol = "€";
        return price.ToString("C2", format);
    }

    /// <summary>Brings up the sheet that asks; a second call while it is up does nothing.</summary>
    /// <param name="finished">Told whether it was bought, when the sheet has left.</param>
    /// <param name="campaign">The offer that the product pays for, with its name.</param>
    public void Buy(
        ProductData? product,
        string fromLocation,
        Action<bool>? finished = null,
        (CampaignGoods Goods, string Title)? campaign = null)
    {
        if (sheet.Alive() || product == null || EntryOf(product) is not { } entry || !ConnectionManager.HasConnectionElsePopup())
        {
            finished?.Invoke(false);
            return;
        }

        AnalyticsInterface.Instance.OnStartPurchase(product, 1, fromLocation);
        sheet = Templates.Make(StoreSheet.Template)!;
        Stage.Current.Scenes.Keep(sheet);
        sheet.Get<StoreSheet>()!.Open(
            StoreArticle.Of(product, campaign?.Title),
            entry,
            order: told => Purchases.Instance.Place(product.Name!, 1, fromLocation, new StoreGoods(campaign?.Goods), told),
            left: isBought => finished?.Invoke(isBought));
    }

    /// <summary>Balances, thanks and screens wait for the sheet, so that the player sees them change.</summary>
    internal void Announce(ProductData product, Action? thank)
    {
        if (sheet.Alive())
        {
            sheet.Get<StoreSheet>()!.Left += Tell;
        }
        else
        {
            Tell();
        }

        void Tell() => Commerce.RequestGetAllBalancesBatch().Finally(() =>
        {
            RewardManager.Instance.TriggerRewardUiUpdate();
            thank?.Invoke();
            ProductPurchased.Raise("[PracticeStore] bought", product);
        });
    }
}
