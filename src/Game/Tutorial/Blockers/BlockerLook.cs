/*
 * Builds the guide's overlay on a layer of its own: the dim, the frame round the highlighted
 * thing, four blockers and the skip button. ScreenBlockerManager gets these parts and turns them
 * on; they start hidden, unlike the full-screen area. Highlight makes the frame for
 * ScreenHighlightItem to place and shape, and PiercedDim gets the same item, so that its opening
 * matches the frame.
 */
using Game.Chat;

namespace Game.Tutorial;

internal static class BlockerLook
{
    [Template(nameof(ScreenBlockerManager))]
    public static SceneObject Make()
    {
        var layer = new Layer { Level = Levels.Guide };
        var highlight = Highlight();
        var dim = new ClipPlayer(GuideClips.DimAppear, GuideClips.DimDisappear);
        var skip = Buttons.Sign("skip-forward-fill", 28);
        // One for each side, as the four together leave an opening round a target.
        ScreenBlockerDynamicItem[] blockers =
            [.. Enum.GetValues<ScreenBlockerDynamicSide>().Select(side => new ScreenBlockerDynamicItem { BlockerSide = side })];
        // BlockEverything finds this object by its tag and covers it.
        var screen = new SceneObject("FullScreen") { Tag = TutorialTerms.TAG_AREA_FULLSCREEN };
        return new SceneObject(nameof(ScreenBlockerManager))
        {
            layer,
            screen,
            new SceneObject("Dim") { new PiercedDim { Highlight = highlight }, dim }.Hidden(),
            highlight.Object.Hidden(),
            blockers.Select(blocker => new SceneObject($"Blocker{blocker.BlockerSide}") { blocker }.Hidden()),
            new SceneObject("SkipTutorial", ChatButtonLook.ButtonPlace) { skip, SkipLabel() }.Hidden(),
            new ScreenBlockerManager { Canvas = layer, Blockers = blockers, Highlight = highlight, BackgroundDim = dim, SkipButton = skip },
        };
    }

    private static SceneObject SkipLabel() => new("Label", Box.At(-140, 66, 200, 34))
    {
        new Text
        {
            Key = "tutorial_skip",
            Font = Fonts.Name,
            Colour = SKColors.White,
            Outline = Colours.DarkBlue,
            OutlineWidth = 6,
            Align = Align.Right,
        },
    };

    private static ScreenHighlightItem Highlight()
    {
        // Frame adds each ring here, so that the item can round its corners by how far out it
        // lies.
        var rings = new List<(Panel, float)>();
        var window = new SceneObject("Window", Box.Sized(100, 100))
        {
            new SceneObject("Glow")
            {
                // From 13 out and 3 wide to 25 out and 15 wide: out less width stays 10, where the
                // golden ring lies.
                Enumerable.Range(1, 5).Select(step => Frame(10 + 3 * step, 3 * step, Colours.Claimable.WithAlpha(34))),
                new ClipPlayer(GuideClips.Glow) { PlaysAtOnce = true },
            },
            Frame(10, 8, Colours.Claimable),
            Frame(3, 4, SKColors.White),
        };
        var item = new ScreenHighlightItem
        {
            Window = window,
            Rings = rings,
            Adjuster = new TagToPositionAdjuster(),
            Clips = new ClipPlayer(GuideClips.HighlightAppear, GuideClips.HighlightDisappear, GuideClips.HighlightDisappearBig),
        };
        _ = new SceneObject("Highlight", Box.Sized(0, 0)) { window, item.Adjuster, item.Clips, item };
        return item;

        SceneObject Frame(float outwards, float width, SKColor colour)
        {
            // Takes no hits, so the frame does not get in the way of a press on what it surrounds.
            var ring = new Panel { Fill = SKColors.Transparent, Border = colour, BorderWidth = width, TakesHits = false };
            rings.Add((ring, outwards));
            // Negative insets put the ring outside the window, and it grows along with it.
            return new SceneObject("Ring", Box.Inset(-outwards, -outwards, -outwards, -outwards)) { ring };
        }
    }
}
