/*
 * Walks the player through the progression road: a frame if this level unlocks one, the level-up
 * sequence, the rewards, the claim and the way back home. ClaimedProgressionRoadReward steers the
 * path, so a player who already has the prize skips both the level-up sequence and the claim.
 * Progress is saved twice, right after the claim and again once the road is closed. OpenRoad is
 * shared with MigrationTour.
 */
using static TutorialTerms;

namespace Game.Tutorial;

/// <summary>At level 2 the guide shows the road, lets the player claim its first prize and leads back home.</summary>
internal sealed class RoadTutorial : Lesson
{
    private const int Level = 2;

    /// <summary>
    /// Needs the road to be the current slide as soon as it is shown, since the result is used at
    /// once. Swiping is switched off, so the callers can lead the player out through the close
    /// button.
    /// </summary>
    public static ProgressionRoadSlide OpenRoad()
    {
        SlidesScript.getInstance().ShowProgressionRoad();
        var road = SlidesScript.getInstance().GetCurrentSlide<ProgressionRoadSlide>()!;
        road.SwipeEnabled = false;
        return road;
    }

    public IEnumerable<Wait?> Sequence()
    {
        // A game that ended right after the claim has no button to press any more.
        Data.ClaimedProgressionRoadReward |= Data.CashedOutLevels.Contains(Level);
        Screen.BlockEverything();
        ShowHomeView();
        yield return Seconds(0.5f);
        var road = OpenRoad();
        yield return Seconds(1);

        if (ProgressionUtils.FrameUnlockedAtLevel(Data.CurrentLevel))
        {
            Screen.DimBackground();
            yield return Seconds(0.5f);
            Say(NpcPosition.Middle, "road_tutorial_frame_intro", tap: true);
            yield return Seconds(0.25f);
            Screen.HighlightArea(TAG_AREA_PROGRESSION_ROAD_FRAME);
            yield return UntilClickAnywhere();
            Guide.HideNpcChat();
            ClearAndBlock();
            yield return Seconds(0.5f);
        }

        // Reported even when no frame was shown, so the count starts at 0 on both paths.
        Reached("TobiroIntroducesFrames", 0);
        if (!Data.ClaimedProgressionRoadReward)
        {
            road.StartLevelUpSequence();
            // The claim button is not asked for until the sequence has played out.
            yield return Wait.While(() => road.LevelUpSequencePlaying);
            yield return Seconds(0.25f);
        }

        Screen.DimBackground();
        yield return Seconds(0.5f);
        Say(NpcPosition.MiddleTop, "road_tutorial_rewards_intro", tap: true);
        Screen.HighlightArea(TAG_AREA_PROGRESSION_ROAD_REWARDS);
        yield return UntilClickAnywhere();
        Reached("TobiroIntroducesRewards", 1);
        ClearAndBlock();
        yield return Seconds(0.25f);

        if (!Data.ClaimedProgressionRoadReward)
        {
            // With the reward already claimed, this is skipped and step 2 is not reported: the
            // steps then run 0, 1, 3.
            yield return Manager.Chapters.Run(Claim());
        }

        Guide.HideNpcChat();
        Screen.DimBackground();
        yield return Seconds(0.5f);
        Say(NpcPosition.MiddleTop, "road_tutorial_back_to_home");
        yield return Seconds(0.25f);
        OpenOnly(TAG_AREA_PROGRESSION_ROAD_CLOSE);
        yield return Until(TRIGGER_PROGRESSION_ROAD_CLOSE_CLICKED);
        Reached("HeadBackToHomeCloseRoad", 3);
        Guide.HideNpcChat();
        ClearAndBlock();
        // Unlocks are opened before the forced refresh, so that the home view is built with them
        // in place.
        FeatureUnlocks.OpenUpTo(Data.CurrentLevel);
        Default.ViewContainerScript.Instance?.RefreshView(force: true);
        yield return Seconds(0.5f);

        Data.CompletedProgressionRoadTutorial = Data.HasUntoldUnlocks = true;
        UserStateUtil.WriteDataToDisk(Data);

        // Nothing else that this level opens is announced, but the next chapter leads to people, who should see a name.
        if (LocalProfileManager.GetUnlockLevel() == Level)
        {
            FeatureUnlocks.SuggestName();
        }

        FeatureUnlocks.ForgetOnceRead();
        HandBackToHome();
    }

    /// <summary>
    /// The overall number is the step plus 28, so steps 0 to 3 become 28 to 31. RealPlayerTutorial
    /// carries on at 27 + 5 = 32 when the road is in use.
    /// </summary>
    private static void Reached(string step, int number) =>
        Manager.SendTutorialStageAnalytic(Section.ProgressionRoad, step, number, 28 + number);

    private IEnumerable<Wait?> Claim()
    {
        Screen.DimBackground();
        yield return Seconds(0.25f);
        SayNext("road_tutorial_rewards_claim");
        OpenOnly(TAG_AREA_PROGRESSION_ROAD_CLAIM);
        yield return Until(TRIGGER_PROGRESSION_ROAD_CLAIM_CLICKED);
        Reached("ClaimedSecondLevelRewards", 2);
        Guide.HideNpcChat();
        ClearAndBlock();
        yield return Seconds(0.5f);

        // Saved before the wait for the popup, so a game that ends while the popup is open does
        // not ask for the claim again.
        Data.ClaimedProgressionRoadReward = true;
        UserStateUtil.WriteDataToDisk(Data);
        yield return UntilNoPopup();
        yield return Seconds(0.25f);
    }
}
