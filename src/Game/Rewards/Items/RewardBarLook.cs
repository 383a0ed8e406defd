/*
 * Builds the objects of a reward bar and wires them into a GenericRewardBar, which then does the
 * work. The bar and its items share one parent, so that the items lie along the fill. Make returns
 * the component, whose Object is the root of it all. Without a maker of the caller's own, Item
 * makes each reward on the bar.
 */
namespace Game.Rewards;

internal static class RewardBarLook
{
    /// <summary>
    /// GenericRewardBar plays this clip by its name, so the two strings must stay equal.
    /// </summary>
    private static readonly Clip Pulse = new("GenericRewardBar_PulseIcon", 0.35f)
    {
        ClipTrack.Scale("", (0, 1), (0.1f, 1.3f), (0.35f, 1, Ease.OutBack)),
    };

    public static GenericRewardBar Make(Box box, string icon, Func<GenericRewardItem>? makeItem)
    {
        var bar = new Bar { Back = Colours.Locked, Shadow = null };
        var counter = new Text { Font = Fonts.Subheading };
        var pulse = new ClipPlayer(Pulse);
        var token = new SceneObject("Icon", Box.At(0, 14, 68, 68)) { new Picture { Name = icon, TakesHits = false }, pulse };
        var items = new SceneObject("Rewards") { new DivisibleLayoutGroup { BufferStart = true }, new PercentageLayoutGroup() };
        var made = new GenericRewardBar
        {
            Bar = bar,
            IconRect = token,
            Animation = pulse,
            BarRewardsContainer = items,
            MakeItem = makeItem ?? Item,
            CounterText = counter,
        };
        var across = new Box { AnchorMin = new(0, 1), AnchorMax = new(1, 1), Offset = new(-4, -48), ExtraSize = new(-76, 36) };
        _ = new SceneObject("RewardBar", box)
        {
            new SceneObject("Bar", across) { bar, items },
            token,
            new SceneObject("Counter", Box.At(-10, 92, 88, 36)) { counter },
            made,
        };
        return made;
    }

    private static GenericRewardBarItem Item()
    {
        var number = new Text { Font = Fonts.Label, Colour = Colours.TextSoft };
        var parts = new RewardItemParts(Box.Sized(58, 58), AmountPlace.Pill);
        // The pill's usual place, about -54.6 for a picture of 58, would run into the number
        // below. At -42 its lower edge is near -59.5, just above the number's top at -61.
        parts.AmountObject.Box.Y = -42;
        parts.AmountObject.Get<Panel>()!.Fill = Colours.OwnRow;
        return parts.Build(
            new GenericRewardBarItem { Parts = parts, NumberText = number, PrefixAmountWithX = true },
            null,
            new SceneObject("Number", Box.Sized(100, 30, 0, -76)) { number });
    }
}
