using BrastelApi;

/// <summary>Makes a button show a price: purple for gems, quiet for all else.</summary>
public sealed class GameCurrencyButton : SceneComponent
{
    public required Button Button { get; init; }

    public void Initialise(BrastelConfig.CurrencyId currency, int quantity)
    {
        Button.Kind = currency == BrastelConfig.CurrencyId.Gem ? ButtonKind.Price : ButtonKind.Quiet;
        Button.Icon = Purse.Of(currency)?.Picture ?? "";
        Button.Text.Number = quantity;
    }
}
