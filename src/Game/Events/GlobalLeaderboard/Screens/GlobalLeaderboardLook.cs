/*
 * Builds the scene objects of the league's page, its intro and ended popups, its explanation and
 * the flying match score. A template method hands the same text and button instances to the
 * component and to the tree, so that what the component changes is what the player sees. Month
 * texts, timers and the claim button get no values here; the components' Initialise methods set
 * them. Month, Heading and Emblem make the parts that several templates share.
 */
using static Game.Events.RankingArt;

namespace Game.Events;

/// <summary>The league's page, and its popups at the month's beginning and end.</summary>
internal static class GlobalLeaderboardLook
{
    private const string Globe = "objects/globe-showing-europe-africa";
    private const string Title = "global_leaderboards_intro_popup_title";

    [Template("Prefabs/Slides/GlobalLeaderboardRanking")]
    public static SceneObject Page()
    {
        // EventTimer.Make gives two halves: the countdown goes to the component and the object
        // into the tree.
        var time = EventTimer.Make(Box.Sized(214, 44), "event_ends_in");
        var page = new GlobalLeaderboardRankingSlide
        {
            Month = Month(42, Align.Left),
            Timer = time.Countdown,
            InfoButton = Buttons.Sign("info-bold"),
            ViewSwitcher = SwitcherLook.Make(Box.At(0, 316, Stage.Width, Stage.Height - 316), margin: 24, isOnWhite: false),
        };
        // The rows of the heading end at 242 + 58 = 300, 16 above the switcher, which starts at
        // 316 and takes the rest of the stage; on one 1,280 high that is 964. Moving the start
        // means changing both 316s.
        return new SceneObject(nameof(GlobalLeaderboardRankingSlide))
        {
            new Picture { Name = "own/ground-league", Fit = PictureFit.Cover },
            Emblem(580, 206, 180),
            new SceneObject("Title", Box.At(30, 88, 420, 74))
            {
                new Text { Key = Title, Font = Fonts.Title, Align = Align.Left, ShrinkTo = 0.6f },
            },
            new SceneObject("Month", Box.At(30, 148, 420, 52)) { page.Month },
            House.Label("league_counts", Box.At(30, 198, 440, 36), Fonts.Label, Align.Left),
            new SceneObject("Time", Box.At(28, 242, 440, 58)) { new Row { Spacing = 14 }, time.Object, Info(page.InfoButton, 0, 0) },
            page.ViewSwitcher.Object,
            PageLook.Back(),
            page,
        };
    }

    [Template("GlobalLeaderboards/Intro")]
    public static SceneObject Intro()
    {
        // The timer's middle, 308, is that of Heading's boxes, and its top, 160 - 22 = 138, clears
        // the month, which ends at 14 + 66 + 50 = 130.
        var time = EventTimer.Make(Box.Around(new(308, 160), 214, 44), "event_ends_in");
        var popup = new GlobalLeaderboardIntroPopup
        {
            Month = Month(38, Align.Centre),
            Timer = time.Countdown,
            ContinueButton = Buttons.Primary("continue_button"),
        };
        return new PopupBuilder()
            .Close()
            .Art("own/head-league", 440, [.. Heading(popup.Month, 14), time.Object, Emblem(298, 314, 196)])
            .Title("global_leaderboards_intro_popup_heading")
            .Body("global_leaderboards_intro_popup_desc")
            .Button(popup.ContinueButton, width: 420)
            .Build(popup);
    }

    [Template("GlobalLeaderboards/Ended")]
    public static SceneObject Ended()
    {
        var popup = new GlobalLeaderboardEndedPopup
        {
            Month = Month(36, Align.Centre),
            ViewSwitcher = SwitcherLook.Make(Box.Sized(PopupBuilder.Width, 760), margin: 24, isOnWhite: true),
            ClaimButton = Buttons.Primary(),
        };
        var finished = new Chip { Kind = ChipKind.White, Icon = "signs/flag-checkered-fill", Text = { Key = "event_card_finished" } }
            .Fitted("Finished", Box.Around(new(308, 162), 156, 42));
        // The picture reaches from -170 to 270, so the part of it that lies within the 216 high
        // art is the strip from 170 to 386.
        var head = House.Picture("own/head-league", Box.At(0, -170, PopupBuilder.ArtWidth, 440));
        return new PopupBuilder()
            .Art(new Panel(), 216,
            [
                head, .. Heading(popup.Month, 8), finished,
                Thing(Globe, 88, 150, 108), Thing("objects/trophy", 530, 152, 112, -6),
            ])
            .Add(popup.ViewSwitcher.Object)
            .Button(popup.ClaimButton, "Claim", 420)
            .Build(popup);
    }

    [Template("GlobalLeaderboards/Explanation")]
    public static SceneObject Explanation()
    {
        // One button serves as both CloseButton and a part of the foreground; with two, the
        // visible one would not be the one the overlay knows.
        var close = Buttons.Primary("popup_got_it");
        return ExplanationLook.Build(new GlobalLeaderboardExplanationOverlay
        {
            Background = new Curtain { Fill = Fill.Down("#A9A4F5", "#D9EEFF") },
            CloseButton = close,
            Foreground = ExplanationLook.Foreground(
                close,
                Step(1, "global_leaderboards_info_one_title", "global_leaderboards_info_one", ExplanationLook.Word(70)),
                Step(2, "global_leaderboards_info_two_title", "global_leaderboards_info_two", Thing(Globe, 120, 106, 160)),
                Step(3, "ranking_info_medal_title", "global_leaderboards_info_three", Medals(120, 100))),
        });

        static SceneObject Step(int number, string title, string text, params SceneObject[] picture) =>
            ExplanationLook.Panel(number, new() { Key = title }, new() { Key = text }, picture);
    }

    [Template("Prefabs/Popups/GlobalLeaderboardScoreAwardPopup")]
    public static SceneObject ScoreAward()
    {
        var popup = new GlobalLeaderboardScoreAwardPopup { Score = House.Headline(font: Fonts.Headline with { Size = 88 }) };
        // The score's layer is one above Levels.Flights, to which the popup raises the toast, so
        // the number flies over it.
        return new SceneObject(nameof(GlobalLeaderboardScoreAwardPopup))
        {
            new SceneObject("Dim") { new Panel { Fill = Colours.DeepDim } },
            new SceneObject("Score", Box.Sized(320, 130)) { new Layer { Level = Levels.Flights + 1 }, popup.Score },
            popup,
        };
    }

    private static Text Month(float size, Align align) =>
        new() { Font = Fonts.Points with { Size = size }, Colour = Colours.Purple, Align = align };

    /// <summary>
    /// Both boxes are centred on 308 (60 + 496 / 2 and 150 + 316 / 2), and the month starts 66
    /// below the title's top.
    /// </summary>
    private static SceneObject[] Heading(Text month, float y) =>
    [
        new("Title", Box.At(60, y, 496, 72)) { new Text { Key = Title, Font = Fonts.ArtTitle, ShrinkTo = 0.6f } },
        new("Month", Box.At(150, y + 66, 316, 50)) { month },
    ];

    /// <summary>
    /// Trophy and stars are placed in proportion to the globe's size: Emblem(580, 206, 180) puts a
    /// trophy of 115.2 at (644.8, 252.8). The stars keep their own sizes, 30 and 22, at whatever
    /// scale.
    /// </summary>
    private static SceneObject Emblem(float x, float y, float size) => new("Emblem")
    {
        Thing(Globe, x, y, size),
        Thing("objects/trophy", x + size * 0.36f, y + size * 0.26f, size * 0.64f, -8).Playing(PrizeClips.Sway),
        House.Star(x - size * 0.52f, y - size * 0.46f, 30),
        House.Star(x + size * 0.58f, y - size * 0.44f, 22),
    };
}
