/// <summary>One of today's stacks; cards that the tile back doesn't need any more come as coins.</summary>
public sealed record CardStackGoods(string CardID, int AmountOfCards) : Goods
{
    /// <summary>
    /// Cards, coins and the analytics event all carry the purchase's LinkID, so they can be traced
    /// to one sale.
    /// </summary>
    public override void Deliver(OpenPurchase purchase)
    {
        var data = UserStateUtil.Data;
        StatsManager.Instance.UpdateTrackedStat("gameplay_buy_daily_deal", 1, data);
        // Looks the stack up by card in the data as it is now. If the list has been drawn anew
        // since the purchase began, nothing is ticked, yet the cards below are still awarded.
        data.CardStacks.Find(stack => stack.CardID == CardID)?.Purchased = true;

        var cards = new EventReward(EventCurrencies.Shard, AmountOfCards, CardID);
        var coins = TileRewardUtil.GetCoinRewardForShard(cards);
        // An amount of 0 coins leaves the cards alone in the list.
        RewardManager.Instance.AwardVarious(
            coins.Amount > 0 ? [cards, coins] : [cards], purchase.FromLocation, purchase.LinkID, data);
        if (RewardUtil.GetShard(CardID) is { } card)
        {
            AnalyticsInterface.Instance.OnCardStackPurchased(
                card, AmountOfCards, purchase.Currency, purchase.Amount, purchase.FromLocation, purchase.LinkID);
        }
    }
}

/// <summary>Other stacks in place of today's, until midnight.</summary>
public sealed record FreshStacksGoods : Goods
{
    public override void Deliver(OpenPurchase purchase)
    {
        var data = UserStateUtil.Data;
        // Adding a day before cutting off the time gives the coming server midnight: 15:40 today
        // becomes 00:00 tomorrow.
        data.CardStackResetDate = new() { Date = ServerTimeUtil.GetServerTime().AddDays(1).Date };
        data.CardStacks = TileRewardUtil.GenerateNewCardStacks(data);
        // ShopCardStackController.DrawIfDue sets this back to 0 with its next draw.
        data.CardStacksManualRefreshAmount++;
        AnalyticsInterface.Instance.LogEvent("CardStackManualRefresh");
    }
}
