using MatchMain;

/// <summary>The ways out of the results: home, another match, or back to the board for a look.</summary>
public abstract partial class NewOutroScreenBase
{
    private const int FewestRoundsForAdvert = 3;
    private const float ButtonsRest = 1.5f;

    /// <summary>An advert began. Should it never report back, the next click leads on without one.</summary>
    protected bool IsInterstitialFailCatch { get; private set; }

    /// <summary>Buttons that rest while an advert begins.</summary>
    protected virtual IEnumerable<SceneObject> LeavingButtons => [HomeButton.Object];

    public virtual void Button_HomeClick()
    {
        if (IsInterstitialFailCatch)
        {
            GoToDefaultScene();
        }
        else if (Report.RoundData1.Count < FewestRoundsForAdvert || !AllowForInterstitialOnHomeClick())
        {
            GoToDefaultCheckRateGame();
        }
        else
        {
            PlayInterstitial([InterstitialPlacement.AfterMatch], InterstitialFlowDone);
        }
    }

    public void InterstitialStartDisplay() => DisableButtonsTemporarily(ButtonsRest);

    /// <summary>Nobody is asked for a rating right after an advert.</summary>
    public void InterstitialFlowDone(bool watched)
    {
        if (watched)
        {
            GoToDefaultScene();
        }
        else if (this.Alive())
        {
            GoToDefaultCheckRateGame();
        }
    }

    public void GoToDefaultCheckRateGame()
    {
        var isGoodMoment = Report.HasRoldo1
            || Report is { EventGameType: EventGameType.Standard, IsMultiPlayerMatch: true, CompletionType: CompletionType.pointsVictory };
        if (Report.WatchedRewardedAd
            || !isGoodMoment
            || !RateGameController.Instance.CanRateGame()
            || PopupManager.Instance is not { } popups)
        {
            GoToDefaultScene();
            return;
        }

        popups.OnPopupDismissed += WhileAlive<PopupTypes>(GoHomeFromRateGame);
        popups.ShowRateGamePopup();

        void GoHomeFromRateGame(PopupTypes dismissed) => GoToDefaultScene();
    }

    public virtual bool AllowForInterstitialOnHomeClick() => true;

    /// <summary>Hides the results, so that the board can be seen. The match's results button brings them back.</summary>
    public void Button_ReviewBoardClick()
    {
        ScoreCardCanvasScript.getInstance()?.ResetView();
        Settle();
        Object.FadeTo(0, Motion.PopupOut).Then(() =>
        {
            Settle();
            Object.Active = false;
        });
    }

    public void GoToDefaultScene() => Leave(() =>
    {
        TutorialManager.Instance.AddOrModifyCurrentStepConditions(TutorialTerms.TRIGGER_OUTRO_TO_HOME);
        LeavingForHome();
        Stage.Scenes.Load(SceneNames.Home);
    });

    public void DisableButtonsTemporarily(float delay)
    {
        IsInterstitialFailCatch = true;
        var resting = LeavingButtons.Where(button => button.Active).ToList();
        resting.ForEach(button => button.Active = false);
        After(delay, () => resting.ForEach(button => button.Active = true));
    }

    /// <summary>The results are still on the screen.</summary>
    protected virtual void LeavingForHome()
    {
    }

    protected void PlayInterstitial(List<InterstitialPlacement> placements, Action<bool> then) =>
        AdManager.Instance.TryPlayInterstitial(
            new InterstitialSettings { InterstitialGameType = Report.InterstitialType, InterstitialPlacements = placements },
            then,
            InterstitialStartDisplay);

    /// <summary>
    /// Leads on once: neither a second click nor a late advert starts anything again. Where a way leads nowhere, the others
    /// stay open.
    /// </summary>
    protected void Leave(Action way)
    {
        if (!Stage.Scenes.IsLoading && this.Alive())
        {
            TellSeen();
            way();
        }
    }

    /// <summary>Whatever is still on its way arrives, as hidden clips stop where they are.</summary>
    private void Settle()
    {
        foreach (var player in Object.FindAll<ClipPlayer>())
        {
            if (player.Current is { Loops: false } clip)
            {
                player.Stop();
                player.Sample(clip, clip.Length);
            }
        }
    }
}
