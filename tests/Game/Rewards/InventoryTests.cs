/*
 * Plays with the stock of tickets and wildcards through InventoryController, and restarts the game
 * where the stock has to outlive it.
 */
using Global;
using static Game.Tests.Rewards.Winnings;
using static Global.EventCurrencies;

namespace Game.Tests.Rewards;

public sealed class InventoryTests : IDisposable
{
    private readonly TestGame game = new();

    private static InventoryController Inventory => InventoryController.Instance;

    public void Dispose() => game.Dispose();

    [Fact]
    public void An_item_is_the_same_with_and_without_its_prefix_and_is_spent_whole_or_not_at_all()
    {
        Win(new EventReward(MiniGameTicket, 2, "RuruVeze"));
        Inventory.AwardCurrency(MiniGameTicket, 1, "MiniGameTicket_MiniGameTicket_RuruVeze");
        // The two awards add up to 3 under one item, whichever way its id is written. Asking for 4
        // therefore fails and must take nothing, or the spending of 2 below would not leave 1.
        Assert.False(Inventory.TrySpendAmount(MiniGameTicket, 4, "RuruVeze"));
        Assert.False(Inventory.TrySpendAmount(MiniGameTicket, 1, "Other"));
        Assert.True(Inventory.TrySpendAmount(MiniGameTicket, 2, "MiniGameTicket_RuruVeze"));
        Assert.Equal(1, Inventory.GetCurrencyAmount(MiniGameTicket, "RuruVeze"));
    }

    [Fact]
    public void The_free_wildcard_and_those_of_older_versions_come_once()
    {
        (Data.CurrencyInventory, Data.HasReceivedFreeWildcard, Data.Wildcards) = (null!, false, 3);
        UserStateUtil.WriteDataToDisk(Data);
        game.KillAndRestart();
        // The 3 wildcards of the old field and the free one make 4. They are spent before the
        // second restart, so a wildcard found there would have been given twice.
        Assert.True(Inventory.TrySpendAmount(Wildcard, 4));
        game.KillAndRestart();
        Assert.False(WildcardController.Instance.ActivateWildcard());
    }
}
