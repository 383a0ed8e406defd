/*
 * Fills one or two price pills with a picture and a total. Both components pass their prices on to
 * Prices.Show, which picks the picture and multiplies the price by the amount; when a price is
 * missing they write the question marks themselves and leave the pictures as they were.
 */
using BrastelApi;

namespace Game.Widgets;

/// <summary>A price: the currency's picture and the amount.</summary>
public sealed class SingleCurrencyDisplay : SceneComponent
{
    public required Picture CurrencyIcon { get; init; }

    public required Panel Display { get; init; }

    public required Text GemAmount { get; init; }

    /// <summary>Shows a price that many times over; without a price "???".</summary>
    public void SetPriceData(PriceData? price, int amount)
    {
        if (price == null)
        {
            GemAmount.Content = "???";
            return;
        }

        Prices.Show(price, amount, CurrencyIcon, GemAmount);
    }

    public void SetColor(SKColor colour) => Display.Fill = colour;
}

/// <summary>Two prices beside each other.</summary>
public sealed class DualCurrencyDisplay : SceneComponent
{
    public required Picture Currency1 { get; init; }

    public required Panel Display1 { get; init; }

    public required Text Amount1 { get; init; }

    public required Picture Currency2 { get; init; }

    public required Panel Display2 { get; init; }

    public required Text Amount2 { get; init; }

    public void SetPriceData(PriceData? price1, int amount1, PriceData? price2, int amount2)
    {
        // One missing price is enough to replace both amounts, so that one half is not taken for
        // the whole price.
        if (price1 == null || price2 == null)
        {
            Amount1.Content = Amount2.Content = "???";
            return;
        }

        Prices.Show(price1, amount1, Currency1, Amount1);
        Prices.Show(price2, amount2, Currency2, Amount2);
    }

    public void SetColor(SKColor colour) => Display1.Fill = Display2.Fill = colour;
}

internal static class Prices
{
    public static void Show(PriceData price, int amount, Picture icon, Text text)
    {
        // Every currency other than CustomCurrency1 gets the gem.
        icon.Name = price.CurrencyId == BrastelConfig.CurrencyId.CustomCurrency1 ? "own/coin" : "own/gem";
        // A price of 30 with an amount of 3 shows 90.
        text.Number = price.Amount * amount;
    }
}
