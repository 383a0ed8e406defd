using Global;

namespace Game.Tests.Match;

internal static class Gems
{
    public static long Count => MoneyManager.getInstance().DiamondWalletData.GetAmount();

    public static void Add(long amount) => MoneyManager.getInstance().DiamondWalletData.AddAmount(amount);
}
