/*
 * Builds the parts that outro screens share and hands them back with what the caller needs later.
 * The larger parts come as tuples: the object for the screen's tree, the component that takes the
 * data, and the ClipPlayer that the caller schedules as a step. Only the rays and the falling
 * confetti are set to run by themselves. Rewards and NoRewards are built for the same spot, and
 * the reward strip switches its own object off when a result has no rewards.
 */
using MatchMain;

namespace Game.Match.Overlays;

/// <summary>What all results have in common: ground, headline, rewards and buttons.</summary>
internal static class OutroLook
{
    private static readonly Fill Glow = Fill.Round(
        (0, SKColors.White.WithAlpha(56)), (0.3f, SKColors.White.WithAlpha(44)), (1, SKColors.White.WithAlpha(26)));

    /// <summary>
    /// Centre and radius; some reach past the stage's edge, as the first, which spans -54 to 186
    /// across.
    /// </summary>
    private static readonly (float X, float Y, float Radius)[] Clouds =
        [(66, 250, 120), (344, 260, 44), (706, 90, 70), (700, 521, 91), (36, 560, 60), (74, 1110, 130), (700, 1179, 109)];

    public static (SceneObject Object, OutroGround Ground, ClipPlayer Clips) Ground(float raysY)
    {
        // Two strips 110 wide, one along each edge; the right one starts 110 before the stage's
        // end so that it stops there.
        var (left, right) = (Sides(0), Sides(Stage.Width - 110));
        var bright = new SceneObject("Bright")
        {
            new Mask(),
            new Panel { Fill = MatchColours.Victory },
            new SceneObject("Rays", Box.Around(new(375, raysY), 3800))
            {
                new Rays { Fill = Glow },
                new ClipPlayer(OutroClips.Rays) { PlaysAtOnce = true },
            },
            left.Object,
            right.Object,
        };
        var calm = new SceneObject("Calm")
        {
            new Panel { Fill = Colours.Sky },
            House.SideBlossoms(),
            Clouds.Select(cloud => Blossom.Cloud(cloud, 64)),
        };
        // Only the showers go to OutroGround, which bursts them after Show(true); the falling
        // confetti needs no call. Both lie under Bright and so are hidden with it.
        var ground = new OutroGround { Bright = bright, Calm = calm, Showers = [left, right] };
        var clips = new ClipPlayer(OutroClips.Ground);
        return (new SceneObject("Ground") { bright, calm, ground, clips }, ground, clips);
    }

    public static (SceneObject Object, Text Title, ClipPlayer Clips) Headline()
    {
        var title = Headlines.Make();
        var clips = new ClipPlayer(OutroClips.Headline);
        return (new SceneObject("Headline", Box.At(55, 41, 640, 100)) { new SceneObject("Title") { title }, clips }, title, clips);
    }

    public static (SceneObject Object, OutroScreenRewardStrip Strip, ClipPlayer Clips) Rewards()
    {
        var row = new SceneObject("Row", Box.At(26, 22, 650, 112));
        var level = new LevelGain();
        // The same LevelGain goes to the strip, which fills it, and to MoreGems, whose button lies
        // in the level's row.
        var more = new MoreGems { Button = Widgets.Buttons.Video("match_rewards_more_gems"), Level = level };
        (more.Button.Font, more.Button.Text.ShrinkTo, more.Button.Side) = (Fonts.Subheading, 0.6f, 5);
        var strip = new OutroScreenRewardStrip { RewardsParent = row, Level = level, MoreGems = more };
        var clips = new ClipPlayer(OutroClips.Rewards);
        // The level starts at full width because the MoreGems button starts hidden; the strip
        // calls Offer once it finds a gem reward.
        var made = new SceneObject("Rewards", Box.At(24, 804, 702, 192))
        {
            new Panel { Radius = Radii.Panel },
            new SceneObject("Level", LevelPlace(isBesideButton: false)) { level },
            new SceneObject("MoreGems", Box.At(444, 130, 232, 50)) { more.Button, more }.Hidden(),
            row,
            strip,
            clips,
        };
        return (made, strip, clips);
    }

    /// <summary>
    /// Beside the button the level ends at 26 + 394 = 420, 24 short of the button at 444; otherwise
    /// it is as wide as the row of rewards above it, 650.
    /// </summary>
    public static Box LevelPlace(bool isBesideButton) => Box.At(26, 138, isBesideButton ? 394 : 650, 36);

    /// <summary>In the place of the rewards.</summary>
    public static (MatchRewards Panel, ClipPlayer Clips) NoRewards()
    {
        var (panel, clips) = (MatchRewardsLook.Make(), new ClipPlayer(OutroClips.Panel));
        // Same corner and width as in Rewards, but 130 high instead of 192; this replaces the box
        // that the panel was made with.
        panel.Box.CopyFrom(Box.At(24, 804, 702, 130));
        panel.Add(clips);
        return (panel.Get<MatchRewards>()!, clips);
    }

    /// <summary>One large button that leads on, and small ones below it.</summary>
    public static (SceneObject Object, ClipPlayer Clips) Buttons(
        (string Name, Button Button) large, params (string Name, Button Button)[] small)
    {
        var clips = new ClipPlayer(OutroClips.Buttons);
        var row = new SceneObject("Row", Box.At(24, 1206, 702, 84)) { new Row { Along = Place.Middle, Spacing = 16 } };
        // Two small buttons take 2 * 243 + 16 = 502 of the row's 702.
        row.Add(small.Select(part => new SceneObject(part.Name, Box.Sized(243, 84)) { part.Button }));
        var first = new SceneObject(large.Name, Box.At(125, 1042, 500, 116)) { large.Button };
        // Relies on the button having a Content child with a Row by now; if either is missing,
        // this throws.
        first.Find("Content")!.Get<Row>()!.Spacing = 18;
        return (new SceneObject("Buttons") { first, row, clips }, clips);
    }

    public static Button Large(string term, string sign)
    {
        var button = new Button { Kind = ButtonKind.Primary, Font = Fonts.Title, Icon = sign, IconSize = 48 };
        button.Text.Key = term;
        return button;
    }

    public static Button Board() => Small("outro_board", "signs/squares-four-fill");

    public static Button Small(string term, string sign)
    {
        var button = new Button { Kind = ButtonKind.OnBlue, Icon = sign, IconSize = 38 };
        (button.Text.Key, button.Text.ShrinkTo) = (term, 0.7f);
        return button;
    }

    /// <summary>Confetti beside the middle, where names and numbers want to be read. Some falls fast, some slowly.</summary>
    private static Particles Sides(float x)
    {
        var (falling, shower) = (Confetti.Falling(), Confetti.Shower());
        (falling.Rate, falling.Emits) = (3, true);
        // The object needs no variable: adding the particles ties them to it, and the caller
        // reaches it through the shower's Object. From -60 to -40 it lies outside the stage, so
        // pieces come in from beyond the edge.
        _ = new SceneObject("Confetti", Box.At(x, -60, 110, 20)) { falling, shower };
        return shower;
    }
}
