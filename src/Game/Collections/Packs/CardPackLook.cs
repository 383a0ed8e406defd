/*
 * Builds the object trees of two popups: one that opens a pack, and one that shows cards which
 * came without a pack. Each control is handed to the popup as a property, by which its code
 * reaches it, and is also placed in the tree. Both popups use the same ground, table and buttons,
 * but deal at different paces, and only the pack popup has a pack and a bonus offer.
 */
namespace Game.Collections;

internal static class CardPackLook
{
    [Template("Prefabs/Popups/CardPackPopup")]
    public static SceneObject Pack()
    {
        // The default pace has a SkippedFlyTime of 0, so after a skip the remaining copies are
        // booked without flying.
        var popup = new CardPackPopup
        {
            Ground = CardTableLook.Ground(),
            Pack = OpeningPackLook.Make(),
            Table = CardTableLook.Make(new CardPace()),
            Offer = Offer(),
            OpenButton = Buttons.Primary("chest_open"),
            SkipButton = CardTableLook.Lesser("SkipCards", "cardpack_skip", 260),
            ContinueButton = Buttons.Primary("button_continue"),
        };
        return PopupBuilder.Bare(
            popup,
            popup.Ground,
            popup.Table.Object,
            popup.Pack.Object,
            popup.Offer.Object,
            ChestStage.Button(popup.OpenButton, "Open"),
            popup.SkipButton.Object,
            ChestStage.Button(popup.ContinueButton, "Continue"));
    }

    [Template("Prefabs/Popups/AwardShardPopup")]
    public static SceneObject Cards()
    {
        // The loose pace keeps a flight of 0.1 seconds after a skip, so here the copies still fly,
        // only faster.
        var popup = new AwardShardPopup
        {
            Ground = CardTableLook.Ground(),
            Table = CardTableLook.Make(CardPace.Loose),
            SkipButton = CardTableLook.Lesser("SkipCards", "cardpack_skip", 260),
            ContinueButton = Buttons.Primary("button_continue"),
        };
        return PopupBuilder.Bare(
            popup, popup.Ground, popup.Table.Object, popup.SkipButton.Object, ChestStage.Button(popup.ContinueButton, "Continue"));
    }

    private static BonusCardOffer Offer()
    {
        // Stickers has three entries, so the picture can show at most three bonus cards, even if
        // the title names a larger amount.
        var offer = new BonusCardOffer
        {
            Card = new("Card", Box.At(24, 828, 702, 298)) { new Panel { Radius = Radii.Rack, Shadow = Shadows.Card } },
            Title = new Text { Font = Fonts.PopupTitle, ShrinkTo = 0.6f },
            Stickers = [new(), new(), new()],
            VideoButton = Buttons.Video("cardpack_bonus_video"),
            GemButton = Buttons.Gems(),
            DeclineButton = CardTableLook.Lesser("NoThanks", "button_continue", 340),
            Gems = new Balance { Icon = "own/gem" },
        };
        offer.VideoButton.Font = Fonts.Subheading;
        // The backs are listed by place, not by index: 0 on the left, 2 in the middle, 1 on the
        // right. BonusCardOffer fills the indexes upwards, so two cards take the outer places and
        // the middle one only appears with a third.
        offer.Card.Add(
        [
            new SceneObject("Art", Box.At(10, 10, 250, 278))
            {
                new Mask { Radius = Radii.ActionButton },
                new Panel { Fill = Colours.Glow },
                PrizeClips.TurningRays(Box.Sized(400, 400)),
                new SceneObject("Backs")
                {
                    Back(offer.Stickers[0], -34, 12), Back(offer.Stickers[2], 0, 1), Back(offer.Stickers[1], 34, -10),
                }.Playing(PrizeClips.Hop),
            },
            new SceneObject("Title", Box.At(276, 20, 406, 60)) { offer.Title },
            new SceneObject("BonusVideo", Box.At(296, 96, 366, 74)) { offer.VideoButton },
            new SceneObject("BonusGems", Box.At(296, 194, 366, 74)) { offer.GemButton },
        ]);
        // Needs no variable: the offer is added as a component, and Pack then reaches this object
        // through popup.Offer.Object.
        _ = new SceneObject("BonusOffer")
        {
            offer.Card,
            new SceneObject("Gems", Box.At(330, 25, 158, 50)) { offer.Gems },
            offer.DeclineButton.Object,
            offer,
        };
        return offer;
    }

    /// <summary>
    /// The sticker's object must stay a direct child of the back, because BonusCardOffer hides a
    /// back through the parent of its sticker's object. With another layer in between, only that
    /// layer would vanish.
    /// </summary>
    private static SceneObject Back(Picture sticker, float x, float angle)
    {
        var back = House.Picture(RewardPictures.NameOf(EventCurrencies.Shard), Box.Sized(112, 158, x));
        back.Box.Angle = angle;
        back.Add(new SceneObject("Sticker", Box.Sized(70, 70, 0, 2)) { sticker });
        return back;
    }
}
