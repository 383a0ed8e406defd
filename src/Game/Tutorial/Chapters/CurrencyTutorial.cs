/*
 * Waits for the swap button, shows a gem balance with the guide's speech, gives the starter gems
 * and closes the chapter. It is one sequence of yielded waits, so the calls between two yields run
 * together. The screen is blocked first and unblocked only near the end, just before Manager
 * learns that the chapter is finished.
 */
using static TutorialTerms;

namespace Game.Tutorial;

/// <summary>At the start of the second match the guide hands over the first gems.</summary>
internal sealed class CurrencyTutorial : Lesson
{
    private const float LongestWait = 5.5f;

    public IEnumerable<Wait?> Sequence()
    {
        Screen.BlockEverything();

        // Tiles that lie there and take no click would puzzle.
        var latest = Clock.Current.GameTime + LongestWait;
        // Goes on at the tag or after 5.5 seconds of game time, whichever comes first, so a
        // missing button cannot hold the lesson up.
        yield return Wait.Until(() => Find.Tag(TAG_AREA_SWAP_BUTTON) != null || Clock.Current.GameTime >= latest);
        yield return Seconds(0.5f);
        Manager.SendTutorialStageAnalytic(Section.Currency, "TobiroHighlightsGems", 0, 20);
        Screen.DimBackground();
        yield return Seconds(0.5f);

        var balance = Templates.Make(GuideLook.Gems)!;
        var gift = UserStateUtil.Data.ClaimedTutorialGems
            ? Texts.Get("new_tutorial_own_gems")
            : Texts.Get("new_tutorial_starter_gift_gems", GameData.Instance.ProgressionSettings.NewUserGems);
        Guide.ShowNpcChat(NpcPosition.Middle, gift, showTapContinue: true);
        Screen.HighlightArea(TAG_AREA_MATCH_GEMS);
        yield return Seconds(0.5f);
        if (StarterGifts.GiveGems())
        {
            Manager.SendTutorialStageAnalytic(Section.Currency, "ClaimedStarterCurrency", 1, CURRENCY_TUTORIAL_LAST_STEP);
        }

        yield return Seconds(1);
        yield return UntilClickAnywhere();
        Guide.HideNpcChat();
        ClearAndBlock();
        // The balance may be gone after these waits. If not, it is destroyed only once its fade
        // has ended.
        if (balance.Alive())
        {
            balance.FadeTo(0, Motion.PopupOut).Then(balance.Destroy);
        }

        yield return Seconds(1);

        Screen.UnblockArea();
        Manager.SendTutorialStageAnalytic(Section.Currency, "DismissedTobiroFinish", 2, 22);
        Manager.FinishCurrencyTutorial();
        Manager.RaiseTutorialCompleted();
    }
}
