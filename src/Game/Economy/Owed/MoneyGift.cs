/// <summary>Money that was won. The service is asked only after the document that owes it is written.</summary>
public sealed record MoneyGift(string Id, EventCurrencies Currency, int Amount, string FromLocation, string LinkID) : Owed(Id)
{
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
