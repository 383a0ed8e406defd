/*
 * Chooses what the next match costs the player, out of the entry costs in the event's
 * configuration, and takes the payment. A price is made anew for each question, and whether it can
 * be paid is asked of the purse at that moment.
 */
using BrastelApi.Happenings;
using Kov.Core.Tracking;

namespace Game.Events;

/// <summary>What a match of a ranking event costs this player.</summary>
public sealed record EntryPrice(Purse Purse, int Amount)
{
    public bool IsAffordable => Purse.CanPay(Amount);

    /// <summary>Tickets while the player has them, else gems; null where the match is free.</summary>
    public static EntryPrice? Of(EventConfigurationBase config, int roundsCompleted)
    {
        // With two free entries, the matches after 0 and 1 completed rounds are free, and the one
        // after 2 has a price.
        if (config.AllowFreeEntry && roundsCompleted < config.AmountOfFreeEntries)
        {
            return null;
        }

        // The first fitting cost in the configuration's order wins, so tickets go before gems only
        // where they are listed before them. Gems fit even when the player has too few. If only
        // tickets are listed and they can't be paid, their price is still returned, so that the
        // page can show it.
        return All(config).FirstOrDefault(fee => fee.Purse == Purse.Gems || fee.IsAffordable) ?? InTickets(config);
    }

    public static EntryPrice? InTickets(EventConfigurationBase config) => All(config).FirstOrDefault(fee => fee.Purse == Purse.Tickets);

    public void Pay(HappeningData happening, EventConfigurationBase config)
    {
        // The same ID goes to the spending and to its tracking, which ties the two together.
        var linkID = AnalyticsInterface.GetNewLinkID();
        Purse.Spend(Amount, "EventSlide", linkID).Then(
            () =>
            {
                var currency = Purse == Purse.Gems ? "Gem" : "Coin";
                AnalyticsInterface.Instance.OnPurchaseLeaderboardEntry(happening, config, currency, Amount);
                TrackingApi.Trackeconomy_engagement(
                    econ_fail_reason: null, "leaderboard_entry", "1", "entry", $"{Amount}", currency, linkID);
            },
            error => Log.Warning($"[{nameof(EntryPrice)}]: The entry wasn't paid. {error.Message}"));
    }

    /// <summary>
    /// Costs in other currencies are dropped before a purse is looked up for them.
    /// </summary>
    private static IEnumerable<EntryPrice> All(EventConfigurationBase config) => config.EventEntryCosts
        .Where(cost => cost.Currency is EventCurrencies.Ticket or EventCurrencies.Gem)
        .Select(cost => new EntryPrice(Purse.Of(cost.Currency)!, cost.Amount));
}
