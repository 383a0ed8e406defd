/*
 * Shows one tier of a collection's rewards as a card with its prize, a numbered step below and a
 * link towards the next tier. Make builds the tree with a fixed layout, and Init must follow to
 * fill in the prize and colours. Init derives the whole state from the tier's index and the index
 * of the next tier to win, and sets every changing part, so it can be called again when the level
 * moves.
 */
using BrastelApi.Happenings;

/// <summary>One prize on a collection's long bar: won, next, or still ahead.</summary>
public sealed class RewardPointController : SceneComponent, IRewardPreviewData
{
    private const float Width = 136;
    private const float StepY = 182;

    public required Panel Card { get; init; }

    public required GenericRewardItem Prize { get; init; }

    public required SceneObject Tick { get; init; }

    public required Blossom Step { get; init; }

    public required Text TierText { get; init; }

    public required Panel LinkToNext { get; init; }

    public static RewardPointController Make()
    {
        var point = new RewardPointController
        {
            Card = new Panel { Radius = Radii.MatchCard },
            Prize = GenericRewardItem.Make(Box.Around(new(Width / 2, 60), 70)),
            Tick = House.Tick(Box.Around(new(Width / 2, StepY), 42)),
            Step = new Blossom { Border = SKColors.White, BorderWidth = 3 },
            TierText = new Text { Font = Fonts.Name },
            LinkToNext = new Panel(),
        };
        point.Prize.AmountText.Font = Fonts.Name;
        // The link starts in the middle, at 68, and is as long as the tier is wide, so it reaches
        // the middle of a neighbour placed one width further on. The step and the tick share one
        // centre, and Init shows only one of them.
        _ = new SceneObject("Tier", Box.Sized(Width, 220))
        {
            new SceneObject("Card", Box.At(8, 6, Width - 16, 136)) { point.Card },
            point.Prize.Object,
            new SceneObject("Link", Box.At(Width / 2, StepY - 6, Width, 12)) { point.LinkToNext },
            new SceneObject("Step", Box.Around(new(Width / 2, StepY), 52)) { point.Step, new SceneObject("Number") { point.TierText } },
            point.Tick,
            point,
        };
        return point;
    }

    /// <param name="currentRewardLevel">The next tier's index; below 0 when all are won.</param>
    public void Init(HappeningData happening, int index, RewardTier tier, int currentRewardLevel)
    {
        // With a current level of 2, the indexes 0 and 1 are completed, 2 is active and 3 is
        // locked. With -1 all are completed, and none is active because an index is never below 0.
        var (isCompleted, isActive) = (currentRewardLevel < 0 || index < currentRewardLevel, index == currentRewardLevel);
        Prize.Initialise(tier.Reward);
        Prize.Object.Opacity = isCompleted ? 0.5f : 1;
        Card.Fill = isActive ? Colours.OpenStep : isCompleted ? Colours.Page : Colours.Locked;
        (Tick.Active, Step.Object.Active, TierText.Content) = (isCompleted, !isCompleted, $"{index + 1}");
        (Step.Colour, TierText.Colour) = isActive ? (Colours.Purple, SKColors.White) : (Colours.SwitchOff, Colours.Text);
        LinkToNext.Fill = isCompleted ? Colours.Claimable : Colours.Locked;
        // The last tier has nothing to link to: of five tiers, index 4 fails 4 < 4 and hides its
        // link.
        LinkToNext.Object.Active = index < CollectionEventMethods.Get().GetRewardTiers(happening).Count - 1;
    }

    public EventReward? GetReward() => Prize.GetReward();
}
