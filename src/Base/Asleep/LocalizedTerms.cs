using Base;

/// <summary>Texts of the shop's gift boxes, which are asked for by name.</summary>
public static class LocalizedTerms
{
    public static string shop_rv_giftbox_coins => Translations.Get(nameof(shop_rv_giftbox_coins));

    public static string shop_rv_giftbox_gems => Translations.Get(nameof(shop_rv_giftbox_gems));

    public static string shop_rv_giftbox_ticket => Translations.Get(nameof(shop_rv_giftbox_ticket));

    public static string shop_rv_giftbox_resets => Translations.Get(nameof(shop_rv_giftbox_resets));
}
