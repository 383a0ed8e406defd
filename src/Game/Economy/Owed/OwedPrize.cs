/// <summary>A prize that only the first of the player's devices gets.</summary>
public abstract record OwedPrize(string Id) : Owed(Id)
{
    private List<EventReward> won = [];

    /// <summary>Writes the player's document, in which the caller has just marked the prize as taken.</summary>
    /// <returns>What was added to the unclaimed rewards, however late that is.</returns>
    internal Promise<List<EventReward>> Claim() => OwedBook.Instance.Enter(this).Select(_ => won);

    internal sealed override void Settle(bool isFirst)
    {
        won = MoneyGift.Name(Book(isFirst), $"{GetType().Name} {Id}");
        EventPrizes.Keep(won);
    }

    internal sealed override void ArriveUnawaited(bool isFirst) => EventPrizes.OfferAtHome(won);

    /// <returns>What this device gets.</returns>
    protected abstract List<EventReward> Book(bool isFirst);
}
