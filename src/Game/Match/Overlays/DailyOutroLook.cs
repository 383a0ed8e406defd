/*
 * Builds the closing screen of the daily challenge as a tree of scene objects and hands its moving
 * parts to NewOutroScreenDailyChallenge. Make first keeps the parts in locals, because the same
 * instances go into the tree and into that component. Dot and Line place the timeline's pieces
 * from the shared Today, RowY and DayWidth, so that dots and lines meet. NextTile builds the box
 * that lies over the right part of the timeline. Stress restyles a dot that is already built.
 */
namespace Game.Match.Overlays;

/// <summary>The daily challenge's end: the sun, the streak, and the days to come.</summary>
internal static class DailyOutroLook
{
    /// <summary>
    /// The step from the middle of one day to the next: day 0 stands at 195, day 3 at 195 + 3 * 78
    /// = 429.
    /// </summary>
    public const float DayWidth = 78;

    /// <summary>
    /// Numbered 0 to 13, so the last stands at 195 + 13 * 78 = 1209, well outside the panel's 702.
    /// The later days come into view only when the row is moved.
    /// </summary>
    private const int Days = 14;

    /// <summary>Where today always stands, seen from the panel.</summary>
    private const float Today = 195;
    /// <summary>
    /// The middle of the blossoms and of both lines, measured from the top of the row.
    /// </summary>
    private const float RowY = 86;

    [Template(OverlayNames.Folder + OverlayNames.DailyChallengeOutro)]
    public static SceneObject Make()
    {
        var (groundPlace, ground, groundClips) = OutroLook.Ground(raysY: 300);
        var (headline, title, headlineClips) = OutroLook.Headline();
        // The streak and the timeline play the same clip, yet each needs its own player, as each
        // player sits in its own object and has its own entry in Steps.
        var (sunClips, daysClips, panelClips) =
            (new ClipPlayer(OutroClips.Sunrise), new ClipPlayer(OutroClips.Panel), new ClipPlayer(OutroClips.Panel));
        var (count, word) = (
            new Text { Font = Fonts.Headline },
            new Text { Font = Fonts.Title, Colour = Colours.Purple });
        // Spread into an array so that each dot is built once. A lazy sequence would build new
        // dots whenever it is read, and the tree and the component would then hold different ones.
        StreakTimelineDot[] dots = [.. Enumerable.Range(0, Days).Select(Dot)];
        // Begins without length and is handed over as PastLine. In the row it comes after the grey
        // line and before the dots, so it covers the one and stays beneath the others.
        var past = Line("Past", 0, Colours.Amber);
        var wordPlace = new SceneObject("Word") { word };
        wordPlace.Box.Shift = new(0, -17);
        // As large as the timeline panel and at its corner, so places in the row equal places in
        // the panel until the row is moved.
        var row = new SceneObject("Dots", Box.At(0, 0, 702, 188))
        {
            Line("Line", Days * DayWidth, Colours.Unfilled),
            past,
            dots.Select(dot => dot.Object),
        };
        var next = NextTile();
        var (rewardsPlace, rewards, rewardsClips) = OutroLook.Rewards();
        var (home, board) = (OutroLook.Large("match_home", "signs/house-fill"), OutroLook.Board());
        var (buttons, buttonsClips) = OutroLook.Buttons(("OutroHome", home), ("OutroBoard", board));
        // In Steps, sunClips, daysClips and panelClips are each listed with the clip that they
        // were created with above; change both places together.
        return new SceneObject("Outro")
        {
            groundPlace,
            headline,
            new SceneObject("Sun", Box.At(250, 175, 250, 250))
            {
                new SceneObject("Shade", Box.Inset(40, 40, 40, 40))
                {
                    new Ellipse { Fill = MatchColours.SunShade, Shadow = MatchColours.BelowSun, TakesHits = false },
                },
                new SceneObject("Face") { new Picture { Name = "objects/sun-with-face", TakesHits = false } },
                sunClips,
            },
            new SceneObject("Streak", Box.At(75, 442, 600, 130))
            {
                new Row { Along = Place.Middle, Spacing = 22 },
                new SceneObject("Count") { count },
                wordPlace,
                daysClips,
            },
            new SceneObject("Timeline", Box.At(24, 598, 702, 188))
            {
                new Mask { Radius = Radii.Panel },
                new Panel { Radius = Radii.Panel },
                row,
                next.Object,
                panelClips,
            },
            rewardsPlace,
            buttons,
            new NewOutroScreenDailyChallenge
            {
                Title = title,
                Ground = ground,
                StreakCount = count,
                StreakWord = word,
                TimelineDots = dots,
                DotsContainer = row,
                PastLine = past,
                NextTile = next,
                RewardStrip = rewards,
                HomeButton = home,
                ReviewGameButton = board,
                Steps =
                [
                    new(groundClips, OutroClips.Ground),
                    new(sunClips, OutroClips.Sunrise, 0.2f),
                    new(headlineClips, OutroClips.Headline, 0.6f),
                    new(daysClips, OutroClips.Panel, 0.9f),
                    new(panelClips, OutroClips.Panel, 1.1f),
                    new(rewardsClips, OutroClips.Rewards, 1.4f),
                    new(buttonsClips, OutroClips.Buttons, 2.6f),
                ],
            },
        };
    }

    /// <summary>Today is larger than all other days.</summary>
    public static void Stress(StreakTimelineDot dot)
    {
        // Relies on the name "Blossom" given in Dot: Find has to succeed here, so rename both
        // together. The size grows from 60 to 82.
        dot.Object.Find("Blossom")!.Box.Size = new(82);
        dot.Day.Font = Fonts.Heading;
        dot.Day.Colour = Colours.Text;
    }

    private static StreakTimelineDot Dot(int number)
    {
        var day = new Text { Font = Fonts.Label, Colour = Colours.TextSoft };
        var tile = new LetterTile { Letter = "A", Points = 1, TakesHits = false };
        var clips = new ClipPlayer(OutroClips.Pop);
        var tick = new SceneObject("Done") { new Picture { Name = "own/day-done", TakesHits = false }, clips };
        // The tick and the dot share one player, so what the dot plays moves the tick.
        var dot = new StreakTimelineDot { Tick = tick, Tile = tile, Day = day, Clips = clips };
        var lies = Box.Sized(80, 80, 0, 9);
        lies.Angle = 5;
        // The object needs no variable: the dot is added to it, and Make reaches it through
        // dot.Object. Half the size is taken off to centre it: day 2 begins at 195 + 156 - 39 =
        // 312 and has its middle at 351.
        _ = new SceneObject("Day", Box.At(Today + DayWidth * number - 39, RowY - 45, 78, 90))
        {
            new SceneObject("Blossom", Box.Sized(60, 60)) { new Blossom { Colour = Colours.Unfilled, TakesHits = false }, tick },
            new SceneObject("Tile", lies) { tile },
            new SceneObject("Number", Box.Sized(78, 34, 0, -65)) { day },
            dot,
        };
        return dot;
    }

    /// <summary>
    /// Starts at the middle of today and is 12 high around RowY, from 80 to 92. A length of n *
    /// DayWidth therefore ends at the middle of day n.
    /// </summary>
    private static SceneObject Line(string name, float length, SKColor colour) =>
        new(name, Box.At(Today, RowY - 6, length, 12)) { new Panel { Fill = colour, TakesHits = false } };

    private static NextTileContainer NextTile()
    {
        var days = new Text { Font = Fonts.Subheading };
        var tile = new LetterTile { Letter = "A", Points = 1, TakesHits = false };
        var clips = new ClipPlayer(OutroClips.SlideIn);
        var lies = Box.Sized(62, 62);
        lies.Angle = 5;
        // Ends flush with the timeline's right edge, 390 + 312 = 702, and is as high as it.
        var box = new SceneObject("Box", Box.At(390, 0, 312, 188))
        {
            new Panel { Radius = 28, Shadow = Shadows.Toast },
            new SceneObject("Reward")
            {
                new Row { Along = Place.Middle, Spacing = 16 },
                new SceneObject("Tile", lies) { tile },
                new SceneObject("Days") { days },
            },
            clips,
        };
        var next = new NextTileContainer { Indicator = box, Days = days, Tile = tile, Clips = clips };
        // The component sits on the outer object, beside the box, so next.Object brings both into
        // Make's tree.
        _ = new SceneObject("NextTile") { box, next };
        return next;
    }
}
