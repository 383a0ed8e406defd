/// <summary>Where a reward's amount stands, outside of the picture's box.</summary>
public enum AmountPlace
{
    Below,

    /// <summary>Below, in a white pill: for coloured grounds.</summary>
    Pill,

    Beside,
}

/// <summary>One reward with its amount. A chest tells what it holds when it is clicked.</summary>
public class GenericRewardItem : SceneComponent, IRewardPreviewData
{
    private const float CollectedOpacity = 0.6f;

    private EventReward? reward;

    public required RewardItemParts Parts { get; init; }

    public bool ShowAmountForOneQuantity { get; set; }

    public bool PrefixAmountWithX { get; set; }

    public Text AmountText => Parts.Amount;

    /// <summary>An item in the house's style; put its <see cref="SceneComponent.Object"/> into a look.</summary>
    /// <param name="box">The picture's square, with a size of its own.</param>
    public static GenericRewardItem Make(Box box, EventReward? reward = null, AmountPlace place = AmountPlace.Below)
    {
        var parts = new RewardItemParts(box, place);
        return parts.Build(new GenericRewardItem { Parts = parts, ShowAmountForOneQuantity = true }, reward);
    }

    public virtual EventReward? GetReward() => reward;

    public virtual void Initialise(EventReward? newReward, bool showAmount = true, bool showBackground = false, bool showReward = true)
    {
        if (newReward == null)
        {
            return;
        }
        reward = newReward;
        Parts.Icon.Show(reward);
        Parts.PreviewButton.TakesHits = RewardPreviewManager.ShouldShowPreview(reward.Currency);
        SetCollectedStatus(false);
        ShowAmount(reward.Amount);

        // Nobody owns a tile style twice.
        var hasAmount = reward.Currency != EventCurrencies.TileBack && reward.Amount >= (ShowAmountForOneQuantity ? 1 : 2);
        SetShowFlags(showAmount && hasAmount, showBackground, showReward);
    }

    public void SetCollectedStatus(bool isCollected)
    {
        Parts.CollectedTick.Active = isCollected;
        Parts.Icon.Object.Opacity = isCollected ? CollectedOpacity : 1;
    }

    public void SetShowFlags(bool showAmount, bool showBackground, bool showReward)
    {
        Parts.AmountObject.Active = showAmount;
        Parts.Background.Active = showBackground;
        Parts.Icon.Object.Active = showReward;
    }

    public void SetTextColour(SKColor colour) => AmountText.Colour = colour;

    /// <summary>Counts what is shown from the reward's amount to another.</summary>
    public void AnimateAmount(int newValue, float duration) =>
        Object.Count(reward?.Amount ?? 0, newValue, duration, amount => ShowAmount((int)MathF.Round(amount)));

    private void ShowAmount(int amount) =>
        AmountText.Content = (PrefixAmountWithX ? "×" : "") + Texts.Number(amount);
}

/// <summary>A reward on a bar, with what it takes below it.</summary>
public sealed class GenericRewardBarItem : GenericRewardItem
{
    public required Text NumberText { get; init; }

    public void SetNumberText(int number) => NumberText.Number = number;
}
