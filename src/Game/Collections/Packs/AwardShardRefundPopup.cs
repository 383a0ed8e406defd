/// <summary>Turns cards that no tile back has a use for into coins. However it is closed, they are paid.</summary>
public sealed class AwardShardRefundPopup : PopUp
{
    private readonly List<WaitingPrize> prizes = [];

    public required PrizePicture CardBacks { get; init; }

    public required Text RewardAmountText { get; init; }

    public required Button ClaimButton { get; init; }

    public void Initialize(WaitingPrize first)
    {
        Add(first);
        ClaimButton.Clicked += Claim;
    }

    /// <summary>Adds further ones while nobody has seen the sum.</summary>
    public bool Take(WaitingPrize more)
    {
        // A popup that is on screen or closing takes nothing more. The false tells the caller that
        // this prize was not taken and still needs a popup.
        var isUnseen = !IsClosing && !Object.Active;
        if (isUnseen)
        {
            Add(more);
        }

        return isUnseen;
    }

    public override bool CanBeShown() => prizes.Exists(prize => prize.IsWaiting);

    public override void EscapeClicked() => Claim();

    public void Claim()
    {
        Settle();
        DismissPopup();
    }

    protected override void PayOut() => prizes.ForEach(prize => prize.Pay());

    private static int CoinsOf(WaitingPrize prize) => prize.Rewards.AmountOf(EventCurrencies.CraftingDust);

    /// <summary>
    /// Works back from coins to cards: 60 coins at a worth of 20 each stand for 3 cards. A worth of
    /// 0 gives 0 cards, which also keeps the division from failing.
    /// </summary>
    private static int CardsOf(WaitingPrize prize) =>
        GameData.Instance.RewardTable.UnlockablesConfigurationData.DuplicateWorthOf(prize.Rarity) is > 0 and var worth ? CoinsOf(prize) / worth : 0;

    private void Add(WaitingPrize prize)
    {
        // Has to come first: both sums run over the list, and Max would throw on an empty one. The
        // picture is a single reward with the highest rarity among the prizes and the cards of
        // them all.
        prizes.Add(prize);
        RewardAmountText.Content = $"{prizes.Sum(CoinsOf)}";
        CardBacks.Show(new EventReward(prizes.Max(spare => spare.Rarity).Currency(), prizes.Sum(CardsOf)));
    }
}
