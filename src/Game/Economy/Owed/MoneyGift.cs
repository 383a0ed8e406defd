/// <summary>Money that was won. The service is asked only after the document that owes it is written.</summary>
public sealed record MoneyGift(string Id, EventCurrencies Currency, int Amount, string FromLocation, string LinkID) : Owed(Id)
{
    /// <summary>One for each part, as another of the player's machines may have been paid some of them.</summary>
    public static IEnumerable<MoneyGift> Of(EventReward reward, string fromLocation, string linkID)
    {
        var parts = reward.Parts ?? [];
        var unnamed = reward.Amount - parts.Sum(part => part.Amount);
        return parts.Append(new(Guid.NewGuid().ToString(), unnamed))
            .Where(part => part.Amount > 0)
            .Select(part => new MoneyGift(part.Id, reward.Currency, part.Amount, fromLocation, linkID));
    }

    /// <summary>
    /// Copies whose money, chests and packs name what they were won with, so that each comes once, whichever machine asks first.
    /// </summary>
    public static List<EventReward> Name(IEnumerable<EventReward> rewards, string wonWith)
    {
        var named = rewards.Select(reward => reward.Clone()).ToList();
        foreach (var (i, prize) in named.Where(reward => Purse.Of(reward.Currency) != null || RewardUtil.IsRewardLootboxType(reward)).Index())
        {
            prize.Parts ??= [new($"{wonWith} {prize.Currency} {i}", prize.Amount)];
        }

        return named;
    }

    /// <summary>What was paid before a restart is shown twice until the service has answered.</summary>
    internal override Promise<bool>? Ask() =>
        Purse.Of(Currency) is { CanBeGiven: true } purse ? purse.Give(Amount, FromLocation, LinkID, Id).Select(() => true) : null;

    internal override void Settle(bool isGranted)
    {
        // A match brings several: the service's copy of the document hears of the last one.
        if (!UserStateUtil.Data.Owed.Exists(open => open is MoneyGift))
        {
            UserStateUtil.WriteDataToServer(UserStateUtil.Data);
        }

        Log.Info("<color=lightblue>RewardManager: Currency Awarded</color>");
        UserStateUtil.OnceWritten(RewardManager.Instance.TellOfConfirmedMoney);
    }
}
