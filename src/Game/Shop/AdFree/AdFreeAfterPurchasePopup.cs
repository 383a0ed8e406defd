/// <summary>Tells of the time without adverts that came with a pack of gems.</summary>
public sealed class AdFreeAfterPurchasePopup : PopUp
{
    public required Text BodyText { get; init; }

    public required Button ConfirmButton { get; init; }

    /// <summary>The words are the same for every state and length.</summary>
    public void Init(AdFreeState adFreeState, float adFreeTime) => BodyText.Key = "gem_pack_ad_free_generic";

    protected override void Wake() => ConfirmButton.Clicked += DismissPopup;
}
