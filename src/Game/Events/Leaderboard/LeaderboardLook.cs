/*
 * Builds the page of each ranking kind as a tree of scene objects and hands its parts to the
 * components that fill them with data. Pages maps a page's resource path to a factory, which runs
 * Make. Make takes the list and its helpers from Ranking, puts the head with the podium first into
 * the list's content so that it scrolls with the rows, and lays the foot over the list. Row and
 * Step build a single row and a single podium step; both return the component, whose Object is the
 * finished piece.
 */
using static Game.Events.RankingArt;

namespace Game.Events;

/// <summary>The page of a ranking event. Title and podium scroll away with the list; the foot stays.</summary>
internal static class LeaderboardLook
{
    /// <summary>
    /// The list's bottom padding is this plus 20, so the last row can be scrolled clear of the foot
    /// that covers the page's lower edge.
    /// </summary>
    private const float FootHeight = 158;
    /// <summary>
    /// The y in the head on which the podium's steps stand; the head is 746 high, so 22 remain
    /// beneath them.
    /// </summary>
    private const float PodiumFoot = 724;

    /// <summary>
    /// Opaque down to 6.3% of the height, then clear by 9%, so rows passing beneath it fade instead
    /// of being cut off.
    /// </summary>
    private static readonly Fill BehindBalances = Fill.Down((0, Colours.Pale), (0.063f, Colours.Pale), (0.09f, Colours.Pale.WithAlpha(0)));

    /// <summary>
    /// ToDictionary throws on a repeated key, so no two ranking kinds may share a Page. Nothing is
    /// built until a factory is called.
    /// </summary>
    [TemplateFamily]
    public static Dictionary<string, Func<SceneObject>> Pages() =>
        EventKinds.Rankings.ToDictionary<RankingKind, string, Func<SceneObject>>(kind => SlidesScript.SLIDE_RES_DIR + kind.Page, kind => () => Make(kind));

    public static LeaderboardItem Row()
    {
        var item = new LeaderboardItem
        {
            Place = new Text { Font = Fonts.Subheading },
            Name = new Text { Font = Fonts.Subheading, Align = Align.Left },
            Score = new Text { Font = Fonts.Heading, Align = Align.Right },
            Avatar = new Avatar { ForceBasic = true },
            Plate = new Panel { Radius = Radii.MatchCard },
            Holder = new SceneObject("Holder"),
            Button = new ButtonArea(),
        };
        item.Holder.Add(item.Plate);
        item.Holder.Add(
        [
            new SceneObject("Avatar", Box.At(96, 11, 68, 68)) { item.Avatar },
            new SceneObject("Name", Box.At(176, 0, 360, 90)) { item.Name },
            new SceneObject("Score", Box.At(540, 0, 136, 90)) { item.Score },
        ]);
        // The new object needs no variable: item is added to it and gives it back as item.Object.
        // The place lies outside Holder, so hiding Holder leaves an empty but numbered row.
        _ = new SceneObject("Row", Box.Sized(702, 90))
        {
            item.Button,
            new SceneObject("Free") { new Panel { Fill = SKColors.White.WithAlpha(110), Radius = Radii.MatchCard } },
            item.Holder,
            new SceneObject("Place", Box.At(8, 0, 82, 90)) { item.Place },
            item,
        };
        return item;
    }

    private static SceneObject Make(RankingKind kind)
    {
        var (title, description) = (new Text { Font = Fonts.Title, ShrinkTo = 0.6f }, new Text { Font = Fonts.Label with { Size = 26 } });
        var time = EventTimer.Make(Box.Sized(206, 44), "event_ends_in");
        var isNew = new Chip { Kind = ChipKind.Alert, Border = 3, Text = { Key = "event_card_new" } }
            .Fitted("New", Box.Sized(80, 40));
        var ranking = Ranking();
        // Ground is sized by the stage and not by the head. The podium goes in reversed, so the
        // winner's step is the last added.
        ranking.List.Content.Add(new SceneObject("Head", Box.Sized(Stage.Width, 746))
        {
            new SceneObject("Ground", Box.At(0, 0, Stage.Width, Stage.Height)) { new Picture { Name = kind.Ground, Fit = PictureFit.Cover, SnapsToPixels = true, TakesHits = false } },
            Thing(kind.Emblem, 96, 170, 100, 14).Playing(PrizeClips.Hop),
            Thing(kind.Emblem, 672, 176, 76, -14),
            House.Star(136, 98, 24),
            House.Star(640, 260, 20),
            Sprinkles((250, 300), (60, 290), (226, 372), (500, 290), (530, 360), (690, 300)),
            new SceneObject("Title", Box.At(150, 92, 450, 72)) { title },
            new SceneObject("Description", Box.At(150, 156, 450, 38)) { description },
            new SceneObject("Time", Box.At(0, 202, Stage.Width, 44)) { new Row { Along = Place.Middle, Spacing = 22 }, time.Object, isNew },
            ranking.Podium.Reverse().Select(step => step.Object),
        });
        ranking.List.Content.Add([ranking.LoadingSpinner, ranking.NoLeaderboard, ranking.Rows]);

        var start = Buttons.Primary("map_play").Large();
        var page = new LeaderboardEventSlide
        {
            Title = title,
            Description = description,
            Timer = time.Countdown,
            NewBanner = isNew,
            Ranking = ranking,
            StartButton = start,
            Foot = Foot(start),
            Fee = new EntryFee(start),
        };
        // Children lie from back to front: the shade and the foot have to come after the list to
        // cover what scrolls under them.
        return new SceneObject(nameof(LeaderboardEventSlide))
        {
            new Panel { Fill = Colours.Pale },
            new SceneObject("Ranking") { ranking.List, ranking },
            ranking.TopShade,
            page.Foot,
            PageLook.Back(),
            page,
        };
    }

    private static LeaderboardList Ranking()
    {
        var (waiting, first) = (PodiumIsWaiting(Box.Sized(702, 116)), FirstHere(Box.Sized(702, 236), Colours.Surface));
        // The first place stands in the middle, the second on the left, the third on the right.
        // Steps are 232 wide, so x of 25, 259 and 493 leaves gaps of 2.
        return new LeaderboardList
        {
            List = new ScrollList(new Column { Spacing = 10, Padding = new Edges(0, 0, 0, FootHeight + 20) }),
            Podium = [Step(1, 259, 244, 140), Step(2, 25, 204, 116), Step(3, 493, 184, 116)],
            Rows = new SceneObject("Places") { new Column { Spacing = 10 } },
            NoLeaderboard = new SceneObject("Invitation") { new Column { Spacing = 10 }, waiting, first },
            PodiumIsWaiting = waiting,
            FirstHere = first,
            LoadingSpinner = new SceneObject("Waiting", Box.Sized(702, 300)) { Loading(Box.Sized(72, 72)) },
            TopShade = Faded(new SceneObject("TopShade") { new Panel { Fill = BehindBalances, TakesHits = false } }),
        };
    }

    private static SceneObject Faded(SceneObject thing)
    {
        thing.Opacity = 0;
        return thing;
    }

    /// <summary>
    /// The box reaches 120 past the stage's lower edge, which keeps the panel's lower round corners
    /// out of sight. The button ends at 22 + 104 = 126 of the visible 158.
    /// </summary>
    private static SceneObject Foot(Button start) => new(
        "Foot", Box.At(0, Stage.Height - FootHeight, Stage.Width, FootHeight + 120))
    {
        new Panel { Radius = Radii.Panel, Shadow = Shadows.Card with { Down = -6 } },
        new SceneObject("PlayEvent", Box.At(165, 22, 420, 104)) { start },
    };

    /// <param name="foot">Where it stands, in what holds it.</param>
    public static LeaderboardPodiumItem Step(int place, float x, float height, float portrait, float foot = PodiumFoot)
    {
        var avatar = new Avatar { ForceBasic = true, Ring = 6, Shadow = Shadows.Pill };
        var (name, score) = (new Text { Font = Fonts.Label with { Size = 24 } }, new Text { Font = Fonts.Heading });
        var number = new Text { Font = place == 1 ? Fonts.SmallNumber : Fonts.Points };
        var (plate, button) = (new Panel { Radius = Radii.MatchCard, Shadow = Shadows.Pill }, new ButtonArea());
        var prizes = new SceneObject("Prizes", Box.At(10, height - 104, 212, 92))
        {
            new Panel { Fill = SKColors.White.WithAlpha(200), Radius = Radii.PointsBlock },
            new Row { Along = Place.Middle, Beside = Place.Start, Spacing = 18, Padding = new Edges(0, 10, 0, 0) },
        };
        // The portrait's size cancels out at the lower end: the plate's bottom is -46 - portrait +
        // portrait - 16 + 76 = 14, so it overlaps the step's top by 14 for any size.
        var holder = new SceneObject("Holder", Box.At(24, -46 - portrait, 184, portrait + 60))
        {
            button,
            new SceneObject("Avatar", Box.At(92 - portrait / 2, 0, portrait, portrait)) { avatar },
            new SceneObject("Plate", Box.At(0, portrait - 16, 184, 76))
            {
                plate,
                new SceneObject("Name", Box.At(12, 3, 160, 32)) { name },
                new SceneObject("Score", Box.At(12, 30, 160, 40)) { score },
            },
        };
        // The circle's lower edge is at 14 too, level with the plate's: a portrait of 140 has its
        // centre at -56 and a radius of 70.
        var vacancy = new SceneObject("Vacancy", Box.Around(new(116, 14 - portrait / 2), portrait))
        {
            new Ellipse { Fill = Colours.Track, Border = SKColors.White, BorderWidth = 6, Shadow = Shadows.Pill },
            new SceneObject("Mark")
            {
                new Text { Content = "?", Font = Fonts.Title with { Size = portrait * 0.58f }, Colour = Colours.SideLightOnBlue },
            },
        };
        // Step is held at its foot, so Rise can stretch it upwards from nothing. Top is a sibling
        // and not a child, or the portrait would be squashed with it.
        var item = new LeaderboardPodiumItem
        {
            Place = number,
            Name = name,
            Score = score,
            Avatar = avatar,
            Plate = plate,
            Holder = holder,
            Button = button,
            Prizes = prizes,
            Vacancy = vacancy,
            Top = new SceneObject("Top") { vacancy, holder },
            Step = new SceneObject("Step", Box.Fill.HeldAt(0.5f, 0))
            {
                new Picture { Name = Metal("podium", place), Fit = PictureFit.Stretch },
                new SceneObject("Place", Box.At(0, 26, 232, height - 130)) { number },
                prizes,
            },
        };
        // Subtracting the height puts the steps' feet on one line: 724 - 244 = 480 for the first
        // place, 724 - 184 = 540 for the third.
        _ = new SceneObject($"Podium{place}", Box.At(x, foot - height, 232, height)) { item.Step, item.Top, item };
        return item;
    }
}
