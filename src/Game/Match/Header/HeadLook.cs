using Game.Match.Actions;
using MatchMain;

namespace Game.Match.Header;

/// <summary>What stands on the tabs of the score card, the blossom between them, and the action buttons.</summary>
internal static class HeadLook
{
    private static readonly Font Names = Fonts.Heading with { Size = 25 };
    private static readonly Font Scores = Fonts.Points with { Size = 50 };
    private static readonly Shadow DiscShadow = new(8, 6, SKColor.Parse("#2426358C"));

    [Template("Match/Head")]
    public static SceneObject Make()
    {
        var player = Header("Player", Align.Left, Colours.Orange);
        var opponent = Header("Opponent", Align.Right, Colours.Purple);
        var solo = Solo();
        var streak = Streak();
        var bubble = Bubble();
        var menu = Disc("signs/list-bold");
        var tip = DailyTip();
        var trail = new BlossomTrail();
        var multiplier = new Text { Font = Fonts.Points with { Size = 52 }, Colour = SKColors.White };
        var blossom = new SceneObject("Multiplier", Box.At(319, 22, 112, 112))
        {
            new Blossom { Colour = Colours.Purple, Side = Colours.SidePurple, SideHeight = 9, TakesHits = false },
            new SceneObject("Number", Box.Inset(0, 4, 0, 0)) { multiplier },
        };
        SceneObject[] buttons =
        [
            ActionBarLook.Wildcard(),
            ActionBarLook.FreeSwaps(),
            ActionBarLook.ForGems(isSwap: true),
            ActionBarLook.ForVideo(isSwap: true),
            ActionBarLook.Hint(),
            ActionBarLook.ForGems(isSwap: false),
            ActionBarLook.ForVideo(isSwap: false),
            ActionBarLook.ShuffleClear(),
        ];
        var row = new SceneObject("Buttons") { buttons };
        return new SceneObject("Head")
        {
            player.Object,
            opponent.Object,
            solo.Object,
            streak.Object,
            blossom,
            new SceneObject("MenuButton", Box.At(20, 44, 60, 60)) { menu },
            row,
            new ActionBar { Row = row },
            tip,
            new SceneObject("PointsTrail") { trail },
            bubble.Object,
            new MainCanvasScript
            {
                DailyTip = tip,
                PointsTrail = trail,
                Player = player,
                Opponent = opponent,
                Solo = solo,
                Streak = streak,
                OpponentThinkBubble = bubble,
                MenuButton = menu,
                Multiplier = multiplier,
                MultiplierBlossom = blossom,
                WildcardButton = buttons[0].Get<WildcardButton>()!,
                SwapButton = buttons[1].Get<SwapButton>()!,
                GemSwapButton = buttons[2].Get<DualSwapHintButton>()!,
                VideoSwapButton = buttons[3].Get<DualSwapHintButton>()!,
                HintButton = buttons[4].Get<HintButton>()!,
                GemHintButton = buttons[5].Get<DualSwapHintButton>()!,
                VideoHintButton = buttons[6].Get<DualSwapHintButton>()!,
                ShuffleClearButton = buttons[7].Get<ShuffleClearButton>()!,
            },
            Chest(out var chest),
            chest,
        };
    }

    /// <summary>A round white button in the side margin.</summary>
    public static Button Disc(string sign) => new() { Icon = sign, IconSize = 32, Side = 5, Shadow = DiscShadow };

    /// <summary>The opponent's is the player's in a mirror.</summary>
    private static PlayerHeader Header(string owner, Align side, SKColor colour)
    {
        var (portrait, name, points) = (new Portrait { TakesHits = false }, Line(Names, side), Line(Scores, side));
        var rounds = new RoundMarks { Colour = colour };
        var header = new PlayerHeader { Portrait = portrait, Name = name, Points = points, Rounds = rounds };
        _ = new SceneObject(owner)
        {
            new SceneObject(owner + "Portrait", At(106, 38, 80, 80)) { portrait },
            new SceneObject("Name", At(198, 32, 116, 36)) { name },
            new SceneObject("Points", At(198, 60, 128, 52)) { points },
            new SceneObject("Rounds", At(198, 110, 96, 8)) { rounds },
            header,
        };
        return header;

        Box At(float x, float y, float width, float height) =>
            Box.At(side == Align.Left ? x : Stage.Width - x - width, y, width, height);
    }

    private static SoloHeader Solo()
    {
        var (portrait, name, points) = (new Portrait { TakesHits = false }, Line(Names, Align.Left), Line(Scores, Align.Left));
        var target = Line(Names with { Size = 28 }, Align.Right);
        target.Colour = Colours.TextSoft;
        var progress = new Bar { Back = Colours.Unfilled, Shadow = null, TakesHits = false };
        var reached = new SceneObject("Reached", Box.At(464, 66, 34, 34)) { new Picture { Name = "signs/check-fat-fill", Tint = Colours.Orange, TakesHits = false } };
        var header = new SoloHeader { Portrait = portrait, Name = name, Points = points, Target = target, Progress = progress, Reached = reached };
        _ = new SceneObject("Solo")
        {
            new SceneObject("Portrait", Box.At(256, 38, 80, 80)) { portrait },
            new SceneObject("Name", Box.At(350, 30, 148, 34)) { name },
            new SceneObject("Points", Box.At(350, 56, 110, 50)) { points },
            new SceneObject("Target", Box.At(400, 66, 98, 36)) { target },
            new SceneObject("Progress", Box.At(348, 104, 150, 20)) { progress },
            reached,
            header,
        };
        return header;
    }

    private static StreakHeader Streak()
    {
        var day = new Text { Font = Fonts.Points with { Size = 50 }, Colour = Colours.Text, Align = Align.Left, Marks = true, ShrinkTo = 0.5f };
        var rounds = new RoundMarks { Colour = Colours.Orange };
        var sun = new SceneObject("Sun", Box.At(266, 40, 80, 80))
        {
            new Ellipse { Fill = SKColor.Parse("#FFE2A0"), TakesHits = false },
            new SceneObject("Face", Box.Inset(10, 10, 10, 10)) { new Picture { Name = "objects/sun-with-face", TakesHits = false } },
        };
        var header = new StreakHeader { Sun = sun, Day = day, Rounds = rounds };
        _ = new SceneObject("Streak")
        {
            sun,
            new SceneObject("Day", Box.At(360, 46, 140, 56)) { day },
            new SceneObject("Rounds", Box.At(360, 102, 96, 8)) { rounds },
            header,
        };
        return header;
    }

    /// <summary>Says what is special about a daily challenge, where other matches have the full card's blossom.</summary>
    private static SceneObject DailyTip() => new("DailyTip", Box.At(494, 188, 212, 166))
    {
        new Panel { Fill = Colours.SurfaceQuiet, Radius = 32, TakesHits = false },
        new SceneObject("Bag", Box.At(45, -34, 122, 122)) { new Picture { Name = "own/letter-bag-awake", TakesHits = false } },
        new SceneObject("Words", Box.At(10, 86, 192, 70))
        {
            new Text { Key = "match_daily_tip", Font = Fonts.Heading with { Size = 25 }, Colour = Colours.Text, Wraps = true, MaxLines = 2 },
        },
    };

    private static SceneObject Chest(out PvPChestMeter meter)
    {
        var (gauge, icon, info) = (new ChestGauge(), new Picture { Name = "own/chest", TakesHits = false }, new ClickArea());
        var clips = new ClipPlayer(ChestClips.Spawn, ChestClips.PointsAwarded, ChestClips.Full);
        var chest = new SceneObject("Chest", Box.At(637, 465, 72, 72)) { gauge, new SceneObject("Icon", Box.Inset(17, 17, 17, 17)) { icon }, info, clips };
        meter = new PvPChestMeter { Chest = chest, Gauge = gauge, Icon = icon, InfoButton = info, Clips = clips };
        return chest;
    }

    private static ThinkingBubble Bubble()
    {
        var status = new Text { Font = Fonts.Heading with { Size = 27 }, Colour = Colours.Text };
        var body = new Bubble
        {
            Fill = Colours.Pale,
            Border = SKColors.White,
            BorderWidth = 4,
            Shadow = Shadows.Pill,
            TakesHits = false,
        };
        var bubble = new ThinkingBubble { Status = status, Body = body };
        _ = new SceneObject("ThinkingBubble", Box.At(546, 138, 172, 56)) { body, new SceneObject("Status") { status }, bubble };
        return bubble;
    }

    private static Text Line(Font font, Align align) => new() { Font = font, Colour = Colours.Text, Align = align, ShrinkTo = 0.75f };
}
