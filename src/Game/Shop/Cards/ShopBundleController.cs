/// <summary>Fills the shop's places for packs from the settings.</summary>
public sealed class ShopBundleController : SceneComponent
{
    /// <summary>The first gets the finest pack.</summary>
    public required IReadOnlyList<ShopBundle> ShopBundles { get; init; }

    /// <summary>Nobody buys a pack and wonders where the cards are.</summary>
    public required SceneObject AllCollected { get; init; }

    protected override void Start()
    {
        GameEvents.Current.SettingsChanged += WhileAlive(Fill);
        PopupManager.Instance?.OnPopupDismissed += WhileAlive<PopupTypes>(_ => Fill());
        Fill();
    }

    private void Fill()
    {
        var items = ClientProperties.Get<List<ShopItem?>>("ShopItems", [])
            .Where(item => item?.SaleItem != null)
            .OrderByDescending(item => item!.SaleItem!.Currency)
            .ToList();
        foreach (var (place, bundle) in ShopBundles.Index())
        {
            bundle.Init(items.ElementAtOrDefault(place));
        }

        Object.Active = ShopBundles.Any(bundle => bundle.Object.Active);
        AllCollected.Active =
            TileRewardUtil.AllGenericTilesWithShardsAcquired(UserStateUtil.Data) && !ShopBundles.Any(bundle => bundle.IsOfSet);
    }
}
