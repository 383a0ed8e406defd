/// <summary>Tells of a gift of gems. Whoever shows it gives them.</summary>
public sealed class AwardGemsPopup : PopUp
{
    public required Text TitleText { get; init; }

    public required Text DescriptionText { get; init; }

    public required Text RewardAmountText { get; init; }

    public required Button ClaimButton { get; init; }

    /// <summary>
    /// Call it once for each popup: every call adds Claim to the button's handlers again.
    /// </summary>
    public void Initialize(int gems, string title, string description)
    {
        (RewardAmountText.Content, TitleText.Content, DescriptionText.Content) = ($"{gems}", title, description);
        ClaimButton.Clicked += Claim;
    }

    public void Claim() => DismissPopup();

    /// <summary>
    /// Leaving by Escape takes the same path as the claim button, so both end in DismissPopup.
    /// </summary>
    public override void EscapeClicked() => Claim();
}
