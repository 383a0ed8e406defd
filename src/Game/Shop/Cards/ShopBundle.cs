/// <summary>One of the shop's places for a pack or a chest.</summary>
public sealed class ShopBundle : SceneComponent
{
    public const string Source = "CardPackShop";

    private ShopItem? item;
    /// <summary>
    /// After Init this is null exactly when the place is switched off. The click handlers, reached
    /// from a visible place, count on it and item being set.
    /// </summary>
    private LootboxAndThemedSet? lootboxAndSet;

    public required SceneObject CardPackHolder { get; init; }

    public required Picture Foil { get; init; }

    public required Picture Sticker { get; init; }

    public required Picture BundleImage { get; init; }

    public required Text Description { get; init; }

    public required Clickable InfoButton { get; init; }

    public required GameCurrencyButton Price { get; init; }

    public required ClipPlayer Animator { get; init; }

    /// <summary>Its cards belong to a set, which the other packs don't bring.</summary>
    public bool IsOfSet => lootboxAndSet?.ThemedSet != null;

    /// <summary>The part of its sway at which the pack begins, so that neighbours don't move as one.</summary>
    public float SpinStartOffset { get; init; }

    public static void Buy(ShopItem item, LootboxAndThemedSet box, string fromLocation, Action<bool>? finished = null)
    {
        // An amount that is missing or below 1 still sells one box: 3 gives a Count of 3, 0 gives
        // 1.
        var goods = new PackGoods(box.LootBox.LootboxID, box.ThemedSet?.ID, Math.Max(1, item.SaleItem?.Amount ?? 1));
        Purchases.Instance.Spend(item.PurchaseCurrency, item.Cost, fromLocation, goods, finished);
    }

    /// <summary>The place stays empty for an item that is no pack and no chest.</summary>
    public void Init(ShopItem? shopItem)
    {
        item = shopItem;
        lootboxAndSet = item?.SaleItem == null ? null : RewardUtil.GetLootboxAndSetFromEventReward(item.SaleItem);
        Object.Active = lootboxAndSet != null;
        if (item == null || lootboxAndSet == null)
        {
            return;
        }

        if (item.DynamicSets)
        {
            // Takes the last set whose happening is running and which the player hasn't completed.
            // When none matches, the item's own set stays.
            var running = RewardUtil.GetThemedSetWithAssociatedHappenings(activeEventsOnly: true)
                .LastOrDefault(pair => pair.Happening != null && !TileRewardUtil.IsThemedSetCompleted(pair.Set));
            lootboxAndSet = lootboxAndSet with { ThemedSet = running.Set ?? lootboxAndSet.ThemedSet };
        }

        var box = lootboxAndSet.LootBox;
        // A pack shows its foil, sticker and info button; a chest shows the flat picture in the
        // same spot instead.
        CardPackHolder.Active = InfoButton.Object.Active = box.IsCardPackType;
        BundleImage.Object.Active = !box.IsCardPackType;
        BundleImage.Name = box.LootBoxImage;
        Foil.Name = box.CardPackFoilMaterial;
        Sticker.Name = lootboxAndSet.ThemedSet?.CardPackStickerSprite ?? "";
        Animator.Play("CardPack_IdleSpin", SpinStartOffset);
        Price.Initialise(item.PurchaseCurrency, item.Cost);
        Describe();
    }

    public void PurchaseBundle() => Buy(item!, lootboxAndSet!, Source);

    protected override void Wake()
    {
        // Hooked once here, while Init may run many times: the handlers read the fields at the
        // moment of the click, so they follow the latest item.
        Price.Button.Clicked += PurchaseBundle;
        InfoButton.Clicked += ShowChances;
        Texts.Current.LanguageChanged += WhileAlive(Describe);
    }

    private void ShowChances() => PopupManager.Instance?.ShowCardPackShopPopup(lootboxAndSet!, item!);

    private void Describe()
    {
        // A language change may come while the place is empty, so a missing box or item gives an
        // empty name rather than a failure.
        var name = lootboxAndSet?.LootBox.GetTranslatedNameSpaced() ?? "";
        // An amount of 3 gives the text with number and name; 1 or less gives the name alone.
        Description.Content = item?.SaleItem is { Amount: > 1 } several
            ? Texts.Get("shop_card_stacks_amount_multiple", several.Amount, name)
            : name;
    }
}
