/*
 * Builds the pills that SingleCurrencyDisplay and DualCurrencyDisplay fill later. Single and Dual
 * let Pill make each ground, picture and amount, give these to the display component, and gather
 * pills and component under one new object. They return the component, not the object around it.
 */
namespace Game.Widgets;

/// <summary>Amounts of money in pills: one alone, or two together.</summary>
/// <param name="icon">The picture's place in a pill.</param>
/// <param name="number">The amount's place in a pill.</param>
internal sealed class CurrencyDisplaysLook(Font font, Func<Box> icon, Func<Box> number)
{
    public SingleCurrencyDisplay Single(Box box)
    {
        var one = Pill(box);
        var display = new SingleCurrencyDisplay { CurrencyIcon = one.Icon, Display = one.Ground, GemAmount = one.Number };
        _ = new SceneObject("Single") { one.Ground.Object, display };
        return display;
    }

    public DualCurrencyDisplay Dual(Box firstBox, Box secondBox)
    {
        var (first, second) = (Pill(firstBox), Pill(secondBox));
        var display = new DualCurrencyDisplay
        {
            Currency1 = first.Icon,
            Display1 = first.Ground,
            Amount1 = first.Number,
            Currency2 = second.Icon,
            Display2 = second.Ground,
            Amount2 = second.Number,
        };
        _ = new SceneObject("Dual") { first.Ground.Object, second.Ground.Object, display };
        return display;
    }

    /// <summary>
    /// All pills of one look share the font, and only the box differs from call to call. The places
    /// of icon and number are asked for anew for each pill.
    /// </summary>
    private (Panel Ground, Picture Icon, Text Number) Pill(Box box)
    {
        var (ground, picture, amount) = (new Panel { Radius = Radii.Pill }, new Picture(), new Text { Font = font });
        // The new object needs no variable, because Single and Dual reach it through the Object of
        // the ground.
        _ = new SceneObject("Amount", box)
        {
            ground,
            new SceneObject("Icon", icon()) { picture },
            new SceneObject("Number", number()) { amount },
        };
        return (ground, picture, amount);
    }
}
