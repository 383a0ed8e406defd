/*
 * Gives the tester collectables, currencies and wildcards, and empties them again. Gifts take one
 * of two ways: GiveDirectly awards at once and then saves, while GiveThroughPopup and
 * GiveCollectables put the reward among the unclaimed ones, save, and let the RewardManager pay it
 * out. CurrencyAmount is the shared input of the options that go through GiveDirectly or
 * GiveThroughPopup.
 */
using static Global.EventCurrencies;

namespace Game.Testers;

[Page(PageAttribute.Progression)]
internal sealed class CurrencyOptions : OptionGroup
{
    [Category("Collection")]
    public void Give1Collectable() => GiveCollectables(1);

    /// <summary>
    /// Next leaves out its upper bound, so the amount is 20 to 49.
    /// </summary>
    public void Give20To50Collectables() => GiveCollectables(Random.Shared.Next(20, 50));

    public void Give100Collectables() => GiveCollectables(100);

    /// <summary>
    /// Asks for the maximum of the running collection event; with none active it does nothing.
    /// </summary>
    public void GiveAllCollectables()
    {
        if (CollectionEventMethods.Get().HasActiveHappening(out var happening))
        {
            GiveCollectables(CollectionEventMethods.Get().GetMaxCollectables(happening));
        }
    }

    [Category("Currencies")]
    public int CurrencyAmount { get; set; } = 1;

    public void GiveTickets___DirectToTopBar() => GiveDirectly(Ticket);

    public void GiveGems___DirectToTopBar() => GiveDirectly(Gem);

    public void GiveCoins___DirectToTopBar() => GiveDirectly(CraftingDust);

    public void GiveGems___ViaUnclaimedRewardPopup() => GiveThroughPopup(Gem);

    public void GiveTickets___ViaUnclaimedRewardPopup() => GiveThroughPopup(Ticket);

    public void GiveXP___ViaUnclaimedRewardPopup() => GiveThroughPopup(XP);

    public void GiveCoins___ViaUnclaimedRewardPopup() => GiveThroughPopup(CraftingDust);

    public void GiveCollectibles___ViaUnclaimedRewardPopup() => GiveThroughPopup(Collectable);

    public void GiveFakeGlobalLeaderboardPoints___ViaUnclaimedRewardPopup() => GiveThroughPopup(GlobalLeaderboardPoint);

    /// <summary>
    /// The chained assignment puts 0 in both fields before Write saves the document once.
    /// </summary>
    public void ClearCollectiblesInUserStateTEMP() =>
        Write(data => data.CollectionUserState.ObtainedCollectables = data.CollectionUserState.LastRewardTierCashedOut = 0);

    public void Give5Wildcards() => Write(_ => Award(Wildcard, 5));

    public void ResetAllCurrencies()
    {
        // Empty purses are skipped, so no spend of 0 is sent. ResetOptions also calls this and
        // then waits for the request queue, as each spend finishes later through Then.
        foreach (var purse in Purse.All.Where(purse => purse.Amount > 0))
        {
            purse.Spend((int)purse.Amount, "Debugger Reset Currencies", NewLink, showSpinner: true).Then(Rewards.TriggerRewardUiUpdate);
        }
    }

    public void ResetCurrencyInventory() => Write(data => data.CurrencyInventory = []);

    private static void GiveCollectables(int amount) => AwardThroughPopups(new EventReward(Collectable, amount));

    private void GiveDirectly(EventCurrencies currency) => Write(_ => Award(currency, CurrencyAmount));

    private void GiveThroughPopup(EventCurrencies currency) => AwardThroughPopups(new EventReward(currency, CurrencyAmount));
}
