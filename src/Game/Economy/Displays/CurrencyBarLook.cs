/*
 * Builds the bar of balances: tickets, gems and coins, each with a CurrencyItem made by Item, and
 * the settings button beside them. Make hands TopCurrencyBar the same objects that it places, as
 * that component later moves, fades and scales them and changes the layer's level.
 */
namespace Game.Economy;

internal static class CurrencyBarLook
{
    private static readonly Clip Shake = new("CurrencyShake", 0.35f)
    {
        ClipTrack.Scale("", (0, 1), (0.08f, 1.12f), (0.35f, 1, Ease.OutBack)),
        ClipTrack.Angle("", (0, 0), (0.08f, 3), (0.18f, -2), (0.3f, 0)),
    };

    public static SceneObject Make()
    {
        // Tickets start at 164, gems at 333 and coins at 502. With a width of 158 that leaves gaps
        // of 11, also before the settings at 671.
        var gems = Tagged(Purse.Gems, "Gems", 333, TutorialTerms.TAG_AREA_HOME_GEMS);
        var gear = Buttons.Sign("gear-six-fill", 36);
        gear.Side = 0;
        var settings = new SceneObject("Settings", Box.At(671, 22, 56, 56)) { gear, new SettingsButton { Button = gear } };
        // Kept out of the moving part, so it stays in place when the balances slide away. It takes
        // no hits, and is unseen until AnimateDarkOverlay fades it in.
        var overlay = new SceneObject("Overlay", Box.At(0, 0, 750, 120))
        {
            new Panel { Fill = Fill.Down(Colours.Dim, Colours.Dim.WithAlpha(0)), TakesHits = false },
        };
        overlay.Opacity = 0;
        var moving = new SceneObject("Balances")
        {
            Tagged(Purse.Tickets, "Tickets", 164, TutorialTerms.TAG_AREA_EVENT_SLIDE_TICKETS),
            gems,
            Tagged(Purse.Coins, "Coins", 502, TutorialTerms.TAG_AREA_HOME_DUST),
            settings,
        };
        var layer = new Layer { Level = Levels.CurrencyBar };
        return new SceneObject("CurrencyBar")
        {
            layer,
            overlay,
            moving,
            new TopCurrencyBar
            {
                GemsItem = gems.Get<CurrencyItem>()!,
                SettingsButton = settings,
                AnimRoot = moving,
                DarkOverlay = overlay,
                Canvas = layer,
            },
        };
    }

    public static SceneObject Item(Purse purse, Box box)
    {
        var (balance, button, shake, sparks) = (new Balance(), new ClickArea(), new ClipPlayer(Shake), Sparks.Of(purse.Picture));
        return new SceneObject("Currency", box)
        {
            balance,
            button,
            shake,
            new SceneObject("Sparks", Box.At(8, 15, 20, 20)) { sparks },
            new CurrencyItem { Wallet = purse, Balance = balance, ShopButton = button, Particles = sparks, Shake = shake },
        };
    }

    /// <summary>
    /// The tag is what TopCurrencyBar searches for to find where the pieces of a currency fly to.
    /// </summary>
    private static SceneObject Tagged(Purse purse, string name, float x, string tag)
    {
        var item = Item(purse, Box.At(x, 25, 158, 50));
        (item.Name, item.Tag) = (name, tag);
        return item;
    }
}
