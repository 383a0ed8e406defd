namespace Game.Rewards;

/// <summary>Money that was won, in the player's document until the service has confirmed it.</summary>
/// <param name="Id">The service pays each id once, however often it is asked.</param>
public sealed record MoneyGift(string Id, EventCurrencies Currency, int Amount, string FromLocation, string LinkID);

/// <summary>Brings won money to the service: only after the document that owes it is written, and again after a restart.</summary>
internal sealed class MoneyGifts(Action confirmed)
{
    private readonly HashSet<string> underWay = [];

    public void Give(EventCurrencies currency, int amount, string fromLocation, string linkID, QvPrivateUserStateData data)
    {
        var gift = new MoneyGift(Guid.NewGuid().ToString(), currency, amount, fromLocation, linkID);
        data.UnconfirmedMoney.Add(gift);
        UserStateUtil.OnceWritten(() => Send(gift));
    }

    /// <summary>Called after each login. What was paid before is shown twice only until the service answers.</summary>
    public void SendAll() => UserStateUtil.Data.UnconfirmedMoney.ToList().ForEach(Send);

    private void Send(MoneyGift gift)
    {
        if (Purse.Of(gift.Currency) is { CanBeGiven: true } purse && underWay.Add(gift.Id))
        {
            purse.Give(gift.Amount, gift.FromLocation, gift.LinkID, gift.Id).Then(() => Settle(gift), _ => underWay.Remove(gift.Id));
        }
    }

    private void Settle(MoneyGift gift)
    {
        underWay.Remove(gift.Id);

        // The account may have changed meanwhile. The service's copy hears of the last one, which spares it some writes.
        var data = UserStateUtil.Data;
        if (data.UnconfirmedMoney.Remove(gift))
        {
            UserStateUtil.WriteDataToDisk(data);
            if (data.UnconfirmedMoney.Count == 0)
            {
                UserStateUtil.WriteDataToServer(data);
            }
        }

        Log.Info("<color=lightblue>RewardManager: Currency Awarded</color>");
        confirmed();
    }
}
