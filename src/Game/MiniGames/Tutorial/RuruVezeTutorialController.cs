/*
 * Teaches a level by a list of steps, each of which Begin turns into a change of overlay, input or
 * highlights. The controller calls Init, then CheckStartOnboarding to choose the lesson, and
 * RunTutorialSequence only if there is one. The routine passes straight on from most steps, waits
 * a set time for some, and for taps and the continue button waits until CurrentStep becomes null.
 * OnTileRemoved and ContinueClick clear it, and the controller keeps the menu shut while it is
 * set.
 */
namespace RuruVeze;

/// <summary>Plays a level's lesson step by step. It comes again until the level is won.</summary>
public sealed class RuruVezeTutorialController : SceneComponent
{
    private readonly TutorialProgressManager progress = new();
    private InputController input = null!;
    private RegularBoardController board = null!;
    private RackController rack = null!;
    /// <summary>
    /// Chosen by CheckStartOnboarding, and null if the level has no lesson or its lesson is done.
    /// RunTutorialSequence needs it set.
    /// </summary>
    private RuruVezeTutorialLevelConfig? lesson;

    public required IReadOnlyList<RuruVezeTutorialLevelConfig> TutorialLevelConfigs { get; init; }

    public required RuruVezeTutorialOverlay Overlay { get; init; }

    public required RuruVezeTutorialMessage Message { get; init; }

    public required Clickable ContinueButton { get; init; }

    public required SceneObject Boosters { get; init; }

    public required SceneObject CurrencyBar { get; init; }

    public required SceneObject MenuButton { get; init; }

    /// <summary>The step that waits for the player or for its time; null when the lesson is over.</summary>
    public RuruVezeTutorialStep? CurrentStep { get; private set; }

    private static ScreenBlockerManager Blockers => ScreenBlockerManager.getInstance();

    public void Init(InputController inputController, RegularBoardController regularBoard, RackController rackController)
    {
        (input, board, rack) = (inputController, regularBoard, rackController);
        ContinueButton.Clicked += ContinueClick;
        EventSystem.Subscribe(EventKey.TileRemoved, OnTileRemoved);
        EventSystem.Subscribe(EventKey.LevelComplete, OnLevelComplete);
    }

    public bool CheckStartOnboarding(int levelIndex)
    {
        // A lesson counts as done only once OnLevelComplete has stored it, so a lost level shows
        // it again.
        lesson = progress.IsLevelComplete(levelIndex)
            ? null
            : TutorialLevelConfigs.FirstOrDefault(config => config.LevelIndex == levelIndex);
        return lesson != null;
    }

    public void RunTutorialSequence()
    {
        // Two routines at once would overwrite each other's CurrentStep, so an earlier run is
        // stopped first.
        StopAll();
        Run(RunTutorialSequenceRoutine());
    }

    public void ContinueClick()
    {
        // Clicks during other steps are ignored. Clearing CurrentStep is what lets the waiting
        // routine go on.
        if (CurrentStep is ClickContinueStep)
        {
            ContinueButton.Object.Active = false;
            CurrentStep = null;
        }
    }

    /// <summary>The blockers outlive the scene, and must not come home with the player.</summary>
    public void Dispose()
    {
        StopAll();
        // A lesson broken off midway may not have reached the step that clears the blockers.
        if (CurrentStep != null && ScreenBlockerManager.HasInstance)
        {
            Blockers.ClearBlockersDimmerAndHighlight();
        }
    }

    /// <summary>
    /// Null makes the highlight case in Begin fail its guard, so that step does nothing.
    /// </summary>
    private static string? AreaOf(BoosterType booster) => booster switch
    {
        BoosterType.Undo => TutorialTerms.TAG_AREA_TILE_CORE_BOOSTER_UNDO,
        BoosterType.Shuffle => TutorialTerms.TAG_AREA_TILE_CORE_BOOSTER_SHUFFLE,
        BoosterType.Match => TutorialTerms.TAG_AREA_TILE_CORE_BOOSTER_MATCH,
        _ => null,
    };

    private IEnumerable<Wait?> RunTutorialSequenceRoutine()
    {
        foreach (var step in lesson!.TutorialSteps)
        {
            CurrentStep = step;
            Begin(step);
            if (step is BlockInputWithDelayStep delay)
            {
                yield return Wait.Seconds(delay.DelayTime);
                // Ends the pause that Begin started for this step.
                input.ResumeInput();
            }
            else if (step is WaitStep wait)
            {
                yield return Wait.Seconds(wait.Seconds);
            }
            else if (step is ForcedTileTapStep or ForcedAnyTilesTapStep or ClickContinueStep)
            {
                // The step was set before Begin, so null here means that the player has done what
                // was asked.
                yield return Wait.Until(() => CurrentStep == null);
            }
        }

        // Timed and instant steps don't clear themselves. Without this the menu would stay shut
        // after a lesson that ends with one.
        CurrentStep = null;
    }

    private void Begin(RuruVezeTutorialStep step)
    {
        switch (step)
        {
            case HighlightTilesStep highlight:
                // Raised tiles stay raised through the following steps until HideOverlays lowers
                // them.
                board.GetTileViews().FindAll(tile => highlight.HighlightedTiles.Any(named => named.Names(tile)))
                    .ForEach(tile => tile.SetSortingOrder(AnimationTileLayer.Tutorial));
                rack.Rack.Highlight(highlight.HighlightRack);
                break;
            case ForcedTileTapStep forced:
                // The limit holds until OnTileRemoved lifts it.
                input.SetForcedTutorialTiles([forced.ForcedTile]);
                Overlay.ToggleHand(forced.ShowHand ? board.GetTileViews().Find(forced.ForcedTile.Names) : null);
                break;
            case ForcedAnyTilesTapStep forced:
                input.SetForcedTutorialTiles(forced.ForcedTiles);
                // Several tiles may be allowed, but the hand points at one: the first match in the
                // order of ForcedTiles, or none if no tile matches.
                Overlay.ToggleHand(forced.ForcedTiles.SelectMany(named => board.GetTileViews().Where(named.Names)).FirstOrDefault());
                break;
            case ToggleUIElementsStep toggle:
                (CurrencyBar.Active, MenuButton.Active, Boosters.Active) = (toggle.CurrencyBarOn, toggle.MenuBtnOn, toggle.BoostersOn);
                break;
            case ShowOverlayStep show:
                ShowOverlay(show);
                break;
            case HideOverlaysStep hide:
                HideOverlays(hide);
                break;
            case BlockInputWithDelayStep:
                input.PauseInput();
                break;
            case ClickContinueStep:
                ContinueButton.Object.Active = true;
                break;
            // Without an area, or without its tag in the scene, the step is skipped whole, so the
            // background isn't dimmed with nothing highlighted.
            case HighlightBoosterStep booster when AreaOf(booster.BoosterType) is { } area && Find.Tag(area) != null:
                Blockers.DimBackground();
                Blockers.HighlightArea(area);
                break;
        }
    }

    private void ShowOverlay(ShowOverlayStep step)
    {
        Overlay.ToggleOverlay(step.DimBackground);
        if (step.TextKey != null)
        {
            Message.ShowMessage(step.TextKey, step.TextPosition, step.ShowContinueBtn);
        }

        // This alone doesn't make the lesson wait; a ClickContinueStep has to follow, which also
        // activates ContinueButton.
        if (step.ShowContinueBtn)
        {
            Blockers.SetBlockedArea(TutorialTerms.TAG_AREA_TILE_CORE_CONTINUE_BUTTON);
        }
    }

    private void HideOverlays(HideOverlaysStep step)
    {
        if (step.HideOverlay)
        {
            Overlay.ToggleOverlay(false);
        }

        if (step.HideHand)
        {
            Overlay.ToggleHand(null);
        }

        if (step.HideText)
        {
            Message.HideMessage();
        }

        // From here on the flags no longer matter: any hide step clears the blockers, the rack's
        // highlight and the raised tiles.
        Blockers.ClearBlockersDimmerAndHighlight();
        rack.Rack.Highlight(false);
        // The rack's tiles are included because a tile raised on the board may have been moved
        // there since.
        board.GetTileViews().Concat(rack.GetTileViews()).ToList().ForEach(tile => tile.Lower());
    }

    private void OnTileRemoved(RuruVezeEvent news)
    {
        // The first tile removed ends the step, even where several were allowed.
        if (CurrentStep is ForcedTileTapStep or ForcedAnyTilesTapStep)
        {
            input.ClearForcedTutorialTile();
            Overlay.ToggleHand(null);
            CurrentStep = null;
        }
    }

    private void OnLevelComplete(RuruVezeEvent news)
    {
        if (lesson != null)
        {
            progress.SetLevelComplete(lesson.LevelIndex);
        }
    }
}
