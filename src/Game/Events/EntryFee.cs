/// <summary>What a match costs, in a dark pill after the words of its button. Gems make the button purple.</summary>
public sealed class EntryFee
{
    private readonly Button button;
    private readonly Chip pill = new() { Kind = new(SKColors.Black.WithAlpha(48), SKColors.White), Font = Fonts.Button, IconSize = 42 };

    /// <param name="button">One that lies on its object already.</param>
    public EntryFee(Button button)
    {
        this.button = button;
        button.IconGap = 12;
        pill.TakesHits = false;
        button.Text.Object.Parent!.Add(pill.Fitted("Fee", Box.Sized(90, 54)));
    }

    /// <param name="cost">Null for a match that is free.</param>
    public void Show(EventEntryCost? cost)
    {
        pill.Object.Active = cost != null;
        button.Kind = cost?.Currency == EventCurrencies.Gem ? ButtonKind.Price : ButtonKind.Primary;
        if (cost != null)
        {
            (pill.Icon, pill.Label) = (RewardPictures.NameOf(cost.Currency), $"{cost.Amount}");
        }
    }
}
