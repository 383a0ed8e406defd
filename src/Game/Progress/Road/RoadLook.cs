/*
 * Builds the scene objects of the road: the slide in Make, a tier's banner in MakeBanner and its
 * landscape in Ground. The two templates put parts into the tree and hand the same parts to
 * ProgressionRoadSlide or LadderTitleItem, so a part must not be made twice. Ground is called with
 * a box from RoadMap, and RoadAhead calls it early to find the pictures it has to prepare.
 */
namespace Game.Progress;

internal static class RoadLook
{
    public const string Banner = "Road/Banner";

    public static readonly Fill UnderFirstTier = SKColor.Parse("#7CC866");

    public static readonly Fill UnderLastTier = SKColor.Parse("#FF8F56");

    // The white title and its button would be lost on the white cards that pass below them.
    private static readonly Fill BehindTitle = Fill.Down(
        (0, Colours.DarkBlue.WithAlpha(215)), (0.057f, Colours.DarkBlue.WithAlpha(170)), (0.127f, Colours.DarkBlue.WithAlpha(0)));

    private static readonly Shadow OverCards = new(6, 12, Colours.DarkBlue.WithAlpha(120));

    [Template("Prefabs/Slides/ProgressionRoad")]
    public static SceneObject Make()
    {
        // These start empty and are also handed to the slide. Their order in the ladder matters:
        // banners come last, so that they cover the ends of the tracks.
        var (grounds, rungs, banners) = (new SceneObject("Grounds"), new SceneObject("Rungs"), new SceneObject("Banners"));
        var ladder = new SceneObject("Ladder", Box.At(0, 0, Stage.Width, Stage.Height)) { grounds, rungs, banners };
        var close = Buttons.Sign("x-bold", 30);
        close.Shadow = OverCards;
        close.Sound = "UIClickBackward";
        var road = new ProgressionRoadSlide
        {
            ShowsBalances = false,
            Blocker = new SceneObject("Blocker") { new HitArea() },
            CloseButton = close,
            Title = new SceneObject("Title")
            {
                new SceneObject("Pill", Box.At(195, 16, 360, 76))
                {
                    // Takes no hits, so that a drag that begins on the title can still reach the
                    // road below.
                    new Panel { Radius = Radii.Pill, Shadow = OverCards, TakesHits = false },
                    House.Label("road_title", Box.Inset(24, 0, 24, 0), Fonts.Points),
                },
            },
            Scroll = new ScrollView { Content = ladder },
            Under = new Panel(),
            Grounds = grounds,
            Rungs = rungs,
            Banners = banners,
        };
        var closeObject = new SceneObject("Close", Box.At(666, 20, 60, 60)) { close };
        closeObject.Tag = TutorialTerms.TAG_AREA_PROGRESSION_ROAD_CLOSE;
        // Later children lie over earlier ones: the shade covers the road but not the title or the
        // close button, and the blocker's hit area covers them all.
        return new SceneObject("Road")
        {
            road.Under,
            new SceneObject("View") { new Mask(), road.Scroll, ladder },
            new SceneObject("Shade") { new Panel { Fill = BehindTitle, TakesHits = false } },
            road.Title,
            closeObject,
            road.Blocker,
            road,
        };
    }

    [Template(Banner)]
    public static SceneObject MakeBanner()
    {
        var title = new Text { Font = Fonts.Points, Colour = SKColors.White };
        var ribbon = new Panel { Radius = Radii.Pill, Shadow = Shadows.Card };
        return new SceneObject("Banner")
        {
            new SceneObject("Ribbon", Box.At(24, 12, 702, 104))
            {
                // With 702 of width, the flowers leave 28 free at either end (624 + 50 + 28). The
                // left one ends at 78, so the title's inset of 90 keeps text off it.
                ribbon,
                Flower(28),
                Flower(624),
                new SceneObject("Title", Box.Inset(90, 0, 90, 0)) { title },
            },
            new LadderTitleItem { TitleText = title, Ribbon = ribbon },
        };
    }

    /// <summary>A tier's landscape. Clouds hide where it meets the one below.</summary>
    public static SceneObject Ground(ProgressionRoadTier tier, Box box, bool isFirst)
    {
        var ground = new SceneObject("Ground", box) { Landscape(tier.GetVisuals()?.BackgroundSprite ?? "") };
        if (!isFirst)
        {
            // Half of the clouds' 260 hangs below the ground: at a height of 900 they reach from
            // 770 to 1030, with the seam in their middle. The first tier is the lowest and has no
            // seam below.
            ground.Add(new SceneObject("Clouds", Box.At(0, box.ExtraSize.Y - 130, Stage.Width, 260)) { Landscape("own/road-clouds") });
        }
        return ground;
    }

    private static Picture Landscape(string name) => new() { Name = name, Fit = PictureFit.Cover, SnapsToPixels = true };

    private static SceneObject Flower(float x) =>
        new("Flower", Box.At(x, 27, 50, 50)) { new Blossom { Colour = SKColors.White, Centre = Colours.Claimable } };
}
