using Game.Tutorial;

/// <summary>
/// Leads a new player through the first matches and the home screen, one chapter at a time. All screens report what the
/// player does, whether or not a step is waiting for it.
/// </summary>
public sealed partial class TutorialManager
{
    private bool hasSkipped;

    public event Action? OnTutorialCompleted;

    public static TutorialManager Instance => World.Current.Get<TutorialManager>();

    /// <summary>Seconds without a report until the hand shows what to do.</summary>
    public float TimeToGuideHand { get; set; } = 4;

    public bool TutorialRunning { get; internal set; }

    /// <summary>A chapter or a pointing hint runs, so Escape and swipes lead nowhere.</summary>
    public bool IsGuiding => TutorialRunning || IsHandyHintRunning;

    /// <summary>Set by the end screen of a match.</summary>
    public bool LastMatchWon { get; set; }

    internal StepProtocol Step { get; } = new();

    internal SceneComponent Chapters => field ??= Runner.Keep("Tutorial");

    private static QvPrivateUserStateData Data => UserStateUtil.Data;

    private static bool HasToured => Data.ProgressionMigrationUserstate.TourStatus == ProgressionMigrationUserstate.TOUR_COMPLETED;

    public static void Join(GameEvents game) => game.Started += Instance.Listen;

    /// <summary>Tells what the player just did, which the current step may be waiting for.</summary>
    public void AddOrModifyCurrentStepConditions(string id, string? meta = null) => Step.Report(id, meta);

    public void ClearAllConditionsAndSetRequirements(string id, string? meta = null) => Step.Require(id, meta);

    public void InputStopGuideHand() => Step.StopHand();

    public void SendTutorialStageAnalytic(TutorialTerms.Section tutorialSection, string stepName, int subStep, int totalSteps) =>
        AnalyticsInterface.Instance.OnTutorialStageCompleted(tutorialSection, stepName, subStep, totalSteps);

    /// <summary>The guide begins to speak when the match's scene has come.</summary>
    public void StartGameTutorial()
    {
        if (!TutorialRunning && !Data.CompletedGameTutorial)
        {
            TutorialRunning = true;
            StartMatch(EventController.getInstance().TutorialEventConfiguration);
        }
    }

    public void StartSecondGameTutorial()
    {
        if (!TutorialRunning && !hasSkipped)
        {
            StartMatch(EventController.getInstance().StandardBotEventConfiguration);
            AwaitChallengesEnd();
        }
    }

    public void StartCurrencyTutorial() => Start(new CurrencyTutorial().Sequence(), Data.CompletedCurrencyTutorial);

    public void StartTobiroChallengeTutorial() => Start(new GuideChallenge().Sequence(), Data.CompletedTobiroChallengeTutorial);

    public void ResumeTobiroChallengeTutorial()
    {
        TutorialRunning = true;
        AwaitChallengesEnd();
    }

    public void StartRealPlayerMatchTutorial() => Start(new RealPlayerTutorial().Sequence(), Data.CompletedMenuMatchTutorial);

    public void StartProgressionRoadTutorial() => Start(new RoadTutorial().Sequence(), Data.CompletedProgressionRoadTutorial);

    public void StartProgressionMigrationIntroductionTutorial() => Start(new MigrationTour().Introduction(), HasToured);

    public void StartProgressionMigrationTourTutorial() => Start(new MigrationTour().Tour(), HasToured);

    public void FinishFirstGameTutorial()
    {
        Finish(() => Data.CompletedGameTutorial = true);
        WhatsNewController.Instance.SaveDisplayedAllWhatsNewSettings();
    }

    public void FinishCurrencyTutorial() => Finish(() =>
    {
        if (StarterGifts.GiveGems())
        {
            SendTutorialStageAnalytic(TutorialTerms.Section.Currency, "ClaimedStarterCurrency", 1, 17);
        }

        Data.CompletedCurrencyTutorial = true;
    });

    public void FinishTobiroChallengeTutorial() => Finish(() => Data.CompletedTobiroChallengeTutorial = true);

    /// <summary>From here on the starter gems count as given, so whoever has missed them gets them now.</summary>
    public void FinishedRealPlayerMatchTutorial() => Finish(() =>
    {
        StarterGifts.GiveGems();
        Data.CompletedMenuMatchTutorial = true;
    });

    public void ClickSkipTutorial()
    {
        hasSkipped = true;
        if (TutorialRunning)
        {
            BreakOff();
        }

        UserStateUtil.InOneWrite(() =>
        {
            Data.CompletedProgressionRoadTutorial = true;
            Data.TotalGamesPlayed = 1;
            FinishFirstGameTutorial();
            FinishTobiroChallengeTutorial();
            FinishedRealPlayerMatchTutorial();
        });
        GameModel.getInstance().InPlay = new();
        Stage.Current.Scenes.Load(SceneNames.Home);

        // Whoever is in a hurry may be awaited by a friend, who should see a name.
        FeatureUnlocks.SuggestName();
    }

    internal void RaiseTutorialCompleted() => OnTutorialCompleted.Raise("[TutorialManager] completed");

    private static void StartMatch(EventConfigurationBase? rules)
    {
        MatchController.getInstance().SetEvent(rules);
        MatchController.getInstance().EventClicked(StartLocation.Tutorial, StartState.Regular);
    }

    private void Listen()
    {
        Stage.Current.Scenes.ActiveChanged += (_, scene) => SceneChanged(scene);
        if (PopupManager.Instance is { } popups)
        {
            popups.OnPopupDismissed += _ => Step.Report(TutorialTerms.TRIGGER_POPUP_DISMISSED, null);
            popups.OnLastPopupDismissed += _ => ShowPendingHint();
            popups.OnPopupDisplayed += _ => YieldToPopup();
        }
    }

    private void SceneChanged(string scene)
    {
        EndHint();
        if (scene == SceneNames.Match && Data.CompletedGameTutorial)
        {
            StartCurrencyTutorial();
        }
        else if (scene == SceneNames.Match)
        {
            Chapters.Run(new FirstGameTutorial().Sequence());
        }
        else if (scene == SceneNames.Home && TutorialRunning && !Data.CompletedGameTutorial)
        {
            // The words of the first match can't be read. Those of another language may be.
            BreakOff();
            Stage.Current.Scenes.Load(SceneNames.FirstLanguageSelect);
        }
    }

    private void Start(IEnumerable<Wait?> chapter, bool isDone)
    {
        if (!TutorialRunning && !isDone)
        {
            EndHint();
            TutorialRunning = true;
            Chapters.Run(chapter);
        }
    }

    private void AwaitChallengesEnd()
    {
        Chapters.Stop(nameof(AwaitChallengesEnd));
        Chapters.Run(GuideChallenge.AwaitTobiroChallengeTutorial(), nameof(AwaitChallengesEnd));
    }

    private void Finish(Action mark) => UserStateUtil.InOneWrite(() =>
    {
        TutorialRunning = false;
        mark();
        UserStateUtil.WriteDataToDiskAndServer(Data);
    });

    private void BreakOff()
    {
        TutorialRunning = false;
        Chapters.StopAll();
        EndHint();
        MatchController.getInstance().DeleteActiveReport();
        Lesson.Leave();
        ScreenBlockerManager.getInstance().SetSkipTutorialActive(false);
    }

    /// <summary>Owns routines that go on across scenes.</summary>
    private sealed class Runner : SceneComponent
    {
        public static Runner Keep(string name)
        {
            var runner = new Runner();
            Stage.Current.Scenes.Keep(new SceneObject(name) { runner });
            return runner;
        }
    }
}
