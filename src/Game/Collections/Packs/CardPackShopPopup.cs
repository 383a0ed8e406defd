/*
 * Fills the shop's pack popup and starts the purchase. Init must run before the popup is used,
 * since it stores the pack and shop item that the banner and PurchaseClick read, and connects the
 * button. A click is checked for connection, currency and funds, and then handed to ShopBundle,
 * which does the buying.
 */
using BrastelApi;
using Game.Collections;

/// <summary>Says what a pack of the shop holds, and sells it.</summary>
public sealed class CardPackShopPopup : PopUp
{
    private LootboxAndThemedSet lootboxAndSet = null!;
    private ShopItem shopItem = null!;

    public required Panel Ground { get; init; }

    public required RewardCardPackItem Pack { get; init; }

    public required Picture BannerImage { get; init; }

    public required Text BannerText { get; init; }

    public required Text DescriptionText { get; init; }

    public required Text CommonChance { get; init; }

    public required Text RareChance { get; init; }

    public required Text EpicChance { get; init; }

    public required GameCurrencyButton Price { get; init; }

    public void Init(LootboxAndThemedSet pack, ShopItem item)
    {
        (lootboxAndSet, shopItem) = (pack, item);
        // The two fields are set before this, because ConfigureBanner reads the pack from its
        // field as well as from the argument.
        ConfigureBanner(pack.LootBox);
        ConfigureDescription(pack.LootBox);
        Price.Initialise(item.PurchaseCurrency, item.Cost);
        Price.Button.Clicked += PurchaseClick;
    }

    public void PurchaseClick()
    {
        var currency = shopItem.PurchaseCurrency;
        if (!ConnectionManager.HasConnectionElsePopup())
        {
            return;
        }
        // Any other currency just closes the popup without buying, so the purse below is only
        // looked up for these two.
        if (currency is not (BrastelConfig.CurrencyId.Gem or BrastelConfig.CurrencyId.CustomCurrency1))
        {
            DismissPopup();
            return;
        }

        // Whoever is only short of money may want to look at the pack some more.
        var canPay = Purse.Of(currency)!.CanPay(shopItem.Cost);
        // If the player can pay, the button goes off against a second click, and the popup closes
        // when the purchase reports back. If not, Buy is still called, but the button stays on and
        // no callback closes the popup.
        Price.Button.Interactable = !canPay;
        ShopBundle.Buy(shopItem, lootboxAndSet, nameof(CardPackShopPopup), canPay ? _ => DismissPopup() : null);
    }

    private void ConfigureBanner(LootBox box)
    {
        // Epic packs stand on the ground of the common rarity, and all others on the glow.
        Ground.Fill = box.PackRarity == Rarity.Epic ? TileLook.Ground(RewardUtil.GetRarityUiData(Rarity.Common).Ground) : Colours.Glow;
        Pack.Initialise(lootboxAndSet);
        BannerImage.Name = box.CardPackShopPopupBanner;
        (BannerText.Key, BannerText.Colour) = (box.NameTranslationKey, box.CardPackShopPopupBannerTextColor);
    }

    private void ConfigureDescription(LootBox box)
    {
        // Counts cards, not entries: rewards of 3 and 2 cards beside some coins make 5.
        var cards = box.Rewards.Select(entry => entry.Reward).Where(RewardUtil.IsRewardShardType).Sum(reward => reward.Amount);
        DescriptionText.Translate("cardpack_shop_popup_description", cards);
        CommonChance.Content = Texts.Percent(box.ChanceSettings.CommonChance);
        RareChance.Content = Texts.Percent(box.ChanceSettings.RareChance);
        EpicChance.Content = Texts.Percent(box.ChanceSettings.EpicChance);
    }
}
