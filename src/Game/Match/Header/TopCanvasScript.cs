/*
 * Runs the layer above the board: the buttons for leaving, the menu, the wildcard question, the
 * suggested matches, and messages made from templates as children of this object. Wake links the
 * buttons to MatchScreen and hides what is not needed yet; Start then chooses between menu button
 * and back button. It keeps no flags of its own: whether each scene object is active is the state,
 * which Escaped reads to decide what to close. GameOver clears the other ways out, waits briefly
 * and then offers the results.
 */
namespace MatchMain;

/// <summary>The match's top layer: its menu, its buttons for leaving, and the short messages over the board.</summary>
public sealed class TopCanvasScript : MatchPiece<TopCanvasScript>, ITakesEscape
{
    private const float NoticeLasts = 2.5f;
    private const float BeforeResults = 0.5f;

    public required InGameMenuScript Menu { get; init; }

    public required WildcardConfirmation WildcardConfirmation { get; init; }

    public required MoreGamesScript MoreGames { get; init; }

    public required Button BackButton { get; init; }

    public required Button HomeButton { get; init; }

    /// <summary>As the home button, where no other match is suggested.</summary>
    public required Button ReturnHomeButton { get; init; }

    public required Button ResultsButton { get; init; }

    public bool SettingsMenuOpen => Menu.Object.ActiveInScene;

    /// <summary>The menu is open, or the question whether to spend a wildcard.</summary>
    public bool IsBoardCovered => SettingsMenuOpen || WildcardConfirmation.Object.ActiveInScene;

    /// <summary>
    /// ShowRoundIntro puts the intro below this object, so this is true for as long as the intro
    /// exists there.
    /// </summary>
    public bool IsAnnouncingRound => Object.Find<RoundIntroScript>() != null;

    private static MatchModel Match => MatchModel.getInstance();

    private static MatchScreen Screen => MatchScreen.getInstance();

    private static SceneObject MenuButton => MainCanvasScript.getInstance().MenuButton.Object;

    protected override void Wake()
    {
        // Registers this piece in the world, without which getInstance would not find it.
        base.Wake();
        // The handlers look up Screen at the click and not here, where the match's screen may not
        // have woken yet.
        BackButton.Clicked += () => Screen.BackButtonClick();
        HomeButton.Clicked += () => Screen.HomeButtonClick();
        ReturnHomeButton.Clicked += () => Screen.HomeButtonClick();
        ResultsButton.Clicked += () => Screen.ResultsButtonClick();
        Menu.Object.Active = WildcardConfirmation.Object.Active = MoreGames.Object.Active = false;
        HomeButton.Object.Active = ReturnHomeButton.Object.Active = ResultsButton.Object.Active = false;
    }

    /// <summary>
    /// This waits for Start because MenuButton is reached through MainCanvasScript, which can be
    /// found only after its own Wake.
    /// </summary>
    protected override void Start()
    {
        // They share a place: where there is a menu, it also leads home.
        MenuButton.Active = !CurrentMatch.IsDailyChallenge;
        BackButton.Object.Active = CurrentMatch.IsDailyChallenge;
    }

    public void ShowMenu()
    {
        var hasTutorial = UserStateUtil.Data.CompletedGameTutorial;
        // Skipping needs the player's own turn, and a round that is not being submitted already.
        // UpdateButtons also sets the sheet's height, so it comes before Open.
        Menu.UpdateButtons(
            canResign: hasTutorial,
            canSkipRound: hasTutorial && Match.IsItMyGo && Match.roundStage != MatchModel.RoundStage.submitting);
        Menu.Open();
    }

    public void HideMenu() => Menu.Close();

    public void ShowWilecardSelector()
    {
        var count = WildcardController.Instance.Owned;
        // The question opens in any case; with no wildcard owned, or one active already, it is
        // only told that none can be used.
        WildcardConfirmation.UpdateButtons(count >= 1 && !Match.IsWildCardActive);
        WildcardConfirmation.Open();
    }

    public void HideWilecardConfirmation() => WildcardConfirmation.Close();

    /// <summary>Announces the round, then tells the controller.</summary>
    public void ShowRoundIntro() =>
        Templates.Make("Match/RoundIntro", Object)?.Get<RoundIntroScript>()?.ShowIntro(Match.currentRound);

    public void ShowCheer(CheerType cheerType, EventGameType eventGameType)
    {
        // The type is checked first, so None does not even build a cheer.
        if (cheerType != CheerType.None && Templates.Make("Match/Cheer", Object) is { } cheer)
        {
            cheer.Place = 0;
            cheer.Get<CheerScript>()!.ShowMessageAndPlay(cheerType, eventGameType);
        }
    }

    /// <summary>Celebrates the full card, then tells the controller.</summary>
    public void ShowRoldoBonus(CheerType cheerType, EventGameType eventGameType) =>
        Templates.Make("Match/RoldoBonus", Object)?.Get<CheerScript>()?.ShowMessageAndPlay(cheerType, eventGameType);

    public void ShowSkippedRound() => ShowNotice("Match/SkippedRound");

    public void ShowOpponentSkippedRound() => ShowNotice("Match/OpponentSkippedRound");

    public void ShowOutOfTime()
    {
        AudioManager.instance?.PlaySound("TimeUp");
        ShowNotice("Match/OutOfTime");
    }

    public void ShowReturnToHome()
    {
        // Both home buttons start at the same place, so one must go when the other appears.
        HomeButton.Object.Active = false;
        ReturnHomeButton.Object.Active = true;
    }

    public void HideReturnToHome() => HomeButton.Object.Active = ReturnHomeButton.Object.Active = false;

    public void ShowMoreGames()
    {
        HomeButton.Object.Active = true;
        MoreGames.Object.Active = true;
        MoreGames.HideAndActivate();
    }

    public void HideMoreGames()
    {
        if (MoreGames.Object.Active)
        {
            MoreGames.HideButtonClick();
        }
    }

    public void HideAndDeactivateMoreGames()
    {
        HomeButton.Object.Active = false;
        if (MoreGames.Object.Active)
        {
            // The hint is only hurried on where the suggestions are active; the home button
            // disappears either way.
            TutorialManager.Instance.SetFastForwardCurrentHint();
            MoreGames.HideAndDeactivate();
        }
    }

    public void GameOver() => Run(GameOverSequence());

    public IEnumerable<Wait?> GameOverSequence()
    {
        HideMenu();
        HideWilecardConfirmation();
        // The ways out go before the pause, so that for half a second none of these buttons
        // competes with the results button to come.
        MoreGames.Object.Active = BackButton.Object.Active = HomeButton.Object.Active = ReturnHomeButton.Object.Active = false;
        MenuButton.Active = false;
        yield return Wait.Seconds(BeforeResults);
        ResultsButton.Object.Active = true;
    }

    /// <summary>Closes what is open, else leaves the match if that is allowed.</summary>
    public bool Escaped()
    {
        var tutorial = TutorialManager.Instance;
        // A running tutorial or hint swallows the key: true is returned, but nothing closes.
        if (tutorial.TutorialRunning || tutorial.IsHandyHintRunning)
        {
            return true;
        }

        // One press does one thing, in this order: menu, wildcard question, results, back. Whether
        // the match may be left is up to MatchScreen.
        if (SettingsMenuOpen)
        {
            HideMenu();
        }
        else if (WildcardConfirmation.Object.Active)
        {
            HideWilecardConfirmation();
        }
        else if (ResultsButton.Object.Active)
        {
            Screen.ResultsButtonClick();
        }
        else
        {
            Screen.BackButtonClick();
        }

        return true;
    }

    private void ShowNotice(string template)
    {
        if (Templates.Make(template, Object) is { } notice)
        {
            Headlines.Fit(notice.Find<Text>()!);
            // Each notice has its own timer and removes itself after 2.5 seconds, so two in quick
            // succession can be on the screen together.
            notice.Stage!.Tweens.After(notice, NoticeLasts, notice.Destroy);
        }
    }
}
