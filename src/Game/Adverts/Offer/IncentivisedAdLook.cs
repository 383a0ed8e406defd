/*
 * Builds the popup that offers a video for a reward, under the template name
 * Prefabs/Popups/WatchAd. Make creates the texts and buttons, lets PopupBuilder lay them out and
 * gives the same instances to IncentivisedAdPopup, which rewords them in Init and listens to their
 * clicks.
 */
namespace Game.Adverts;

internal static class IncentivisedAdLook
{
    [Template("Prefabs/Popups/WatchAd")]
    public static SceneObject Make()
    {
        // These words suit the shop; IncentivisedAdPopup.Init replaces both keys when the offer is
        // for the leaderboard.
        var (title, body) = (new Text { Key = "ad_offer_shop_title" }, new Text { Key = "ad_offer_shop_body" });
        var watch = Buttons.Video("ad_offer_watch");
        watch.Font = Fonts.ButtonLarge;
        var later = Buttons.Later();
        var prize = Prize();
        return new PopupBuilder()
            .Close()
            .Art("adverts/head-video-offer", 290, prize)
            .Title(title)
            .Body(body)
            .Add(new SceneObject("Watch", Box.Sized(380, 116)) { watch }, gap: 32)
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
        // Each part goes both into the tree and into the IconRewardItem. Make looks that component
        // up on the returned object, so it has to stay there.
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
