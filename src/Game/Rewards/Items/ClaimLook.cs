namespace Game.Rewards;

/// <summary>What rows share that can be claimed.</summary>
public static class ClaimLook
{
    /// <summary>Lies on a row while it waits: white, with a side and a gold ring.</summary>
    public static SceneObject Highlight() => new("Highlight")
    {
        new SceneObject("Ring", Box.Inset(-6, -6, -6, -2))
        {
            new Panel { Fill = Colours.Claimable, Radius = Radii.Panel + 6, Shadow = Shadows.Card },
        },
        new SceneObject("Side", Box.Inset(0, 20, 0, -8)) { new Panel { Fill = Colours.SideLight, Radius = Radii.Panel } },
        new SceneObject("Face") { new Panel { Radius = Radii.Panel } },
    };

    /// <summary>A quiet one, for what is long done.</summary>
    public static SceneObject Tick(Box box, SKColor? disc = null) => new("Tick", box)
    {
        new Ellipse { Fill = disc ?? SKColors.White, TakesHits = false },
        House.Picture("signs/check-bold", new Box { AnchorMin = new(0.22f), AnchorMax = new(0.78f) }),
    };

    public static SceneObject Button(Button claim, Box box)
    {
        claim.Font = Fonts.Heading;
        claim.Text.ShrinkTo = 0.65f;
        return new SceneObject("Claim", box) { claim };
    }

    /// <summary>The pale ground that suits a prize.</summary>
    public static Fill GroundOf(EventCurrencies currency) => SKColor.Parse(currency switch
    {
        EventCurrencies.Gem => "#FFDFEE",
        EventCurrencies.CraftingDust => "#FFEDB8",
        EventCurrencies.Ticket => "#DAF5DC",
        EventCurrencies.CardPackCommon or EventCurrencies.CardPackRare or EventCurrencies.CardPackEpic => "#EEDDF7",
        _ => "#D6EEFF",
    });
}
