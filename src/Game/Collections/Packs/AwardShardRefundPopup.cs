/// <summary>Turns cards that no tile back has a use for into coins. However it is closed, they are paid.</summary>
public sealed class AwardShardRefundPopup : PopUp
{
    private WaitingPrize prize = null!;

    public required PrizePicture CardBacks { get; init; }

    public required Text RewardAmountText { get; init; }

    public required Button ClaimButton { get; init; }

    public void Initialize(WaitingPrize waiting)
    {
        prize = waiting;
        var coins = prize.Rewards.AmountOf(EventCurrencies.CraftingDust);
        var worth = GameData.Instance.RewardTable.UnlockablesConfigurationData.DuplicateWorthOf(prize.Rarity);
        RewardAmountText.Content = $"{coins}";
        CardBacks.Show(new EventReward(prize.Rarity.Currency(), worth > 0 ? coins / worth : 0));
        ClaimButton.Clicked += Claim;
    }

    public override bool CanBeShown() => prize.IsWaiting;

    public override void EscapeClicked() => Claim();

    public void Claim()
    {
        Settle();
        DismissPopup();
    }

    protected override void PayOut() => prize.Pay();
}
