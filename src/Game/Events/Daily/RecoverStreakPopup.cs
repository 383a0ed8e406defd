/// <summary>Offers to buy a lost streak back. Escape leaves the question open.</summary>
public sealed class RecoverStreakPopup : PopUp
{
    public required Text Days { get; init; }

    public required Button ReclaimButton { get; init; }

    public required Button DiscardButton { get; init; }

    /// <summary>
    /// The count is only for display. The controller reads the saved old streak when the player
    /// decides, and works out the price again by the same rule.
    /// </summary>
    public void Init(int oldStreakCount)
    {
        Days.Translate("streak_lost_days", oldStreakCount);
        var cost = DailyChallengeController.GetInstance().GetRecoveryCost();
        new EntryFee(ReclaimButton).Show(new EventEntryCost { Currency = EventCurrencies.Gem, Amount = cost });
    }

    public void ReclaimStreak() => Decide(true);

    public void DiscardStreak() => Decide(false);

    public override void EscapeClicked() => DismissPopup();

    protected override void Wake()
    {
        ReclaimButton.Clicked += ReclaimStreak;
        DiscardButton.Clicked += DiscardStreak;
    }

    private static void Decide(bool recover)
    {
        // The popups go first, because the decision may open the shop or a notice about the
        // connection, which would otherwise be dismissed along with this one.
        PopupManager.Instance!.DismissAllPopups();
        DailyChallengeController.GetInstance().RecoverStreakDecision(recover);
    }
}
