/*
 * Makes the pieces of a reward item in the constructor, scaled from the height of the given box,
 * and hangs them into one object in Build. The item keeps this object as its Parts and switches
 * the pieces on and off from Initialise.
 */
namespace Game.Rewards;

/// <summary>The look of a <see cref="GenericRewardItem"/>. Everything in it follows from the picture's size.</summary>
public sealed class RewardItemParts
{
    private readonly Box box;

    public RewardItemParts(Box box, AmountPlace place)
    {
        this.box = box;
        // Only the box's own size counts here, not what its anchors add.
        var size = box.ExtraSize.Y;
        // A picture of 58 gets letters of 24.36 below it; beside it 38.28 is cut to 34.
        var letters = place == AmountPlace.Beside
            ? Math.Clamp(size * 0.66f, 20, 34)
            : Math.Clamp(size * 0.42f, 20, place == AmountPlace.Pill ? 32 : 34);
        Amount = new Text { Font = Fonts.Button with { Size = MathF.Round(letters) }, ShrinkTo = 0.6f };
        AmountObject = place switch
        {
            AmountPlace.Beside => new("Amount", Box.At(size + 4, 0, letters * 3, size)) { Amount },
            AmountPlace.Pill => new("Amount", Box.Sized(letters * 2.9f, letters * 1.44f, 0, -size / 2 - letters * 1.05f))
            {
                new Panel { Radius = Radii.Pill, TakesHits = false },
                new SceneObject("Number", Box.Inset(10, 0, 10, 0)) { Amount },
            },
            _ => new("Amount", Box.Sized(size * 1.6f, letters * 1.3f, 0, -size / 2 - letters * 0.62f)) { Amount },
        };
        Amount.Align = place == AmountPlace.Beside ? Align.Left : Align.Centre;
        Background = new("Background", Box.Sized(size * 1.5f, size * 1.5f))
        {
            new Ellipse { Fill = Colours.SurfaceQuiet, Border = SKColors.White, BorderWidth = 4, TakesHits = false },
        };
        var tick = Math.Clamp(size * 0.45f, 28, 56);
        CollectedTick = House.Tick(Box.Sized(tick, tick, size * 0.45f, size * 0.45f));
    }

    public PrizePicture Icon { get; } = new();

    public Text Amount { get; }

    public SceneObject AmountObject { get; }

    public SceneObject Background { get; }

    public SceneObject CollectedTick { get; }

    /// <summary>
    /// Takes no hits until Initialise finds that the reward has a preview.
    /// </summary>
    public ButtonArea PreviewButton { get; } = new() { TakesHits = false };

    /// <summary>
    /// Children are drawn in this order, the hindmost first, so the tick lies over the picture and
    /// the amount.
    /// </summary>
    public T Build<T>(T item, EventReward? reward, params IEnumerable<SceneObject> things)
        where T : GenericRewardItem
    {
        _ = new SceneObject("Reward", box)
        {
            PreviewButton,
            Background,
            new SceneObject("Icon") { Icon },
            AmountObject,
            CollectedTick,
            things,
            item,
            new RewardPreviewButton { Button = PreviewButton, RewardItem = item },
        };
        // Initialise returns at once when the reward is null, so without this line an empty item
        // would show its background and tick.
        Background.Active = CollectedTick.Active = false;
        item.Initialise(reward);
        return item;
    }
}
