/*
 * Shows a reached level and books it when the player closes the popup. Initialize fills in texts
 * and prizes, FirstShown animates them, and DismissPopup has ProgressionManager record the level
 * and award the rewards. Destroyed then leads on to the feature unlocks, the road or its tutorial.
 * It does so only if isSeen is still set, so a popup that goes away without being dismissed opens
 * nothing.
 */
namespace Default.Popups;

/// <summary>Tells of a new level. Without the road it gives the level's rewards; with it, it leads there.</summary>
public sealed class LevelUpPopup : PopUp
{
    private const float NumberJumpsAfter = 0.6f;
    private const float PrizesApart = 0.2f;

    private List<EventReward> storedRewards = [];
    private int level;
    private bool isSeen;

    public required SceneObject Blossom { get; init; }

    public required Particles Cheer { get; init; }

    public required Text LevelText { get; init; }

    public required Text Description { get; init; }

    public required SceneObject RewardsSection { get; init; }

    public required Func<EventReward, SceneObject> MakeReward { get; init; }

    public required Button ContinueButton { get; init; }

    /// <summary>
    /// Call it once per popup, as each call adds the prizes and the click handler again.
    /// </summary>
    public void Initialize(int newLevel, List<EventReward>? rewards)
    {
        (level, storedRewards) = (newLevel, [.. rewards ?? []]);
        Description.Translate("level_up_reached_level", level);
        // Shows the level before, so that the number can jump: for level 5 it reads 4 until
        // FirstShown's delay is over.
        LevelText.Content = $"{level - 1}";
        RewardsSection.Active = storedRewards.Count > 0;
        RewardsSection.Add(storedRewards.Select(MakeReward));
        ContinueButton.Clicked += DismissPopup;
    }

    public override void EscapeClicked() => DismissPopup();

    public override void DismissPopup()
    {
        if (isSeen)
        {
            return;
        }
        // Set before the work below, so that a repeated click, or a call that comes back through
        // DropAllButRewards, books nothing twice.
        isSeen = true;
        var linkID = AnalyticsInterface.GetNewLinkID();
        ProgressionManager.Instance.CompleteLevelUp(level, storedRewards, linkID);
        if (storedRewards is [var first, ..])
        {
            QvTrackingHelpers.TrackRewards("level_up", [first], $"{level}", "level_up", linkID);
        }
        if (GameData.Instance.UseProgressionRoad())
        {
            PopupManager.Instance?.DropAllButRewards();
        }
        base.DismissPopup();
    }

    protected override void FirstShown()
    {
        // More experience may have come while it waited.
        if (GameData.Instance.UseProgressionRoad() && UserStateUtil.Data.CurrentLevel > level)
        {
            // Also updates the field, so the number and the booking follow: made for level 5 and
            // shown at 7, it jumps from 4 to 7 and books 7.
            Description.Translate("level_up_reached_level", level = UserStateUtil.Data.CurrentLevel);
        }
        AudioManager.instance?.PlaySound("ChallengeComplete");
        Blossom.Box.Scale = new(0.6f);
        Blossom.ScaleTo(1, Motion.Petal).With(Ease.OutBack).Delay(Motion.PopupIn / 2);
        After(NumberJumpsAfter, () =>
        {
            LevelText.Content = $"{level}";
            LevelText.Object.PopIn();
            Cheer.Burst(40);
        });
        foreach (var (i, prize) in RewardsSection.Children.Index())
        {
            // With these constants the first prize appears at 0.8, the second at 1.0.
            prize.PopIn(NumberJumpsAfter + (i + 1) * PrizesApart);
        }
    }

    /// <summary>
    /// Clearing the flag makes Destroyed return early, so no page or tutorial opens while the game
    /// shuts down.
    /// </summary>
    protected override void Quitting() => isSeen = false;

    protected override void Destroyed()
    {
        if (!isSeen)
        {
            return;
        }
        if (!GameData.Instance.UseProgressionRoad())
        {
            ProgressionManager.Instance.TriggerFeatureUnlocksForLevel(level);
        }
        else if (UserStateUtil.Data.CompletedProgressionRoadTutorial)
        {
            SlidesScript.getInstance().ShowProgressionRoad(openedFromLevelUp: true);
        }
        else if (UserStateUtil.Data.CurrentLevel == 2)
        {
            TutorialManager.Instance.StartProgressionRoadTutorial();
        }
    }
}
