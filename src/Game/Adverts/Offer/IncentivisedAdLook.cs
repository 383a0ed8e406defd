namespace Game.Adverts;

internal static class IncentivisedAdLook
{
    private static readonly Fill Plate = Fill.Down(SKColor.Parse("#FFD3E6"), Colours.Pink);

    [Template("Prefabs/Popups/WatchAd")]
    public static SceneObject Make()
    {
        var (title, body) = (new Text { Key = "ad_offer_shop_title" }, new Text { Key = "ad_offer_shop_body" });
        var watch = Buttons.Video("ad_offer_watch");
        watch.Kind = ButtonKind.Secondary with { Side = SKColor.Parse("#DE7FAE") };
        (watch.Font, watch.IconSize, watch.IconGap, watch.Text.ShrinkTo) = (Fonts.ButtonLarge, 40, 12, 0.6f);
        var plate = new SceneObject("Plate", Box.Sized(416, 152))
        {
            new Panel { Fill = Plate, Radius = Radii.Pill },
            new SceneObject("Watch", Box.Sized(380, 116)) { watch },
        };
        var later = Buttons.Later();
        var prize = Prize();
        return new PopupBuilder()
            .Close()
            .Art("adverts/head-video-offer", 290, prize)
            .Title(title)
            .Body(body)
            .Add(plate, gap: 24)
            .SmallButton(later)
            .Build(new IncentivisedAdPopup
            {
                RewardItem = prize.Get<IconRewardItem>()!,
                WatchAdButton = watch,
                Later = later,
                Title = title,
                BodyText = body,
            });
    }

    private static SceneObject Prize()
    {
        var (icon, tile, amount, clips) = (new Picture(), new LetterTile(), new Text { Font = Fonts.Heading }, new ClipPlayer());
        return new SceneObject("Prize")
        {
            new SceneObject("Icon", Box.At(218, 26, 180, 180)) { icon },
            new SceneObject("Tile", Box.At(238, 40, 140, 140)) { tile },
            new SceneObject("Amount", Box.At(228, 214, 160, 54))
            {
                new Panel { Radius = Radii.Pill },
                new Row { FitsWidth = true, Beside = Place.Middle, Padding = new Edges(28, 0, 28, 0) },
                new SceneObject("Words") { amount },
            },
            clips,
            new IconRewardItem { Icon = icon, Tile = tile, Amount = amount, Clips = clips },
        };
    }
}
