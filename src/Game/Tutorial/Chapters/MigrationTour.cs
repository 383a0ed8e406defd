/*
 * Offers two sequences for the home screen: a short introduction that points at a toast, and the
 * tour that the toast stands for, through tabs, avatar and road. Both speak mostly through Show,
 * which dims, talks, highlights a tag and waits for a tap. The tour borrows OpenRoad from
 * RoadTutorial, gives its gems once and saves its completed state before it hands the screen back
 * to home.
 */
using static TutorialTerms;

namespace Game.Tutorial;

/// <summary>Shows the road to somebody who played before there was one.</summary>
internal sealed class MigrationTour : Lesson
{
    public IEnumerable<Wait?> Introduction()
    {
        Screen.BlockEverything();
        ShowHomeView();
        yield return Seconds(0.25f);
        Screen.DimBackground();
        Say(NpcPosition.MiddleBottom, "migration_tour_intro_1", tap: true, onTour: true);
        yield return Seconds(0.5f);
        yield return UntilClickAnywhere();
        Guide.HideNpcChat();
        yield return Seconds(0.5f);
        yield return Show("migration_tour_intro_2", TAG_AREA_PROGRESSION_MIGRATION_TOAST);
        HandBackToHome();
    }

    public IEnumerable<Wait?> Tour()
    {
        Screen.BlockEverything();
        yield return Seconds(0.25f);
        yield return Show("migration_tour_demo_1", TAG_AREA_PROGRESSION_MIGRATION_EVENT_TOASTS);
        yield return Seconds(0.5f);
        yield return Show("migration_tour_demo_2", TAG_AREA_EVENTS_TAB);
        yield return Seconds(0.5f);
        yield return Show("migration_tour_demo_3", TAG_AREA_PROGRESSION_MIGRATION_AVATAR);
        ClearAndBlock();
        RoadTutorial.OpenRoad();
        yield return Seconds(2.5f);

        // The second level's rung has a tag of its own.
        var latest = Data.CurrentLevel == 2 ? TAG_AREA_PROGRESSION_ROAD_REWARDS : TAG_AREA_PROGRESSION_MIGRATION_LATEST_REWARD;
        yield return Show("migration_tour_demo_4", latest, NpcPosition.MiddleTop);
        yield return Seconds(0.75f);
        // Asks for no tap, unlike the bubbles from Show: the way on is the road's close button,
        // the one area opened below.
        Say(NpcPosition.MiddleTop, "migration_tour_demo_5", onTour: true);
        yield return Seconds(0.25f);
        OpenOnly(TAG_AREA_PROGRESSION_ROAD_CLOSE);
        yield return Until(TRIGGER_PROGRESSION_ROAD_CLOSE_CLICKED);
        Guide.HideNpcChat();
        ClearAndBlock();
        yield return Seconds(1.25f);

        // Skipped when the gems were claimed before, so a repeated tour gives none. Otherwise the
        // popup comes first and the gems follow once no popup is left.
        if (!Data.ProgressionMigrationUserstate.ClaimedTourGems)
        {
            AnnounceGift();
            yield return UntilNoPopup();
            StarterGifts.GiveTourGems();
            yield return Seconds(0.75f);
        }

        yield return Show("migration_tour_demo_7", TAG_AREA_PROGRESSION_MIGRATION_AVATAR);
        var toasts = ToastsContainer.Instance?.GetManager<ProgressionMigrationToastsManager>();
        // GetOrCreateToast yields a toast even if none was up, so there is one to remove; without
        // a container or manager the line does nothing.
        toasts?.RemoveToast(toasts.GetOrCreateToast());
        // Set before the write, or the saved state would still hold the tour as unfinished.
        Data.ProgressionMigrationUserstate.TourStatus = ProgressionMigrationUserstate.TOUR_COMPLETED;
        UserStateUtil.WriteDataToDisk(Data);
        HandBackToHome();
    }

    private static void AnnounceGift() => PopupManager.Instance?.ShowAwardGemsPopup(
        StarterGifts.TourGems, Texts.Get("survey_outro_popup_title"), Texts.Get("migration_tour_demo_6"));

    /// <summary>
    /// One stop of the tour as a single routine: it returns once the player has tapped and the
    /// bubble is told to hide. The dim and highlight stay, so callers clear them where the next
    /// step needs it.
    /// </summary>
    private Routine Show(string term, string tag, NpcPosition place = NpcPosition.MiddleBottom)
    {
        return Manager.Chapters.Run(Steps());

        IEnumerable<Wait?> Steps()
        {
            Screen.DimBackground();
            Say(place, term, tap: true, onTour: true);
            yield return Seconds(0.25f);
            Screen.HighlightArea(tag);
            yield return UntilClickAnywhere();
            Guide.HideNpcChat();
        }
    }
}
