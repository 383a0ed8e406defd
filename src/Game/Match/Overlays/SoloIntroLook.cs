/*
 * Builds the intro screens for events, journeys and the daily challenge, each under the template
 * name in its attribute. The three factories make their own texts, clips and screen component and
 * pass them to Screen, which sets them into a common tree of ground, title, hero, words and sound.
 * The hero is the player's face for events and journeys, and a sun for the daily challenge. The
 * screen component keeps references to the texts whose content depends on the match.
 */
using MatchMain;

namespace Game.Match.Overlays;

/// <summary>The openings of matches that one plays alone.</summary>
internal static class SoloIntroLook
{
    [Template(OverlayNames.Folder + OverlayNames.EventIntro)]
    public static SceneObject Make()
    {
        var title = Headlines.Make();
        var player = Player();
        var clips = new ClipPlayer(IntroClips.Event);
        var screen = new IntroScreen { Clips = clips, Player = player, EventTitle = title };
        // An event has no extra lines, so an empty Words object fills the place that Screen
        // expects.
        return Screen(title, screen, clips, player.Object, new SceneObject("Words"));
    }

    [Template(OverlayNames.Folder + OverlayNames.JourneyIntro)]
    public static SceneObject MakeJourney()
    {
        var title = Headlines.Make();
        var player = Player();
        var (round, goal) = (Line(Fonts.Title), Line(Fonts.BigNumber));
        // The lines inside are placed from the corner of Words, whose middle is at 75 + 600 / 2 =
        // 375, in line with the player's face.
        var words = new SceneObject("Words", Box.At(75, 760, 600, 260))
        {
            new SceneObject("Round", Box.At(0, 0, 600, 80)) { round },
            new SceneObject("Goal", Box.At(0, 90, 600, 120)) { goal },
            new SceneObject("Points", Box.At(0, 204, 600, 40)) { Line(Fonts.Heading, "intro_points_to_reach") },
        };
        var clips = new ClipPlayer(IntroClips.Event);
        // Round and goal have no words yet and are handed to the screen, while the line below them
        // is settled by its key.
        var screen = new JourneysIntroScreen
        {
            Clips = clips,
            Player = player,
            EventTitle = title,
            RoundNumber = round,
            TargetScore = goal,
        };
        return Screen(title, screen, clips, player.Object, words);
    }

    [Template(OverlayNames.Folder + OverlayNames.DailyChallengeIntro)]
    public static SceneObject MakeDailyChallenge()
    {
        var title = Headlines.Make();
        // Settled here by its key, so the screen is not given the title, unlike in the other two
        // factories.
        title.Key = "start_daily_challenge";
        var day = new Text { Font = Fonts.BigNumber, Marks = true, TakesHits = false };
        var clips = new ClipPlayer(IntroClips.DailyChallenge);
        // Centred on 264 + 111 = 375 and 411 + 111 = 522, the point from which the rays in Screen
        // spread; move both together.
        var sun = House.Sun(Box.At(264, 411, 222, 222), rim: 28);
        var words = new SceneObject("Words", Box.At(75, 720, 600, 130)) { day };
        return Screen(title, new DailyChallengeIntroScreen { Clips = clips, Streak = day }, clips, sun, words);
    }

    private static SceneObject Screen(Text title, IntroScreen screen, ClipPlayer clips, SceneObject hero, SceneObject words) => new("Intro")
    {
        new HitArea(),
        new SceneObject("Ground")
        {
            new Mask(),
            new Panel { Fill = MatchColours.Sunrise },
            new SceneObject("EventGround") { new MatchGround() },
            new SceneObject("Blossoms") { new Picture { Name = "own/match-intro-below", Fit = PictureFit.Cover, TakesHits = false } },
            Rays.Make(Box.Around(new(375, 522), 3800)),
        },
        new SceneObject("Title", Box.At(55, 200, 640, 130)) { new SceneObject("Fitted") { title, new FitsHeadline { Headline = title } } },
        hero,
        words,
        clips,
        new AnimationAudioPlayer(),
        screen,
    };

    private static IntroSide Player()
    {
        var (place, face) = IntroLook.Face("Player", new SKPoint(375, 540), 294);
        // Measured from the face and not from the stage, because the badge becomes a child of the
        // face below and so moves along with it.
        var (badge, level) = IntroLook.Level("Level", new SKPoint(254, 251));
        var side = new IntroSide { Face = face, Name = new Text(), Level = level, LevelBadge = badge };
        place.Add(side);
        face.Object.Add(badge);
        return side;
    }

    private static Text Line(Font font, string? key = null) => new() { Font = font, Key = key };

    /// <summary>Makes a headline as large as there is room once its words are known.</summary>
    private sealed class FitsHeadline : SceneComponent
    {
        public required Text Headline { get; init; }

        protected override int Order => 10;

        /// <summary>
        /// Waits for Start because Make and MakeJourney give the title no words; fitting it while
        /// the tree is built would come too early.
        /// </summary>
        protected override void Start() => Headlines.Fit(Headline, largest: 1);
    }
}
