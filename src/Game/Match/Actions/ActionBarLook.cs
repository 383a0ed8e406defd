/*
 * Builds the row of action buttons as scene objects and hands each button's behaviour the parts it
 * changes later. Make calls one factory per button. A factory takes a Plain or Paid button, gives
 * it a box through Place, hangs a picture or price above a Word, and lets With attach the
 * behaviour. Texts and pictures come back through out parameters, so that the behaviour holds the
 * same instances that hang in the scene. Widths and X positions set here are only a start, since
 * ActionBar.Arrange deals them out anew.
 */
using Game.Match.Card;
using MatchMain;

namespace Game.Match.Actions;

/// <summary>The buttons below the tray: a picture above a word on each.</summary>
internal static class ActionBarLook
{
    /// <summary>
    /// Arrange changes only width and X, so this top edge and the height stay as given here.
    /// </summary>
    private const float Top = 1178;
    private const float Height = 104;

    public static ActionButtons Make()
    {
        var buttons = new ActionButtons
        {
            WildcardButton = Wildcard(),
            SwapButton = FreeSwaps(),
            GemSwapButton = ForGems(isSwap: true),
            VideoSwapButton = ForVideo(isSwap: true),
            HintButton = Hint(),
            GemHintButton = ForGems(isSwap: false),
            VideoHintButton = ForVideo(isSwap: false),
            ShuffleClearButton = ShuffleClear(),
        };
        // The order here doesn't decide who stands where: ActionButtons picks the places and their
        // order, and Arrange sets the positions. The factories must have run before, because
        // Object is read from behaviours that With has already attached.
        var row = new SceneObject("Buttons")
        {
            buttons.WildcardButton.Object,
            buttons.SwapButton.Object,
            buttons.GemSwapButton.Object,
            buttons.VideoSwapButton.Object,
            buttons.HintButton.Object,
            buttons.GemHintButton.Object,
            buttons.VideoHintButton.Object,
            buttons.ShuffleClearButton.Object,
        };
        // ActionBar and ActionButtons sit on the parent, not on the row, because ActionBar
        // switches the row itself off and on.
        return With(new SceneObject("Actions") { row, new ActionBar { Row = row } }, buttons);
    }

    /// <summary>
    /// Attaches a behaviour whose required parts are already set, so its Wake can subscribe to
    /// Button.Clicked. Returning it with its own type lets a factory end in one expression.
    /// </summary>
    private static T With<T>(SceneObject place, T behaviour) where T : SceneComponent
    {
        place.Add(behaviour);
        return behaviour;
    }

    private static WildcardButton Wildcard()
    {
        var button = Plain();
        var tile = new LetterTile { Style = TileStyle.Wildcard, HasShadow = false, TakesHits = false };
        var count = new Badge { Kind = ChipKind.Owned, TakesHits = false };
        var made = Place("Wildcard", button);
        made.Add(new SceneObject("Tile", Above(44, 44, 34)) { tile });
        made.Add(Word("match_wildcard", out _));
        made.Add(new SceneObject("Count", Corner(34, 34, -15, 12)) { count });
        made.Tag = TutorialTerms.TAG_AREA_WILDCARD_BUTTON;
        return With(made, new WildcardButton { Button = button, Tile = tile, Count = count });
    }

    private static ShuffleClearButton ShuffleClear()
    {
        var button = Plain();
        var icon = new Picture { Name = "signs/shuffle-bold", Tint = Colours.Text, TakesHits = false };
        var made = Place("ShuffleClear", button);
        made.Add(new SceneObject("Icon", Above(42, 42, 36)) { icon });
        made.Add(Word("match_shuffle", out var label));
        return With(made, new ShuffleClearButton { Button = button, Icon = icon, Label = label });
    }

    private static SwapButton FreeSwaps()
    {
        var button = Plain();
        // The free slots and the price share the button's upper half, so they would overlap if
        // both were shown. The behaviour gets both faces for that reason.
        var slots = new SceneObject("Slots", Above(236, 42, 38)) { new Row { Along = Engine.Place.Middle, Spacing = 8 } };
        var price = Price(out var cost, Colours.Text);
        var made = Place("Swap", button);
        made.Add(slots);
        made.Add(price);
        made.Add(Word("swap_button", out _));
        made.Tag = TutorialTerms.TAG_AREA_SWAP_BUTTON;
        // The same object serves as the face and as the row for the slots.
        return With(made, new SwapButton { Button = button, FreeFace = slots, PriceFace = price, SlotRow = slots, Cost = cost });
    }

    private static HintButton Hint()
    {
        var button = Paid();
        var made = Place("Hint", button);
        made.Add(Price(out var cost, SKColors.White));
        made.Add(Word("match_hint", out var label));
        label.Colour = SKColors.White;
        return With(made, new HintButton { Button = button, Cost = cost });
    }

    private static DualSwapHintButton ForGems(bool isSwap)
    {
        var button = Paid();
        var made = Place(isSwap ? "GemSwap" : "GemHint", button);
        made.Add(Price(out var cost, SKColors.White));
        made.Add(Word(isSwap ? "swap_button" : "match_hint", out var label));
        label.Colour = SKColors.White;
        var balance = ScoreCardLook.MakeGemBalance();
        // Both anchors and the pivot's X are 1, so the right edge stays 7 beyond the button's edge
        // and extra width goes left. Y counts upwards: the middle lies 7 above the top edge on a
        // swap and 6 below it on a hint.
        balance.Box.CopyFrom(new Box
        {
            // It grows to the left.
            AnchorMin = new(1),
            AnchorMax = new(1),
            Pivot = new(1, 0.5f),
            Offset = new(7, isSwap ? 7 : -6),
            ExtraSize = new(80, 32),
        });
        made.Add(balance);
        made.Add(Collectible(out var collectible));
        return With(made, new DualSwapHintButton
        {
            Button = button,
            IsSwap = isSwap,
            IsVideo = false,
            Cost = cost,
            Collectible = collectible,
        });
    }

    private static DualSwapHintButton ForVideo(bool isSwap)
    {
        var button = Plain();
        var made = Place(isSwap ? "VideoSwap" : "VideoHint", button);
        made.Add(House.Picture(Buttons.VideoSign, Above(46, 46, 36)));
        made.Add(Word(isSwap ? "swap_button" : "match_free_hint", out _));
        made.Add(Collectible(out var collectible));
        // Cost is left null, and UpdateButton then writes no price.
        return With(made, new DualSwapHintButton { Button = button, IsSwap = isSwap, IsVideo = true, Collectible = collectible });
    }

    public static Button Plain() => new() { Radius = Radii.ActionButton, Shadow = Shadows.ButtonOnMat };

    public static Button Paid() => new() { Radius = Radii.ActionButton, Shadow = Shadows.ButtonOnMat, Kind = ButtonKind.Price };

    /// <summary>
    /// The width of 215 is about what an outer button gets among three: (702 - 2 * 14) / (2 + 1.14)
    /// = 214.6.
    /// </summary>
    private static SceneObject Place(string name, Button button) => new(name, Box.At(24, Top, 215, Height)) { button };

    public static SceneObject Price(out Text cost, SKColor colour)
    {
        cost = new Text { Font = Fonts.Points, Colour = colour, Content = "10" };
        return new SceneObject("Price", Above(180, 44, 36))
        {
            new Row { Along = Engine.Place.Middle, Spacing = 7 },
            new SceneObject("Gem", Box.Sized(35, 35)) { new Picture { Name = "own/gem", TakesHits = false } },
            new SceneObject("Cost") { cost },
        };
    }

    public static SceneObject Word(string term, out Text label)
    {
        label = new Text { Font = Fonts.Subheading, Key = term, ShrinkTo = 0.7f };
        // Anchored to both sides, the line follows the button's width less 14. Among four places
        // an outer button is 150 wide, which leaves 136 for the word, hence the permission to
        // shrink.
        var line = new Box { AnchorMin = new(0, 1), AnchorMax = new(1, 1), Offset = new(0, -74), ExtraSize = new(-14, 38) };
        return new SceneObject("Word", line) { label };
    }

    /// <summary>
    /// The picture must stay a direct child of the disc: DualSwapHintButton shows and hides the
    /// picture's parent. With the picture one level higher, it would switch the whole button. The
    /// inset of 6 leaves 30 of the disc's 42 for the picture.
    /// </summary>
    private static SceneObject Collectible(out Picture picture)
    {
        picture = new Picture { TakesHits = false };
        return new SceneObject("Collectible", Box.At(-6, -14, 42, 42))
        {
            new Ellipse { Shadow = Shadows.Pill, TakesHits = false },
            new SceneObject("Picture", Box.Inset(6, 6, 6, 6)) { picture },
        };
    }

    /// <summary>In the middle of the button's upper half.</summary>
    public static Box Above(float width, float height, float down) =>
        Box.Pinned(new(0.5f, 1), offset: new(0, -down), size: new(width, height));

    /// <summary>On the button's upper right corner.</summary>
    private static Box Corner(float width, float height, float right, float down) =>
        Box.Pinned(new(1, 1), offset: new(right, -down), size: new(width, height));
}
