namespace Game.Tutorial;

/// <summary>The words in which chapters and hints are written.</summary>
internal abstract class Lesson
{
    protected static TutorialManager Manager => TutorialManager.Instance;

    protected static ScreenBlockerManager Screen => ScreenBlockerManager.getInstance();

    protected static NpcGuideManager Guide => NpcGuideManager.getInstance();

    protected static QvPrivateUserStateData Data => UserStateUtil.Data;

    /// <summary>Takes away all that the guide has put on the screen.</summary>
    public static void Leave()
    {
        if (ScreenBlockerManager.HasInstance)
        {
            Screen.ClearBlockersDimmerAndHighlight();
            Screen.IsAbovePopups = false;
        }

        if (NpcGuideManager.HasInstance)
        {
            Guide.HideNpcChat();
            Guide.HideArrowHint();
            Guide.IsAbovePopups = false;
        }

        Manager.InputStopGuideHand();
    }

    protected static Wait Seconds(float seconds) => Wait.Seconds(seconds);

    protected static void Say(NpcPosition where, string term, bool tap = false, bool onTour = false) =>
        Guide.ShowNpcChat(where, Texts.Get(term), tap, showTourTobiro: onTour);

    protected static void SayNext(string term, bool tap = false) => Guide.ReshowNpcChat(Texts.Get(term), tap);

    /// <summary>Frames it, and lets nothing else be pressed.</summary>
    protected static void OpenOnly(string tag)
    {
        Screen.SetBlockedArea(tag);
        Screen.HighlightArea(tag);
    }

    /// <summary>The screen is bright for a moment, to be looked at but not touched.</summary>
    protected static void ClearAndBlock()
    {
        Screen.ClearBlockersDimmerAndHighlight();
        Screen.BlockEverything();
    }

    /// <summary>A page or another tab would hide what is about to be shown.</summary>
    protected static void ShowHomeView()
    {
        if (SlidesScript.IsSlideOpen)
        {
            SlidesScript.getInstance().CloseAllSlides();
        }

        if (HomeModel.getInstance().currentView != HomeTab.home)
        {
            Default.TabsScript.getInstance()?.HomeTabClick();
        }
    }

    /// <summary>Ends a chapter, for which the home screen has waited.</summary>
    protected static void HandBackToHome()
    {
        Leave();
        Manager.TutorialRunning = false;
    }

    protected static Wait UntilNoPopup() => Wait.While(() => PopupManager.IsPopupOpen);

    protected static void OfferHand(string tag) => OfferHand(Manager.TimeToGuideHand, ClickOn(() => Guide.GuideHand.Appear(tag)));

    protected static void OfferHand(float after, IEnumerable<Wait?> moves) =>
        Manager.Step.OfferHand(Manager.Chapters.Run(moves.Prepend(Seconds(after))));

    /// <summary>The hand comes for whoever hesitates, and soon for whoever clicks somewhere else.</summary>
    protected static Wait UntilWithHandOn(string tag, string id)
    {
        Manager.ClearAllConditionsAndSetRequirements(id);
        OfferHand(tag);
        return Wait.Until(() =>
        {
            if (!Manager.Step.IsMet && !Manager.Step.OffersHand)
            {
                OfferHand(0.5f, ClickOn(() => Guide.GuideHand.Appear(tag)));
            }

            return Manager.Step.IsMet;
        });
    }

    protected virtual Wait Until(string id, string? meta = null)
    {
        Manager.ClearAllConditionsAndSetRequirements(id, meta);
        return Wait.Until(() => Manager.Step.IsMet);
    }

    protected Wait UntilClickAnywhere() => Until(TutorialTerms.TRIGGER_BLOCKER_CLICKED);

    protected static IEnumerable<Wait?> ClickOn(Action appear)
    {
        appear();
        yield return Seconds(0.5f);
        while (true)
        {
            Guide.GuideHand.Click();
            yield return Seconds(1);
        }
    }
}
