using static TutorialTerms;

namespace Game.Tutorial;

/// <summary>The last chapter leads through the start button to a match against somebody else, unless a friend waits already.</summary>
internal sealed class RealPlayerTutorial : Lesson
{
    public IEnumerable<Wait?> Sequence()
    {
        var onboarding = GameModel.getInstance().OnboardingSettings;
        var before = 27 + (GameData.Instance.UseProgressionRoad() ? 5 : 1);
        Screen.BlockEverything();
        ShowHomeView();
        yield return Seconds(1);

        // Whoever has waited through all the lessons comes first.
        if (Duels.Invites.Count > 0)
        {
            Finish();
            yield break;
        }

        Reached("Start", 0);
        Screen.DimBackground();
        yield return Seconds(0.5f);
        Say(NpcPosition.Top, "new_tutorial_play_real_player");
        Screen.HighlightArea(TAG_AREA_HOME_START_BUTTON);
        yield return Seconds(0.25f);
        Screen.SetBlockedArea(TAG_AREA_HOME_START_BUTTON);
        yield return Until(TRIGGER_START_CLICKED);

        // While duels are locked, in the first games and without a connection the button starts a match at once.
        if (SlidesScript.IsSlideOpen)
        {
            Reached("ClickedStartButton", 1);
            Guide.HideNpcChat();
            ClearAndBlock();
            yield return Seconds(0.25f);
            var (choice, place, term) = onboarding.PushToInstantGame
                ? (TAG_AREA_INSTANT_GAME_BUTTON, NpcPosition.MiddleBottom, "new_tutorial_select_random_instant")
                : (TAG_AREA_RANDOM_OPPONENT_ITEM, NpcPosition.Middle, "new_tutorial_select_random");
            Screen.DimBackground();
            Say(place, term);
            OpenOnly(choice);
            yield return Until(TRIGGER_PLAY_CLICKED);
            Reached("ClickedPlay", 2);
        }
        else
        {
            Reached("ClickedStartButtonClassicLocked", 1);
        }

        Finish();

        void Reached(string step, int number) => Manager.SendTutorialStageAnalytic(Section.MenuMatch, step, number, before + number);
    }

    private static void Finish()
    {
        if (ServerTimeUtil.IsDayZero())
        {
            AttributionManager.Instance.PostUniqueEvent("Completed tutorial D0");
        }

        Leave();
        Manager.FinishedRealPlayerMatchTutorial();
        Manager.RaiseTutorialCompleted();
    }
}
