/*
 * Builds a 42 by 42 slot with an amber and an unfilled ellipse in separate containers, and hands
 * both containers and the number's text to the SwapSlot component beside them.
 */
namespace Game.Match.Tiles;

internal static class SwapSlotLook
{
    [Template("Match/SwapSlot")]
    public static SceneObject Make()
    {
        var number = new Text { Font = Fonts.Subheading };
        var free = new SceneObject("Active") { new Ellipse { Fill = Colours.Amber } };
        var used = new SceneObject("Inactive") { new Ellipse { Fill = Colours.Unfilled } };
        return new SceneObject("SwapSlot", Box.Sized(42, 42))
        {
            free,
            used,
            new SceneObject("Number") { number },
            new SwapSlot { Number = number, ActiveContainer = free, InactiveContainer = used },
        };
    }
}
