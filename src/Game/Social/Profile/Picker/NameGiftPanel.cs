/// <summary>The thanks for a first name, with its gems.</summary>
public sealed class NameGiftPanel : SceneComponent
{
    private const string NameColour = "#7A3B8F";

    public required Text Description { get; init; }

    public required Text GemAmountText { get; init; }

    public required CurrencyBurstAnimator Burst { get; init; }

    public required Button ClaimButton { get; init; }

    public void Show(string name, int gems)
    {
        Description.Translate("profile_create_finalize_gems", $"<b><color={NameColour}>{Text.AsTyped(name)}</color></b>", gems);
        GemAmountText.Content = $"{gems}";
    }
}
