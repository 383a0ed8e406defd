/*
 * Gives access to the gem wallet and spends from it by buying the one-gem product with the given
 * amount.
 */
using BrastelApi;

namespace MatchMain;

/// <summary>The player's gems, as a match spends them.</summary>
internal static class Gems
{
    public static WalletPersistedData Wallet => MoneyManager.getInstance().DiamondWalletData;

    public static void Spend(int amount, string fromLocation)
    {
        var money = MoneyManager.getInstance();
        // Without this product nothing is bought or spent.
        if (money.FindProduct(MoneyManager.SPEND_ONE_GEM_PRODUCT_ID) is { } product)
        {
            money.PurchaseProduct(
                true, product, null, null, amount, false, fromLocation, AnalyticsInterface.GetNewLinkID());
        }
    }
}
