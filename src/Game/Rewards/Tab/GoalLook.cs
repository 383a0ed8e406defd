/*
 * Builds the two kinds of card that a TrackedStatRewardController drives: the wide achievement
 * card and the smaller goal of the day. Each method first makes the controller with the parts it
 * will change, then places those same parts in a scene object and adds the controller to it.
 * Several parts share a place and rely on the controller to show one at a time. Achievement cards
 * are made by template name for each achievement, while the goal cards are built directly into the
 * rewards tab.
 */
namespace Game.Rewards;

internal static class GoalLook
{
    public const string Achievement = "Rewards/Achievement";

    [Template(Achievement)]
    public static SceneObject MakeAchievement()
    {
        // CompletedState and the particles stay null here, because an achievement card hides
        // itself after its last level instead of showing a finished state.
        var card = new TrackedStatRewardController
        {
            Type = TrackedStatType.Achievement,
            Progress = new Bar { Back = Colours.Locked, Shadow = null },
            Description = Words(),
            ClaimButton = Buttons.Claim(),
            Highlight = ClaimLook.Highlight(),
            RewardItem = Reward(Box.At(16, 6, 60, 60)),
            RewardGround = new Panel { Radius = Radii.PointsBlock },
        };
        // The bar reaches from 126 to 678 and the button starts at 530, so they overlap; the
        // controller hides the bar whenever the button shows. The words end at 522, clear of the
        // button, and are widened while it is hidden.
        return new SceneObject("Achievement", Box.Sized(702, 116))
        {
            new Panel { Radius = Radii.Panel, Shadow = Shadows.Pill },
            card.Highlight,
            new SceneObject("Prize", Box.At(14, 12, 92, 92)) { card.RewardGround, card.RewardItem.Object },
            new SceneObject("Description", Box.At(126, 10, 396, 56).HeldAt(0, 0.5f)) { card.Description },
            new SceneObject("Progress", Box.At(126, 66, 552, 34)) { card.Progress },
            ClaimLook.Button(card.ClaimButton, Box.At(530, 23, 152, 66)),
            card,
        };
    }

    /// <summary>
    /// The inner boxes are laid out for a width of 342: 24 + 294 leaves 24 at the right. Bar,
    /// button and finished label share the strip at the bottom, and the tick takes the place of the
    /// hidden reward.
    /// </summary>
    public static SceneObject DailyGoal(TrackedStatType type, Box box)
    {
        var puff = Confetti.Shower();
        puff.Direction = new(40, 140);
        var card = new TrackedStatRewardController
        {
            Type = type,
            Progress = new Bar { Shadow = null },
            Description = Words(),
            ClaimButton = Buttons.Claim(),
            Highlight = ClaimLook.Highlight(),
            RewardItem = Reward(Box.At(248, 16, 70, 70)),
            RewardGround = new Panel { Radius = Radii.Panel, Shadow = Shadows.Pill },
            CompletedState = new SceneObject("Done")
            {
                ClaimLook.Tick(Box.At(250, 32, 64, 64), Colours.Pale),
                House.Label("showdown_round_complete", Box.At(24, 138, 294, 44), Fonts.Heading, Align.Left),
            },
            DailyCompleteParticles = puff,
        };
        return new SceneObject("Goal", box)
        {
            card.RewardGround,
            card.Highlight,
            new SceneObject("Description", Box.At(24, 18, 208, 100)) { card.Description },
            card.RewardItem.Object,
            new SceneObject("Progress", Box.At(24, 142, 294, 38)) { card.Progress },
            ClaimLook.Button(card.ClaimButton, Box.At(24, 128, 294, 58)),
            card.CompletedState,
            new SceneObject("Puff", Box.Inset(80, 80, 80, 80)) { puff },
            card,
        };
    }

    private static Text Words() => new() { Font = Fonts.Subheading, Align = Align.Left, Wraps = true, ShrinkTo = 0.7f, LineHeight = 1.1f };

    private static GenericRewardItem Reward(Box box)
    {
        var item = GenericRewardItem.Make(box);
        // A single item shows no amount. On an achievement card the controller then shifts the
        // picture into the free space.
        item.ShowAmountForOneQuantity = false;
        item.AmountText.Font = Fonts.Chip;
        item.Parts.AmountObject.Box.Y += 3;
        return item;
    }
}
