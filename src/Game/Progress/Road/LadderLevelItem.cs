/*
 * Fills one rung of the road with a level and takes the player's claim on it. Initialise works out
 * the state from the player's level and RoadRewards, and may run again on the same rung with
 * another level. A click goes through ClaimRewards to the slide, which pays later. For a level
 * just reached, PlayUnlockAnimation keeps a callback and starts the clip; the clip starts
 * UnlockItems, which ends by calling that callback.
 */
using Game.Progress;

public enum LadderItemState
{
    /// <summary>Reached, and nothing is left to claim.</summary>
    Unlocked = 0,
    Claimable = 1,
    Locked = 2,
}

/// <summary>One level on the road: its piece of the bar, what it opens and what it gives.</summary>
public sealed class LadderLevelItem : SceneComponent
{
    /// <summary>
    /// The claim button shrinks for this long, and the slide waits as long before it pays when no
    /// other rung is claimable.
    /// </summary>
    public const float ClaimSeconds = 0.34f;

    private const float ItemsApart = 0.1f;

    private ProgressionRoadTier tier = null!;
    /// <summary>
    /// Taken out before it is called, so Disable finds nothing to call once the animation has
    /// ended.
    /// </summary>
    private Action? unlocked;

    public required RungTrack Track { get; init; }

    public required RungCard Card { get; init; }

    public required FrameRewardItem FrameItem { get; init; }

    public required CurrencyRewardItem CurrencyItem { get; init; }

    public required SceneObject Features { get; init; }

    public required ClipPlayer Animation { get; init; }

    public ProgressionRoadLevel RoadLevel { get; private set; } = null!;

    public LadderItemState State { get; private set; }

    private ProgressionRoadSlide? Slide => Object.FindAbove<ProgressionRoadSlide>();

    /// <summary>
    /// Doesn't compare levels, so it holds just for a level that the player has reached.
    /// </summary>
    private LadderItemState ReachedState =>
        RoadRewards.IsClaimable(RoadLevel, UserStateUtil.Data) ? LadderItemState.Claimable : LadderItemState.Unlocked;

    public void Initialise(
        ProgressionRoadTable road, ProgressionRoadTier roadTier, ProgressionRoadLevel level, QvPrivateUserStateData data,
        ProgressionFrame? frame, bool forceLocked)
    {
        (tier, RoadLevel) = (roadTier, level);
        // A reused rung may be in the middle of an animation; sampling the clip at 0 puts its
        // parts back.
        StopAllAnimations();
        Track.Show(road, level.LevelNum, data);
        Features.DestroyChildren();
        Features.Add(RungLook.FeaturesOf(level).Select(RungLook.FeatureLine));
        FrameItem.Initialise(frame, level.LevelNum);
        // The frame's title goes along for a level that brings a frame, and is said if that level
        // has no rewards.
        CurrencyItem.Initialise(level.Rewards, frame == null ? null : tier.GetVisuals()?.FrameTitleKey);
        // With the player at level 5, level 6 is locked and level 5 is claimable or unlocked,
        // unless forceLocked keeps it shut for the animation to open.
        Show(forceLocked || data.CurrentLevel < level.LevelNum ? LadderItemState.Locked : ReachedState);

        var isTutorial = TutorialManager.Instance.TutorialRunning;
        // Both tags are set on every fill, even to nothing, so a reused rung doesn't keep the tag
        // of another level.
        Card.ClaimButton.Object.Tag = isTutorial && level.LevelNum == 2 ? TutorialTerms.TAG_AREA_PROGRESSION_ROAD_CLAIM : "";
        Card.Object.Tag = !isTutorial ? ""
            : level.LevelNum == 2 ? TutorialTerms.TAG_AREA_PROGRESSION_ROAD_REWARDS
            : level.LevelNum == data.CurrentLevel ? TutorialTerms.TAG_AREA_PROGRESSION_MIGRATION_LATEST_REWARD
            : "";
    }

    public void ExtendThisLevelXpBar(float amount) => Track.Below = amount;

    public void ExtendNextLevelXpBar(float amount) => Track.Above = amount;

    public void ClaimRewards()
    {
        TutorialManager.Instance.AddOrModifyCurrentStepConditions(TutorialTerms.TRIGGER_PROGRESSION_ROAD_CLAIM_CLICKED);
        if (State != LadderItemState.Claimable || Slide is not { } slide)
        {
            return;
        }

        // Changed before the slide is told, because its Claim looks for rungs that are still
        // claimable. A second click now stops at the check above. The look follows once the button
        // has shrunk.
        State = LadderItemState.Unlocked;
        slide.Claim(tier, RoadLevel);
        AudioManager.instance?.PlaySound("DailyTasks_ClaimedPop");
        var level = RoadLevel;
        Card.ClaimButton.Object.ScaleTo(0, ClaimSeconds).With(Ease.InCubic).Then(() =>
        {
            // The rung may show another level by now.
            if (RoadLevel == level)
            {
                Show(LadderItemState.Unlocked);
                Card.Tick.PopIn();
            }
        });
    }

    /// <summary>The padlock shakes and drops, then the level gains its colours.</summary>
    public void PlayUnlockAnimation(Action done)
    {
        unlocked = done;
        Animation.Play();
    }

    public void StopAllAnimations()
    {
        StopAll();
        Animation.Stop();
        Animation.Sample(Animation.Default!, 0);
    }

    /// <summary>Called by the animation.</summary>
    public void StartRewardUnlockAnimationsRoutine() => Run(UnlockItems());

    public void RewardUnlockAnimationRoutineComplete()
    {
        (var done, unlocked) = (unlocked, null);
        done?.Invoke();
    }

    protected override void Wake() => Card.ClaimButton.Clicked += ClaimRewards;

    /// <summary>Whoever waits for the animation must not wait for ever.</summary>
    protected override void Disable() => RewardUnlockAnimationRoutineComplete();

    private void Show(LadderItemState state)
    {
        State = state;
        Card.Show(state);
        Track.ShowReached(state != LadderItemState.Locked);
        FrameItem.SetUnlocked(state != LadderItemState.Locked);
        CurrencyItem.SetClaimed(state == LadderItemState.Unlocked);
    }

    private IEnumerable<Wait?> UnlockItems()
    {
        Show(ReachedState);
        Card.PlayUnlockAnimation();
        Track.Badge.Object.PopIn();
        AudioManager.instance?.PlaySound("LootboxUnlockCharacter");
        // The portrait comes first, then the features, then the rewards. Inactive ones, like the
        // portrait of a level without a frame, are skipped. The list is fixed here because the
        // loop goes on across waits.
        foreach (var item in Features.Children.Prepend(FrameItem.Object).Concat(CurrencyItem.Items).Where(item => item.Active).ToList())
        {
            item.Punch(0.2f, Motion.Petal, swings: 2);
            yield return Wait.Seconds(ItemsApart);
        }
        yield return Wait.Seconds(Motion.Petal);
        RewardUnlockAnimationRoutineComplete();
    }
}
