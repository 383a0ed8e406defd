/*
 * Builds the scene objects for the guide: a bubble for each place on the screen, the pointing
 * hand, the arrow hint and the gem balance. Make puts them on one layer and hands the same parts
 * to NpcGuideManager, which is how the chapters come to use them. Each builder creates its
 * component first, then a hidden object tree around it, and returns the component, whose Object
 * leads back to the tree. Child names must stay in step with the tracks in GuideClips.
 */
namespace Game.Tutorial;

internal static class GuideLook
{
    public const string Glad = "own/guide-glad";
    public const string OnTour = "own/guide-tour";
    public const string Gems = "Tutorial/Gems";

    private static readonly Font Speech = Fonts.Label with { Size = 32 };
    private static readonly Shadow Below = new(14, 14, SKColor.Parse("#4D0A103C"));

    /// <summary>
    /// How far down the screen the middle of each bubble lies. Make builds bubbles from these keys
    /// alone, so a new NpcPosition needs an entry here to get one.
    /// </summary>
    private static readonly Dictionary<NpcPosition, float> Middles = new()
    {
        [NpcPosition.Top] = 280,
        [NpcPosition.MiddleTop] = 470,
        [NpcPosition.Middle] = 640,
        [NpcPosition.MiddleBottom] = 880,
        [NpcPosition.Bottom] = 1076,
        [NpcPosition.MiddlePointingDown] = 300,
        [NpcPosition.Floating] = 640,
    };

    [Template(nameof(NpcGuideManager))]
    public static SceneObject Make()
    {
        // One level above Levels.Guide and closed to input, so the guide is drawn on top without
        // taking the taps meant for what lies below.
        var layer = new Layer { Level = Levels.Guide + 1, TakesInput = false };
        // Only MiddlePointingDown gets its tail at the lower edge; the others point sideways at
        // the guide.
        var bubbles = Middles.ToDictionary(place => place.Key, place => Chat(place.Value, place.Key == NpcPosition.MiddlePointingDown));
        var (hand, arrow) = (Hand(), ArrowHint());
        return new SceneObject(nameof(NpcGuideManager))
        {
            layer,
            bubbles.Values.Select(bubble => bubble.Object),
            arrow.Object,
            hand.Object,
            new NpcGuideManager { Canvas = layer, Bubbles = bubbles, GuideHand = hand, ArrowHint = arrow },
        };
    }

    /// <summary>The guide with a bubble whose middle lies so far down the screen; hidden until it speaks.</summary>
    public static NpcChatItem Chat(float middle, bool pointsDown = false)
    {
        var portrait = new Picture { Name = Glad, TakesHits = false };
        var onwards = new SceneObject("Continue", Box.Sized(438, 34))
        {
            new Text { Key = "tutorial_click_to_continue", Font = Fonts.Label with { Size = 24 }, Colour = Colours.TextSoft },
        };
        var words = Words();
        // The line about tapping is one object with two users: the bubble has it as its last line
        // and the item as TapContinueText. It starts hidden.
        var bubble = new SpeechBubble { Words = words, Tiles = new SceneObject("Tiles", Box.Sized(438, 58)), LastLine = onwards };
        var item = new NpcChatItem
        {
            Bubble = bubble,
            Portrait = portrait,
            TapContinueText = onwards,
            Clips = new ClipPlayer(GuideClips.ChatAppear, GuideClips.ChatReshow, GuideClips.ChatDisappear),
        };
        // The frame starts 150 above the middle and the bubble 75 below that with a height of 150,
        // so its centre is at middle - 150 + 75 + 75 = middle. For Top that is 280, in a frame
        // from 130 to 430. The tree can be discarded because the item is part of it. The bubble is
        // held at its left edge, so it grows out from the guide's side.
        _ = new SceneObject("GuideChat", Box.At(0, middle - 150, Stage.Width, 300))
        {
            new SceneObject("Bubble", Box.At(236, 75, 490, 150).HeldAt(0, 0.5f))
            {
                Sheet(),
                Tail(pointsDown),
                new SceneObject("Words", Box.Sized(438, 42)) { words },
                bubble.Tiles,
                onwards.Hidden(),
                bubble,
            },
            new SceneObject("Guide", Box.At(-10, 42, 244, 244)) { Standing(portrait) },
            item.Clips,
            item,
        }.Hidden();
        return item;
    }

    /// <summary>Its object's place is the middle of what it points at; hidden until it appears.</summary>
    public static NpcGuideHand Hand()
    {
        var hand = new NpcGuideHand
        {
            Adjuster = new TagToPositionAdjuster(),
            Clips = new ClipPlayer(GuideClips.HandAppear, GuideClips.HandDisappear, GuideClips.HandClick, GuideClips.HandReorder),
        };
        // The fingertip, around which ring and finger are both laid out. The finger's picture
        // starts 43 to the left and 11 above it, and its hold point is 0.29 * 150 = 43.5 across
        // and 0.07 * 150 = 10.5 from the top. It therefore shrinks about the tip when HandClick
        // presses it, and the tip stays put. Change these numbers together.
        var tip = new SKPoint(22, 20);
        _ = new SceneObject("GuideHand", Box.Sized(0, 0))
        {
            new SceneObject("Ring", Box.Around(tip, 68))
            {
                new Ellipse { Fill = Colours.Claimable.WithAlpha(90), Border = Colours.Claimable, BorderWidth = 6, TakesHits = false },
            },
            new SceneObject("Finger", Box.At(tip.X - 43, tip.Y - 11, 150, 150).HeldAt(0.29f, 0.93f))
            {
                new Picture { Name = "own/guide-hand", TakesHits = false },
            },
            hand.Adjuster,
            hand.Clips,
            hand,
        }.Hidden();
        return hand;
    }

    /// <summary>Takes a card out of its list's rows, to where the bubble points down.</summary>
    public static void PutBelowBubble(SceneObject card)
    {
        // Without this the list's layout would set the card's place again and undo the box below.
        card.Add(new LayoutPart { IsIgnored = true });
        card.Box.CopyFrom(Box.At(284, 12, 182, 190));
    }

    /// <summary>Fills its parent and sways about its feet.</summary>
    public static SceneObject Standing(Picture portrait) =>
        new("Standing", new Box { AnchorMin = Vector2.Zero, AnchorMax = Vector2.One, Pivot = new(0.5f, 0.03f) })
        {
            portrait,
            new ClipPlayer(GuideClips.Sway) { PlaysAtOnce = true },
        };

    /// <summary>A match shows the balance only once a swap has a price, so the guide brings one along, over the swap button.</summary>
    [Template(Gems)]
    private static SceneObject MakeGems()
    {
        // The box is 80 by 34 before the scale of 1.9 below, so it covers about 152 by 65 around
        // its middle. The plate reaches 7 further on each side and grows along with it.
        var place = new SceneObject("GuidesGems", Box.Around(new(375, 1178), 80, 34))
        {
            // Fills the guide's frame, which would show scraps of tiles and buttons.
            new SceneObject("Plate", Box.Inset(-7, -7, -7, -7)) { new Panel { Radius = Radii.Slot, TakesHits = false } },
            Game.Match.Card.ScoreCardLook.MakeGemBalance(),
        };
        place.Box.Scale = new Vector2(1.9f);
        return place;
    }

    /// <summary>
    /// Bubble and arrow are separate children: only the arrow has the adjuster that follows a tag,
    /// so the bubble is placed independently of it.
    /// </summary>
    private static HintArrowPopup ArrowHint()
    {
        var words = Words();
        var feet = Box.Pinned(Vector2.Zero, offset: new(108, 122), size: new(224));
        var hint = new HintArrowPopup
        {
            Arrow = new TagToPositionAdjuster(),
            Bubble = new SpeechBubble { Words = words },
            GuideSide = new SceneObject("Side")
            {
                new SceneObject("Guide", feet) { Standing(new Picture { Name = Glad, TakesHits = false }) },
            },
            Clips = new ClipPlayer(GuideClips.HintAppear, GuideClips.HintDisappear),
        };
        // Its lower middle lies on the parent's zero point, as -48 + 96 / 2 and -112 + 112 are
        // both 0, so the tip touches what the adjuster sits on.
        var arrow = House.Picture("own/guide-arrow", Box.At(-48, -112, 96, 112));
        // The bobbing belongs to the picture and the following to its parent. On one object, both
        // would write the same position.
        arrow.Add(new ClipPlayer(GuideClips.Bob) { PlaysAtOnce = true });
        _ = new SceneObject("ArrowHint")
        {
            new SceneObject("Bubble", Box.Sized(702, 150))
            {
                Sheet(),
                hint.GuideSide,
                new SceneObject("Words", Box.Sized(470, 42, 92)) { words },
                hint.Bubble,
            },
            new SceneObject("Arrow", Box.Sized(0, 0)) { arrow, hint.Arrow },
            hint.Clips,
            hint,
        }.Hidden();
        return hint;
    }

    private static Panel Sheet() => new() { Radius = 40, Shadow = Below, TakesHits = false };

    /// <summary>
    /// 42f / 32 is 1.3125, which makes a line of size 32 exactly 42 high, like the boxes the words
    /// are put in. Without the f the division would give 1.
    /// </summary>
    private static Text Words() => new() { Font = Speech, LineHeight = 42f / 32, Wraps = true, Marks = true };

    /// <summary>
    /// The picture points left as it is, and a turn by 90 degrees makes it point down. Downwards it
    /// sits at 0.29 of the bubble's width: 0.29 * 490 is about 142, which with the bubble's left
    /// edge at 236 gives 378, close to the 375 at the middle of the card in PutBelowBubble.
    /// </summary>
    private static SceneObject Tail(bool pointsDown)
    {
        var anchor = pointsDown ? new Vector2(0.29f, 0) : new Vector2(0, 0.5f);
        var box = Box.Pinned(anchor, offset: pointsDown ? new(0, -18) : new(-14, 0), size: new(40, 56));
        box.Angle = pointsDown ? 90 : 0;
        return House.Picture("own/guide-bubble-tail", box);
    }
}
