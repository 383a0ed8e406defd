/*
 * Holds two sequences: one shows a challenge card from the guide at home and leads through its
 * play button into the second game, the other waits for a match's outro and then finishes the
 * challenge chapter. The first ends by starting the second game's tutorial through Manager.
 */
using Game.Social;
using static TutorialTerms;

namespace Game.Tutorial;

/// <summary>At home for the first time, the player is challenged by the guide.</summary>
internal sealed class GuideChallenge : Lesson
{
    /// <summary>It has requirements of its own, as the chapter on gems runs in the same match.</summary>
    public static IEnumerable<Wait?> AwaitTobiroChallengeTutorial()
    {
        var end = new TutorialConditions();
        end.AddOrModifyCondition(TRIGGER_OUTRO_SHOWN, null);
        Manager.Step.Clear();
        yield return Wait.Until(() => Manager.Step.Meets(end));
        Manager.FinishTobiroChallengeTutorial();
    }

    public IEnumerable<Wait?> Sequence()
    {
        Screen.BlockEverything();
        ShowHomeView();
        yield return Seconds(0.5f);
        Manager.SendTutorialStageAnalytic(Section.MenuTobiroChallenge, "TobiroChallengeShown", 0, 19);
        Screen.DimBackground();
        yield return Seconds(0.5f);

        var card = Templates.Make(CardLook.Challenge, Find.Tag(TAG_AREA_HOME_MATCH_CARDS))!;
        // Tagged before the highlight below looks for it, as areas are found by their tag.
        card.Tag = TAG_AREA_CHALLENGE_CARD;
        GuideLook.PutBelowBubble(card);
        card.Get<ChallengeTileItem>()!.SetupTileItem(
            null, LocalProfileManager.Instance.GetDisplayUserForRevealedBot(0), false, true, false, StartLocation.Tutorial, null);
        Say(NpcPosition.MiddlePointingDown, "new_tutorial_challenge_received");
        yield return Seconds(0.25f);
        Screen.HighlightArea(TAG_AREA_CHALLENGE_CARD);
        // The highlight frames the whole card, while this area is only its play button, which is
        // also where the hand points.
        Screen.SetBlockedArea(TAG_AREA_CHALLENGE_PLAY_BUTTON);
        yield return UntilWithHandOn(TAG_AREA_CHALLENGE_PLAY_BUTTON, TRIGGER_PLAY_CLICKED);

        Manager.TutorialRunning = false;
        Manager.StartSecondGameTutorial();
        Leave();
    }
}
