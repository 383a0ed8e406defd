/*
 * Builds the object trees for the card controllers and returns the controller, whose Object is the
 * tree. Rows share Group, which places four cards; flying and large cards are made singly. Each
 * controller gets its parts first and is then put into the tree with those same parts. Object
 * names matter, because the clips in CardClips look them up.
 */
using KOV.Framework.UI;
using KOV.Quintle.Popups;

namespace Game.Collections;

/// <summary>Tile cards in their sizes.</summary>
internal static class TileCardLook
{
    private static readonly PictureFile[] Gold = Confetti.In(Colours.Claimable, Colours.Amber);

    /// <summary>Four cards in the middle of the box, their names below them.</summary>
    public static TileCardGroupController Row(Box box, float width, float step, SKColor? names = null) =>
        Group(box, step, x => InRow(Box.Sized(width, width * FlatCard.Height, x), names ?? Colours.Text));

    /// <summary>The same without names, for lists.</summary>
    public static TileCardGroupController SmallRow(Box box, float width, float step) => Group(box, step, x =>
    {
        // Has no ClipPlayer, because this kind of card moves by tweens that its controller starts
        // itself.
        var card = new TileCardController2D_Simple { Face = new(), CompletedImage = Tick(width), TileProgressBar = Bar(width) };
        return new("Card", Box.Sized(width, width * FlatCard.Height, x))
        {
            card.Face,
            card.TileProgressBar.Object,
            card.CompletedImage,
            card,
        };
    });

    /// <summary>
    /// Face and coin fill the same box, so GoToWallet can switch from one to the other while the
    /// card is edge-on. InitCard hides the coin until then.
    /// </summary>
    public static TileCardController2D_Simple Flying()
    {
        var card = new TileCardController2D_Simple { Face = new(), Coin = House.Picture("own/coin", Box.Fill) };
        _ = new SceneObject("FlyingCard", Box.Sized(100, 132)) { new SceneObject("Face") { card.Face }, card.Coin, card };
        return card;
    }

    /// <summary>
    /// The outer object holds the sparks beside AnimRoot, so sparks are not hidden with the body
    /// when the last copy is taken.
    /// </summary>
    public static TileCardController3D Large()
    {
        var card = new TileCardController3D
        {
            Front = new(),
            Back = new(),
            Sticker = new(),
            RarityIcon = new(),
            CardIcon = new(),
            CardName = new Text { Font = Fonts.Name, ShrinkTo = 0.65f },
            Amount = new Chip { Border = 3 },
            AnimRoot = new("Body", Box.Sized(160, 226)),
            Dimmer = new("Dimmer") { new Panel { Fill = SKColor.Parse("#802F63B0"), Radius = 24 } },
            Glow = new("Glow") { new Panel { Fill = Colours.Cream, Radius = 24, Shadow = new(0, 16, SKColor.Parse("#FFE48F")) } },
            Turning = new ClipPlayer(CardClips.Flip, CardClips.Tremble),
            Sparks = Sparkles(new(350, 900)),
        };
        (card.Dimmer.Opacity, card.Glow.Opacity) = (0, 0);
        // The dimmer comes last, to lie over the whole face, and as part of the front it turns
        // with it.
        var front = new SceneObject("Front")
        {
            card.Front,
            new SceneObject("Symbol", Box.Around(new(80, 84), 100)) { card.CardIcon },
            new SceneObject("Rarity", Box.Around(new(80, 158), 70, 24)) { card.RarityIcon },
            new SceneObject("Name", Box.Around(new(80, 191), 140, 34)) { card.CardName },
            card.Dimmer,
        };
        var back = new SceneObject("Back") { card.Back, new SceneObject("Sticker", Box.Around(new(80, 110), 100)) { card.Sticker } };
        // Added first, so that the glow lies behind the card and shows only around its edge.
        card.AnimRoot.Add(card.Glow);
        card.AnimRoot.Add(new SceneObject("Turn") { front, back, new TwoSided { Front = front, Back = back } });
        // Stays outside "Turn", so the number neither rotates nor trembles with the card; Flip
        // scales it by a track of its own.
        card.AnimRoot.Add(new SceneObject("Amount", Box.Around(new(138, 12), 56, 48)) { card.Amount });
        // The player sits in AnimRoot because the paths "Turn" and "Amount" start from there.
        card.AnimRoot.Add(card.Turning);
        _ = new SceneObject("WonCard", Box.Sized(160, 226)) { new SceneObject("Sparks") { card.Sparks }, card.AnimRoot, card };
        return card;
    }

    /// <summary>
    /// Without gravity the sparks spread evenly and only drag slows them. Callers choose the speed
    /// to suit the card: 160 to 420 in a row, 350 to 900 for a large one.
    /// </summary>
    public static Particles Sparkles(Span speed)
    {
        var sparks = Sparks.Of("own/sparkle");
        (sparks.Size, sparks.Speed, sparks.Gravity, sparks.Drag, sparks.Life) = (new(18, 44), speed, 0, 0.95f, new(0.5f, 0.9f));
        return sparks;
    }

    /// <summary>
    /// Subtracting 1.5 centres the four: a step of 100 puts them at -150, -50, 50 and 150.
    /// TileCardGroupController later hides those that a tile back does not need.
    /// </summary>
    private static TileCardGroupController Group(Box box, float step, Func<float, SceneObject> card)
    {
        var group = new TileCardGroupController();
        _ = new SceneObject("Cards", box) { Enumerable.Range(0, 4).Select(i => card((i - 1.5f) * step)), group };
        return group;
    }

    /// <summary>
    /// What has to swell with the card belongs inside "Card", including the tick, which the clip
    /// finds as "Card/Done". Name and sparks are outside and keep their size. The ClipPlayer sits
    /// one level above, where those paths begin.
    /// </summary>
    private static SceneObject InRow(Box box, SKColor ink)
    {
        var card = new TileCardController2D
        {
            Face = new(),
            Text = new Text { Font = Fonts.Label, Colour = ink, ShrinkTo = 0.7f },
            CompletedImage = Tick(box.Width),
            TileProgressBar = Bar(box.Width),
            Anim = new ClipPlayer(CardClips.Swell, CardClips.Bump, CardClips.Settle, CardClips.Complete),
            Sparks = Sparkles(new(160, 420)),
        };
        card.Sparks.Pictures = Gold;
        return new SceneObject("RowCard", box)
        {
            new SceneObject("Card")
            {
                new SceneObject("Shadow", Box.Inset(2, 2, 2, 2)) { new Panel { Radius = 20, Shadow = Shadows.Pill, TakesHits = false } },
                new SceneObject("Face") { card.Face },
                card.TileProgressBar.Object,
                card.CompletedImage,
            },
            new SceneObject("Name", Box.At(-8, box.Height + 8, box.Width + 16, 32)) { card.Text },
            new SceneObject("Sparks", Box.Inset(20, 20, 20, 20)) { card.Sparks },
            card.Anim,
            card,
        };
    }

    /// <summary>
    /// On a card 100 wide it is 38 across with its middle at 50, 106, about where the bar's middle
    /// is, since it takes the bar's place.
    /// </summary>
    private static SceneObject Tick(float width) => new("Done", Box.Around(new(width / 2, width * 1.06f), width * 0.38f))
    {
        new Ellipse { TakesHits = false },
        House.Tick(Box.Inset(3, 3, 3, 3)),
    };

    /// <summary>
    /// A width of 100 gives a dark pill of 92 by 33, and the inset leaves 87 by 28 for the bar.
    /// Cards wider than 110 get the larger font.
    /// </summary>
    private static ProgressBar Bar(float width)
    {
        var progress = new ProgressBar
        {
            Bar = new() { Shadow = null, TakesHits = false, Text = { Font = width > 110 ? Fonts.Name : Fonts.Small } },
        };
        _ = new SceneObject("Progress", Box.Around(new(width / 2, width * 1.07f), width * 0.9f + 2, width * 0.29f + 4))
        {
            new Panel { Fill = Colours.DarkBlue, Radius = Radii.Pill, TakesHits = false },
            new SceneObject("Bar", Box.Inset(2.5f, 2.5f, 2.5f, 2.5f)) { progress.Bar },
            progress,
        };
        return progress;
    }
}
