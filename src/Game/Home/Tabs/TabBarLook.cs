/*
 * Builds the bar of tabs at the foot of the home screen. MakeTab assembles one tab's object and
 * gives its Tabs component the very parts that it will animate. Make then gathers those components
 * from the finished objects, hands their labels to one SameSize, and passes the list to
 * TabsScript, which hooks up the clicks and moves the highlight.
 */
using Default;

namespace Game.Home;

internal static class TabBarLook
{
    public static SceneObject Make()
    {
        SceneObject[] tabs =
        [
            MakeTab("Shop", "tab_shop", HomeTab.shop, "shopping-bags", BadgeType.Shop),
            MakeTab("Social", "tab_social", HomeTab.friends, "waving-hand", BadgeType.Social),
            MakeTab("Home", "tab_home", HomeTab.home, "house-with-garden", BadgeType.Home),
            MakeTab("Events", "tab_events", HomeTab.events, "spiral-calendar", BadgeType.Events),
            MakeTab("Rewards", "tab_rewards", HomeTab.rewards, "wrapped-gift", BadgeType.Rewards),
        ];

        // Its lower corners lie below the screen, and below what a tall window shows under it.
        return new SceneObject("TabBar", Box.At(0, ViewLook.Bottom, 750, 240))
        {
            new Panel { Radius = Radii.Panel, Shadow = Shadows.Card with { Down = -4 } },
            new SceneObject("Tabs", Box.At(4, 0, 742, 122)) { new Row(), new SameSize([.. tabs.Select(tab => tab.Get<Tabs>()!.Label)]), tabs },
            new TabsScript { All = [.. tabs.Select(tab => tab.Get<Tabs>()!)] },
        };
    }

    private static SceneObject MakeTab(string name, string term, HomeTab view, string picture, BadgeType badge)
    {
        // With no width of its own, a tab lives off its share of the row. Tabs holds this same
        // object and raises Grows when chosen, so the others narrow: 280 against four times 200.
        var share = new LayoutPart { Width = 0, Height = 122, Grows = Tabs.UsualWidth };
        var label = new Text { Key = term, Font = Fonts.Label, ShrinkTo = 0.75f };
        var ground = new SceneObject("Ground", Box.Inset(10, 10, 10, 8)) { new Panel { Fill = Colours.Pale, Radius = Radii.Rack } };
        var icon = new SceneObject("Icon", Box.Sized(54, 54, 0, 9))
        {
            new Picture { Name = "objects/" + picture },
            AlertBadge.Make(badge, Box.At(40, -10, 32, 32)),
        };
        if (view == HomeTab.shop)
        {
            // Lies in the same box as the alert badge, and is added after it.
            icon.Add(Game.Shop.GiftboxLook.Badge(Box.At(40, -10, 32, 32)));
        }

        var tab = new SceneObject(name + "Tab")
        {
            share,
            ground,
            icon,
            new SceneObject("Label", Box.Inset(0, 77, 0, 13)) { label },
            new Tabs { View = view, Layout = share, Ground = ground, Icon = icon, Label = label },
        };
        // Built from the name, so renaming a tab changes its tag too: "Shop" gives "areaShopTab".
        tab.Tag = $"area{name}Tab";
        return tab;
    }
}
