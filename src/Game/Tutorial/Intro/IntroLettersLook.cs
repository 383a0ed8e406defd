/*
 * Builds the intro's scene and the one timeline that moves it. Lines holds the words' lengths,
 * scores, places and starting times; both the scene and the timeline are made from it, and they
 * meet through object names such as Line3/Tile0, which have to match exactly. As the clip plays,
 * it also calls methods of QuintleFtueAnim and IntroScreen by name, which put in the letters,
 * count the score and end the intro.
 */
using Game.Match.Overlays;
using static Engine.ClipTrack;

namespace Game.Tutorial;

/// <summary>Opens the first match: words drop onto a card, and their points fly into a big blossom.</summary>
internal static class IntroLettersLook
{
    /// <summary>
    /// Seconds between one tile of a word and the next.
    /// </summary>
    private const float Apart = 0.09f;
    /// <summary>
    /// The second at which the bonus appears. It has to come after the last line's points have been
    /// counted, at 3.29.
    /// </summary>
    private const float Bonus = 3.75f;
    private const float Leaves = 5.5f;

    private static readonly SKPoint Counter = new(375, 302);

    /// <summary>
    /// The length also names a line's objects, so two lines of the same length would clash. The
    /// order is that of time: the counter's keys are strung together from it, and a line should
    /// begin no earlier than the one before has counted, as the third does at 2.3.
    /// </summary>
    private static readonly Line[] Lines =
    [
        new(3, 8, 552, 0.55f, nameof(QuintleFtueAnim.AddWordScoreThree)),
        new(5, 40, 659, 1.4f, nameof(QuintleFtueAnim.AddWordScoreFive)),
        new(6, 36, 766, 2.3f, nameof(QuintleFtueAnim.AddWordScoreSix)),
    ];

    /// <summary>
    /// Static fields are set in the order they are written, and MakeTimeline reads Lines and
    /// Counter, so this has to stay below them.
    /// </summary>
    private static readonly Clip Timeline = MakeTimeline();

    [Template(OverlayNames.Folder + OverlayNames.TutorialIntro)]
    public static SceneObject Make()
    {
        var clips = new ClipPlayer(Timeline);
        // Made into an array because the lines are used twice, as children and as the source of
        // Words. A lazy query would build a second set of tiles, and the letters would go to tiles
        // that aren't on the screen.
        SceneObject[] lines = [.. Lines.Select(MakeLine)];
        var score = new SceneObject("Score") { new Text { Content = "0", Font = Fonts.Headline, Colour = SKColors.White } };
        score.Tag = QuintleFtueAnim.ScoreTag;
        return new SceneObject("Intro")
        {
            new HitArea(),
            new Picture { Name = "own/intro-meadow", Fit = PictureFit.Cover },
            House.Label("tutorial_every_word_scores", Box.At(24, 50, 702, 76), Fonts.Title),
            new SceneObject("Counter", Box.Around(Counter, 316)) { new Blossom { Side = Colours.SidePurple, SideHeight = 14 }, score },
            new SceneObject("Card", Box.At(24, 519, 702, 372)) { House.Card() },
            lines,
            Lines.Select(line => new SceneObject($"Flower{line.Length}", Box.Around(line.Points, 44))
            {
                new Blossom { Colour = Colours.Claimable },
            }),
            new SceneObject("Bonus", Box.Around(new(621, 538), 196))
            {
                new Blossom { Colour = Colours.Amber, Border = SKColors.White, BorderWidth = 7 },
                new SceneObject("Middle", Box.Sized(112, 112))
                {
                    new Ellipse { Fill = Colours.Cream },
                    new Text { Content = "+100", Font = Fonts.Points },
                },
            },
            Guide("Glad", GuideLook.Glad),
            Guide("Cheer", "own/guide-cheer"),
            clips,
            new QuintleFtueAnim { Clips = clips, Words = [.. lines.Select(line => line.FindAll<LetterTile>().ToArray())] },
            new IntroScreen { Clips = clips },
        };
    }

    private static SceneObject Guide(string name, string picture) =>
        new(name, Box.At(190, 922, 370, 370)) { GuideLook.Standing(new Picture { Name = picture }) };

    /// <summary>
    /// Tiles are 82 wide and stand 89 apart, which leaves gaps of 7. Six of them end at 49 + 5 * 89
    /// + 82 = 576, and the points block begins at 587.
    /// </summary>
    private static SceneObject MakeLine(Line line) => new($"Line{line.Length}")
    {
        Enumerable.Range(0, line.Length).Select(i => new SceneObject($"Tile{i}", Box.At(49 + 89 * i, line.Top, 82, 82))
        {
            new LetterTile { HasShadow = false },
        }),
        new SceneObject("Points", Box.Around(line.Points, 116, 80))
        {
            new Panel { Fill = Colours.SurfaceQuiet, Radius = Radii.PointsBlock },
            new Text { Content = $"{line.Score}", Font = Fonts.Points },
        },
    };

    private static Clip MakeTimeline()
    {
        // The counter swells as each line counts and once more for the bonus. The stretches follow
        // one another without overlap, 1.27 to 1.72, 2.3 to 2.75, 3.29 to 3.74 and 3.95 to 5.25,
        // so the keys stay in order of time; moving a line or the bonus must keep it so.
        ClipKey[] swelling = [.. Lines.SelectMany(line => Swell(line.Counts, 0.45f)), .. Swell(Bonus + 0.2f, 1.3f)];
        // The clip is longer than its last call, at Leaves + 0.25, and than the fade, which ends
        // at Leaves + 0.35.
        var clip = new Clip("IntroLetters", Leaves + 0.4f)
        {
            Opacity("", (0, 0), (0.3f, 1), (Leaves, 1), (Leaves + 0.35f, 0)),
            Scale("Counter", swelling),
            Scale("Bonus", (Bonus, 0), (Bonus + 0.45f, 1, Ease.OutBack)),
            Angle("Bonus", (Bonus, 170), (Bonus + 0.45f, -10, Ease.OutBack)),
            Opacity("Glad", (Bonus, 1), (Bonus + 0.01f, 0)),
            Opacity("Cheer", (Bonus, 0), (Bonus + 0.01f, 1)),
            ShiftY("Cheer", (Bonus, 0), (Bonus + 0.2f, 36, Ease.OutQuad), (Bonus + 0.4f, 0, Ease.InCubic)),
            { Bonus + 0.2f, nameof(QuintleFtueAnim.AddWordScoreQuintle) },
            { Leaves - 0.05f, nameof(IntroScreen.HideAvatars) },
            { Leaves + 0.2f, nameof(IntroScreen.AvatarPlaced) },
            { Leaves + 0.25f, nameof(IntroScreen.AnimationComplete) },
        };
        foreach (var line in Lines)
        {
            AddLine(clip, line);
        }

        return clip;

        // Grows by 8 percent in a tenth of a second, holds, and shrinks in the last tenth, so
        // seconds has to be more than 0.2.
        static ClipKey[] Swell(float at, float seconds) => [(at, 1), (at + 0.1f, 1.08f), (at + seconds - 0.1f, 1.08f), (at + seconds, 1)];
    }

    private static void AddLine(Clip clip, Line line)
    {
        for (var i = 0; i < line.Length; i++)
        {
            // The path has to match the names that MakeLine gives. In the line of three, the tiles
            // start at 0.55, 0.64 and 0.73.
            var (tile, at) = ($"Line{line.Length}/Tile{i}", line.Begins + Apart * i);
            clip.Add(Opacity(tile, (at, 0), (at + 0.08f, 1)));
            clip.Add(ShiftY(tile, (at, 70), (at + 0.32f, 0, Ease.OutBack)));
        }

        // The points and their flower pop up 0.35 seconds before the count. For the line of three
        // that is 0.92, while its last tile is still falling until 1.05.
        var (flower, pops) = ($"Flower{line.Length}", line.Counts - 0.35f);
        clip.Add(Scale($"Line{line.Length}/Points", (pops, 0), (pops + 0.35f, 1, Ease.OutBack)));
        clip.Add(Scale(flower, (pops, 0), (pops + 0.1f, 1), (line.Counts, 1), (line.Counts + 0.1f, 0)));
        // The flower reaches the counter just as the score is counted, then vanishes in a tenth of
        // a second. For the line of five it goes 375 - 556 = -181 sideways.
        clip.Add(ShiftX(flower, (pops, 0), (line.Counts, Counter.X - line.Points.X, Ease.InCubic)));
        // Shifts count upwards while the boxes' places count downwards, so the difference is taken
        // the other way round than for X: 595 - 302 lifts the first flower by 293.
        clip.Add(ShiftY(flower, (pops, 0), (line.Counts, line.Points.Y - Counter.Y, Ease.InOutSine)));
        // The length goes along as text and tells the handler which word is meant.
        clip.Add(line.Begins, nameof(QuintleFtueAnim.PlayLettersBloop), $"{line.Length}");
        clip.Add(line.Counts, line.Handler);
    }

    private sealed record Line(int Length, int Score, float Top, float Begins, string Handler)
    {
        /// <summary>
        /// The middle of the points block, one tile's step past the last tile. For the line of
        /// three it is 49 + 267 + 62 = 378 across and 595 down.
        /// </summary>
        public SKPoint Points => new(49 + 89 * Length + 62, Top + 43);

        /// <summary>When its points reach the counter.</summary>
        public float Counts => Begins + Apart * Length + 0.45f;
    }
}
