namespace Game.Widgets;

/// <summary>The look of a menu that grows out of the button above it.</summary>
public static class HangingMenu
{
    private const float TipSide = 52;

    public static Dim Ground() => new() { Colour = Colours.Dim.WithAlpha(102) };

    /// <summary>A row's face; what it shows lies on it as children.</summary>
    public static Button Button(ButtonKind? kind = null) =>
        new() { Kind = (kind ?? ButtonKind.Quiet) with { Shadow = SKColors.Transparent }, Radius = Radii.ActionButton };

    /// <summary>One of the "signs" on a white disc, at the left of a row.</summary>
    public static SceneObject Sign(string sign) => new("Sign", Box.Pinned(new(0, 0.5f), offset: new(48, 0), size: new(60)))
    {
        new Panel { Radius = Radii.Pill, TakesHits = false },
        House.Picture("signs/" + sign, Box.Sized(32, 32)),
    };

    /// <summary>Gives the menu its object, closed.</summary>
    /// <param name="tipX">Where it points up, from its left edge.</param>
    public static void Make(SmallSheet menu, SKRect place, float tipX, params SceneObject[] things)
    {
        var tip = Box.At(tipX - TipSide / 2, -16, TipSide, TipSide);
        tip.Angle = 45;
        var made = new SceneObject(menu.GetType().Name)
        {
            new SceneObject("Dim") { menu.Ground },
            new SceneObject("Paper", Box.At(place.Left, place.Top, place.Width, place.Height).HeldAt(tipX / place.Width, 1))
            {
                menu.Paper,
                new SceneObject("Tip", tip) { new Panel { Radius = 8 } },
                things,
            },
            menu,
        };
        made.Active = false;
    }
}
