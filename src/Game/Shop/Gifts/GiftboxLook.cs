/*
 * Builds the shop's section with two free gifts and the small badge for its tab, and picks
 * pictures and colours by prize. Section makes both gifts through Gift and hands them to a
 * ShopGiftboxController, which fills and runs them. Badge pairs a hidden disc with the
 * GiftboxBadge that switches it on and off. Of keeps no state and gives the look for a currency.
 */
namespace Game.Shop;

internal static class GiftboxLook
{
    /// <summary>
    /// Both tracks end at 0, so after a hop of 30, a small one of 6 and a shake the box is back in
    /// its place.
    /// </summary>
    private static readonly Clip Opens = new("GiftOpens", 0.6f)
    {
        ClipTrack.ShiftY("", (0, 0), (0.2f, 30, Ease.OutQuad), (0.4f, 0, Ease.InCubic), (0.48f, 6), (0.6f, 0)),
        ClipTrack.Angle("", (0, 0), (0.1f, 8), (0.25f, -8), (0.45f, 0)),
    };

    public static SceneObject Section()
    {
        var (left, right) = (Gift("LeftGift"), Gift("RightGift"));
        var line = new SceneObject("Boxes", Box.Sized(ShopLook.Width, 216))
        {
            new Row { Spacing = 18, Along = Place.Middle },
            left.Object,
            right.Object,
        };
        var section = ShopLook.Section("Gifts", "shop_free_gifts", line);
        // The order matters: the controller ties item 1 to the stored Giftbox1 and the Left
        // setting, item 2 to Giftbox2 and Right.
        section.Add(new ShopGiftboxController { GiftboxItem1 = left, GiftboxItem2 = right });
        return section;
    }

    /// <summary>For the corner of the shop's tab.</summary>
    public static SceneObject Badge(Box box)
    {
        var disc = new SceneObject("GiftWaits")
        {
            new Chip { Kind = ChipKind.Alert, Border = 3 },
            House.Picture("signs/gift-fill", Box.Sized(22, 22)),
        };
        // Relies on House.Picture naming its object Picture; under another name this would fail.
        disc.Find("Picture")!.Get<Picture>()!.Tint = SKColors.White;
        disc.Active = false;
        return new SceneObject("GiftBadge", box) { disc, new GiftboxBadge { BadgeImage = disc } };
    }

    /// <summary>
    /// Any currency but gems and tickets looks like coins. Opening changes the picture alone: an
    /// open gem gift gives own/gift-gems-open with the same ground and button.
    /// </summary>
    public static (string Picture, Fill Ground, ButtonKind Button) Of(EventCurrencies currency, bool isOpen)
    {
        var (name, top, bottom, side) = currency switch
        {
            EventCurrencies.Gem => ("gems", "#FFE3EF", "#F7BBD7", "#DC8FB4"),
            EventCurrencies.Ticket => ("tickets", "#F3FAFF", "#A9DCF8", "#6FB0DA"),
            _ => ("coins", "#FFF3D0", "#FFD98A", "#DDA544"),
        };
        return (
            $"own/gift-{name}-{(isOpen ? "open" : "closed")}",
            Fill.Down(top, bottom),
            ButtonKind.Secondary with { Side = SKColor.Parse(side) });
    }

    private static ShopGiftboxItem Gift(string name)
    {
        var ground = new Panel { Radius = Radii.Sheet, Shadow = Shadows.Card };
        var pack = new Picture();
        var player = new ClipPlayer(Opens);
        var words = new Text { Font = Fonts.Subheading, Wraps = true, ShrinkTo = 0.7f, LineHeight = 1.2f };
        var button = new Button { Font = Fonts.Subheading, IconGap = 10 }.ForVideo();
        var fill = new SceneObject("Fill") { new Panel { Fill = Colours.Pale, TakesHits = false } };
        var progress = new SceneObject("Progress") { new Mask { Radius = Radii.Pill }, fill };
        var watch = new SceneObject("Watch", Box.At(150, 110, 180, 74)) { button, progress };
        progress.Place = 0;
        var time = new Text { Font = Fonts.Chip, ShrinkTo = 0.7f };
        var timer = new Countdown(TimeBy.Server) { Text = time, Term = "shop_rv_giftbox_resets" };
        // Lies over the same area as Watch, so the two can't be shown together without
        // overlapping.
        var opened = new SceneObject("Opened", Box.At(150, 108, 184, 90))
        {
            House.Tick(Box.At(70, 2, 44, 44)),
            new SceneObject("Time", Box.At(0, 50, 184, 34)) { time, timer },
        };
        // Held at its right edge, 262 + 88 = 350 and so 8 past the card's 342; a longer word grows
        // to the left.
        var badge = new Chip { Kind = ChipKind.Alert, Border = 3, Text = { Key = "shop_new" } }
            .Fitted("New", Box.At(262, -14, 88, 38).HeldAt(1, 0.5f));
        var item = new ShopGiftboxItem
        {
            Ground = ground,
            Pack = pack,
            OpenAnimation = player,
            NewBadge = badge,
            NameText = words,
            Button = button,
            ProgressFill = fill,
            Opened = opened,
            Timer = timer,
        };
        // The object needs no variable, as the item leads to it through Object.
        _ = new SceneObject(name, Box.Sized(342, 216))
        {
            ground,
            new SceneObject("Box", Box.Around(new(82, 106), 156)) { pack, player },
            new SceneObject("Words", Box.At(152, 24, 180, 80)) { words },
            watch,
            opened,
            badge,
            item,
        };
        return item;
    }
}
